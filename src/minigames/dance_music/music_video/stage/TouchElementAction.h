#pragma once

#include "engine/input/Gestures.h"

namespace Game::MusicVideo::Actions {

enum class DragDirection { None, Left, Right, Stay };

/// Lets one finger drag its object, which keeps the point at which it was taken.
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

    void OnShown() override;
    void OnHidden() override { links.Drop(); }
    void OnStarted() override { initialPos = transform->Position(); }

    Vec2 pointer; ///< on the screen, now

private:
    /// Also notes where its finger is.
    bool IsOwn(const Engine::Gesture& gesture);
    void TakeHold();

    Vec3 mouesPosition, initialPos;
    Connections links;
};

} // namespace Game::MusicVideo::Actions
