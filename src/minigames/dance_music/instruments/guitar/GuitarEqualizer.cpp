#include "minigames/dance_music/instruments/guitar/GuitarEqualizer.h"

#include "engine/tween/Timeline.h"
#include "framework/Utils.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

COMPONENT(GuitarEqualizer, Component, Play, SnapshotPosition)
COMPONENT(GuitarEqualizerCaller, Component, Call)

void GuitarEqualizer::Play() {
    sequence.Kill();
    KOZ::Utils::ShuffleThis(curves);
    const Engine::Timeline timeline(this);
    for (int step = 0; step < steps; ++step)
        timeline.Call(this, [this, step] { ShowStep(step); }).Gap(duration / float(steps));
    sequence = timeline.Call(this, &GuitarEqualizer::ResetControls);
}

void GuitarEqualizer::ShowStep(int step) {
    for (size_t bar = 0; bar < controls.size(); ++bar) {
        const auto& [control, states] = controls[bar];
        const float value = std::clamp(curves.at(bar).At(float(step) / float(steps)), 0.f, 1.f);
        control->SetLocalPosition(states.at(size_t(value * float(states.size() - 1))));
    }
}

void GuitarEqualizer::ResetControls() {
    for (const auto& [control, states] : controls) control->SetLocalPosition(states.at(0));
}

void GuitarEqualizer::SnapshotPosition() {
    for (auto& [control, states] : controls) states.push_back(control->LocalPosition());
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts
