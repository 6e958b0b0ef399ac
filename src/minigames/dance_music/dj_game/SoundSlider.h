#pragma once

#include "engine/draw/Particles.h"
#include "engine/ui/Slider.h"

namespace RurerEdar::DJGame {

/// Shows how far the tune has come, and tells of its end.
class SoundSlider : public Component {
public:
    Event<> Finish;

    /// Full after `time` seconds.
    void StartSlider(float time);

private:
    void Complete();

    Ref<Engine::Slider> slider;
    Ref<Engine::Particles> soundSliderParticle;
    FIELDS(slider, soundSliderParticle)
};

} // namespace RurerEdar::DJGame
