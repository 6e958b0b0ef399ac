#include "minigames/sport/bowling/lane/BallPower.h"

namespace Game::Bowling {

using Engine::Slider;

COMPONENT(BallPower, Component)

void BallPower::Show() {
    panelMover->ShowPanel();
    slide->Set(0);
    if (swelling) return;
    swelling =
        Engine::Tween::To(slide, &Slider::Value, &Slider::Set, slide->Max(), powerSpeed).BackAndForth();
}

void BallPower::Hide() {
    panelMover->HidePanel();
    swelling.Kill();
    slide->Set(0);
}

} // namespace Game::Bowling
