#include "minigames/sport/hoops/controls/Views.h"

#include "engine/tween/LookTween.h"

namespace Game::SportClub::Hoops::Scripts {

COMPONENT(InputPanel, Component)
COMPONENT(ScoreView, Component)
COMPONENT(TimerView, Component)

void InputPanel::SlideTo(Vec2 position) {
    Engine::LookTween::MoveAnchored(Get<Engine::Rectangle>(), position, duration);
}

void TimerView::OnFrame() {
    const float delta = Time::Delta();
    if (delta <= 0) return;
    const float target = timerInfoProvider->CurrentTime() / timerInfoProvider->MaxTime();
    t = Engine::SmoothDamp(t, target, velocity, delta, t < target ? maxSpeedIncrease : maxSpeedDecrease,
                           delta);
    filler->SetFillAmount(t);
    arrow->SetLocalAngles({0, 0, t * 360});
}

} // namespace Game::SportClub::Hoops::Scripts
