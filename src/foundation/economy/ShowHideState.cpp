#include "foundation/economy/ShowHideState.h"

#include "engine/tween/LookTween.h"

namespace GameResources::AnimatedAccrualConsumption {

void ShowHideState::Slide(State to) {
    sliding.Kill();
    sliding = Engine::LookTween::MoveAnchored(
                  Get<Engine::Rectangle>(), to == State::Visible ? visiblePosition : hiddenPosition, duration)
                  .Then(this, [this, to] {
                      state = to;
                      OnStateChanged.Raise(to);
                  });
}

COMPONENT(ShowHideState, Component, Show, Hide)

} // namespace GameResources::AnimatedAccrualConsumption
