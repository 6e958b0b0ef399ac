#include "foundation/economy/ShowHideState.h"

#include "engine/tween/LookTween.h"

namespace GameResources::AnimatedAccrualConsumption {

void ShowHideState::Slide(State to) {
    if (sliding && to == slidingTo) return; // or those who ask again and again would never see it arrive
    sliding.Kill();
    slidingTo = to;
    sliding = Engine::LookTween::MoveAnchored(
                  Get<Engine::Rectangle>(), to == State::Visible ? visiblePosition : hiddenPosition, duration)
                  .Then(this, [this, to] {
                      state = to;
                      OnStateChanged.Raise(to);
                  });
}

COMPONENT(ShowHideState, Component, Show, Hide)

} // namespace GameResources::AnimatedAccrualConsumption
