#pragma once

#include "engine/input/Fingers.h"

namespace Game::MusicVideo::Actions {

/// Of colliders on which a doll can be let go.
inline const std::string placeTag = "MusicVideo/Element";

enum class DragDirection { None, Left, Right, Stay };

/// Lets one finger drag its object, which keeps the point at which it was taken. What other fingers do
/// elsewhere doesn't matter. With two on it, it stands still; whichever stays drags it on, and it is let go
/// when the last one leaves.
class TouchElementAction : public Component {
public:
    /// Of the finger on the screen, when it took hold.
    Vec3 MousePosition() const { return mouesPosition; }
    /// From the object to the finger.
    Vec3 InitialPosition() const { return initialPos; }

protected:
    virtual void OnTouchStart();
    /// A touch has ended on nothing.
    virtual void OnTouchOther() {}
    virtual void OnTouchUp() { TakeHold(); }
    /// Each frame while the finger is down.
    virtual void OnTouchDown() { transform->SetPosition(Position()); }
    /// Where the object should be now.
    virtual Vec3 Position() const;

    void OnFrame() override;
    void OnHidden() override;
    void OnStarted() override { initialPos = transform->Position(); }

    /// Where it is held, on the screen: where the finger came down, moved as far as one alone has moved
    /// since.
    Vec2 pointer;

private:
    std::vector<const Engine::Finger*> Holders() const;
    void Leave(const Engine::Finger& finger);
    void TakeHold();

    Vec3 mouesPosition, initialPos;
    std::map<int, Ref<Object>> touched; ///< by finger: the front-most thing where it came down, or none
    bool wasTouched = false;            ///< a frame ago
    bool isHeld = false;
};

} // namespace Game::MusicVideo::Actions
