#pragma once

#include "engine/input/Gestures.h"
#include "foundation/widgets/pulses/HeadShake.h"
#include "minigames/drawing_art/poster/elements/MultiTouchElement.h"

namespace Game::Poster {

/// The sheet with its background and all that was put on it. Only the newest element can be changed.
class Poster : public Component {
public:
    Event<> OnElementsAreEnough, OnElementsAreNotEnough; ///< one of them after each change of the elements

    /// Slides to its place.
    void Show();
    /// Puts a new element where it covers no other, if there is room; best where its template is. What stands
    /// comes to the ground and all else above it as long as there is any room.
    void FindPlace(MultiTouchElement& element) const;
    void SetElement(MultiTouchElement& element);
    /// Destroys it.
    void RemoveElement(MultiTouchElement& element);
    void UpdateElements();
    bool HasBackground() const { return hasBackground; }
    Ref<Engine::SpriteRenderer> Paper() const { return background; }
    /// Whether it may be called finished.
    bool IsEnough() const { return int(multiTouchElements.size()) >= minElement; }
    /// It is done: nothing on it can be changed any more, and nothing is highlighted.
    void Finish();

protected:
    void OnCreated() override;
    void OnDestroyed() override;
    void OnShown() override;
    void OnHidden() override { touches.Drop(); }

private:
    Vec2 FreePlace(const MultiTouchElement& element) const;
    /// Older elements don't move, but answer.
    void Touch(const Engine::Gesture& gesture);
    void SetBackground(Ref<Engine::Sprite> sprite);

    int minElement = 0; ///< with so many it may be called finished
    Ref<Engine::SpriteRenderer> background;
    bool hasBackground = false; ///< one that she has chosen
    Ref<Transform> showPos;
    std::vector<Ref<MultiTouchElement>> multiTouchElements; ///< the oldest first
    bool isFinished = false;
    Scripts::Components::HeadShake refusal;
    Connections touches;
    FIELDS(minElement, background, showPos, OnElementsAreEnough, OnElementsAreNotEnough)
};

} // namespace Game::Poster
