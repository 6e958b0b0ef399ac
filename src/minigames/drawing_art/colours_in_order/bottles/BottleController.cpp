#include "minigames/drawing_art/colours_in_order/bottles/BottleController.h"

#include "engine/tween/LookTween.h"

namespace ColorsInOrder {

COMPONENT(BottleController, Component)

constexpr float hintFadeTime = 0.5f; // s
constexpr int hintFades = 5;         // in, out, in, out, in

void BottleController::ShowHint() {
    HideHint();
    Engine::LookTween::Fade(textHint, 1, hintFadeTime)
        .BackAndForth(hintFades)
        .Then(this, &BottleController::HideHint);
}

void BottleController::HideHint() {
    Engine::Tween::KillAll(textHint);
    textHint->style.color = {1, 1, 1, 0};
}

} // namespace ColorsInOrder
