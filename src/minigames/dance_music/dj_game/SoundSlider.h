#pragma once

#include "engine/draw/Particles.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Slider.h"

namespace RurerEdar::DJGame {

/// Shows how far the tune has come, and tells of its end.
class SoundSlider : public Component {
public:
    Event<> Finish;

    /// Full after `time` seconds, from where it stands.
    void StartSlider(float time);

private:
    void Complete();

    Ref<Engine::Slider> slider;
    Ref<Engine::Particles> soundSliderParticle;
    FIELDS(slider, soundSliderParticle)

    Engine::Tween filling;
};

} // namespace RurerEdar::DJGame
