/*
 * Turns hits into a rising multiplier. Each hit tweens the slider to the next mark, and
 * CheckDouble runs only when it has arrived: a full slider begins the next level, and then the
 * points are raised as Score.
 */
#include "minigames/dance_music/dj_game/DoubledSlider.h"

#include "engine/tween/Tween.h"
#include "minigames/dance_music/dj_game/Restart.h"

namespace RurerEdar::DJGame {

using Engine::Slider;

COMPONENT(DoubledSlider, Component)

constexpr float moveTime = 0.2f; // s from mark to mark

void Mark::PlayParticle() const { Restart(particle); }

float MarkupSetting::GetValue() {
    // currentMark counts from 1 here: with three marks it goes 1, 2, 3 and stays 3, which reads
    // index 2. The list must hold at least one mark.
    currentMark = std::min(currentMark + 1, Marks.size());
    const Mark& mark = Marks.at(currentMark - 1);
    mark.PlayParticle();
    return mark.Value;
}

void MarkupSetting::PlayParticle() const { Restart(completeParticle); }

void DoubledSlider::MoveSlider() {
    Engine::Tween::To(slider, &Slider::Value, &Slider::Set, markSetting.GetValue(), moveTime)
        .Then(this, &DoubledSlider::CheckDouble);
}

void DoubledSlider::ResetHit() {
    currentDoubleHit = 0;
    SetDoubleHit();
}

void DoubledSlider::SetDoubleHit() {
    if (currentDoubleHit >= hits.size()) return;
    const DoubledHit& level = hits[currentDoubleHit];
    currentDoubled = level.Doubled;
    doubledText->text = level.DoubledText;
    markSetting.ResetMarks();
    markSetting.PlayParticle();
    slider->Set(slider->Min());
}

void DoubledSlider::CheckDouble() {
    if (slider->Value() == slider->Max()) { // a tween meets its end exactly
        // The level changes before AddScore, so the hit that fills the slider already earns the
        // new multiplier. Filling the last level raises no LevelUp.
        ++currentDoubleHit;
        SetDoubleHit();
        if (currentDoubleHit < hits.size()) LevelUp.Raise();
    }
    AddScore();
}

} // namespace RurerEdar::DJGame
