/*
 * Hides the lesson's hand while a touch moves the brush, and for two seconds afterwards. lastMove
 * begins at -10, so the hand isn't held back before the first move.
 */
#include "minigames/drawing_art/colour_mix/flow/ColorMixTutorial.h"

#include "metagame/tutorials/IdleHint.h"

namespace ColorMix {

COMPONENT(ColorMixTutorial, ::Game::Tutorial::TutorialBase, Graduate)

constexpr double handRest = 2; // s

void ColorMixTutorial::OnLateFrame() {
    TutorialBase::OnLateFrame();
    if (!InStep() || !GetFinger()) return;
    if (brush->InMove && ::Game::Tutorial::IdleHint::IsTouched()) lastMove = Time::Now();
    HideHand(Time::Now() - lastMove < handRest);
}

} // namespace ColorMix
