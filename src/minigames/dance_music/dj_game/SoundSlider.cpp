#include "minigames/dance_music/dj_game/SoundSlider.h"

#include "engine/tween/Tween.h"
#include "minigames/dance_music/dj_game/Restart.h"

namespace RurerEdar::DJGame {

using Engine::Slider;

COMPONENT(SoundSlider, Component)

void SoundSlider::StartSlider(float time) {
    Engine::Tween::To(slider, &Slider::Value, &Slider::Set, slider->Max(), time)
        .Then(this, &SoundSlider::Complete);
}

void SoundSlider::Complete() {
    Finish.Raise();
    Restart(soundSliderParticle);
}

} // namespace RurerEdar::DJGame
