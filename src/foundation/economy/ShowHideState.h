#pragma once

#include "engine/tween/Tween.h"
#include "engine/ui/Rectangle.h"

namespace GameResources::AnimatedAccrualConsumption {

/// Slides its rectangle into view and out again.
class ShowHideState : public Component {
public:
    enum class State { Visible, Hidden };

    void Show() { Slide(State::Visible); }
    void Hide() { Slide(State::Hidden); }
    State CurrentState() const { return state; }

    Event<State> OnStateChanged; ///< at the end of each slide, also when nothing had to move

private:
    void Slide(State to);

    Vec2 visiblePosition, hiddenPosition; ///< from the anchors
    float duration = 0.25f;               ///< s
    State state = State::Visible, slidingTo = State::Visible;
    Engine::Tween sliding;
    FIELDS(visiblePosition, hiddenPosition, duration)
};

} // namespace GameResources::AnimatedAccrualConsumption
