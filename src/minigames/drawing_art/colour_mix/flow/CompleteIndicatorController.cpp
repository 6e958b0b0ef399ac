/*
 * Animates the result panel: it slides in and out, its bar fills, its diamond travels and its
 * numbers count up, while a voice line is chosen by the score. Bar, diamond and counters share
 * fillDuration, so they keep together if both Fill methods are called in the same frame. The end
 * of the bar's tween raises finish, and after it OnMatched from 90 per cent on.
 */
#include "minigames/drawing_art/colour_mix/flow/CompleteIndicatorController.h"

#include "engine/tween/LookTween.h"
#include "foundation/sounds/VoicePlayer.h"

namespace ColorMix {

using Engine::Ease;
using Engine::LookTween;
using Engine::Tween;
using ::Game::Scripts::Services::VoicePlayer;

COMPONENT(CompleteIndicatorController, Component, Show)

constexpr float shownY = -100;               // from its anchors
constexpr float slideTime = 0.2f;            // s
constexpr int alikeFrom = 50, sameFrom = 90; // per cent, for the voice

void CompleteIndicatorController::OnCreated() {
    rectTransform = Get<Engine::Rectangle>();
    // Has to be read before the first Show moves the panel, as Show(false) slides back to this
    // height.
    startPos = rectTransform->AnchoredPosition().y;
}

void CompleteIndicatorController::Show(bool show) {
    LookTween::MoveAnchoredY(rectTransform, show ? shownY : startPos, slideTime);
}

void CompleteIndicatorController::FillIndicator(int percent) {
    KOZ::AudioController::PlaySound("SFX_sticker_in");
    Sound(percent);
    Tween::Count(this, 0, float(percent), fillDuration, &CompleteIndicatorController::ChangeText);
    // Only the width changes. With the default limits, 50 per cent gives 44 + 426 / 2 = 257, and 0
    // still leaves a bar of 44.
    LookTween::Resize(filled, {GetValue(percent, maxPos, minPos), filled->Size().y}, fillDuration)
        .Ease(Ease::Linear)
        .Then(this, [this, percent] {
            finish.Raise();
            if (percent >= sameFrom) OnMatched.Raise();
        });
}

void CompleteIndicatorController::FillCrystal(int percent, int totalCrystallsCount) {
    // The number counts up to the diamonds earned, while the place below follows the per cent.
    Tween::Count(this, 0, float(totalCrystallsCount), fillDuration,
                 &CompleteIndicatorController::ChangeTextCrystal);
    // Linear like the bar's tween, so that the two keep pace. By default, 50 per cent ends at x =
    // 9.
    LookTween::MoveAnchoredX(crystal, GetValue(percent, maxPosCrystal, minPosCrystal), fillDuration)
        .Ease(Ease::Linear);
}

void CompleteIndicatorController::Sound(int percent) {
    Log::Message(Text(percent));
    // Tested from the top down, since 95 would pass the second test too.
    if (percent >= sameFrom)
        VoicePlayer::PlayVoiceAsSolo("variduv_67");
    else if (percent >= alikeFrom)
        VoicePlayer::PlayVoiceAsSolo("variduv_66");
    else if (percent > 0)
        VoicePlayer::PlayVoiceAsSolo("variduv_65");
}

float CompleteIndicatorController::GetValue(int percent, int maxPosition, int minPosition) {
    // The larger limit comes first among the parameters, but 0 per cent gives minPosition. Without
    // the cast, whole-number division would turn 50 / 100 into 0.
    return Engine::Mix(float(minPosition), float(maxPosition), float(percent) / 100);
}

} // namespace ColorMix
