/*
 * Runs the slider to its maximum in the time the tune has left, and raises Finish there.
 */
#include "minigames/dance_music/dj_game/SoundSlider.h"

#include "minigames/dance_music/dj_game/Restart.h"

namespace RurerEdar::DJGame {

using Engine::Slider;

COMPONENT(SoundSlider, Component)

void SoundSlider::StartSlider(float time) {
    // Without this the earlier tween would go on beside the new one and could complete at its old
    // time.
    filling.Kill();
    filling = Engine::Tween::To(slider, &Slider::Value, &Slider::Set, slider->Max(), time);
    filling.Then(this, &SoundSlider::Complete);
}

void SoundSlider::Complete() {
    Finish.Raise();
    Restart(soundSliderParticle);
}

} // namespace RurerEdar::DJGame
