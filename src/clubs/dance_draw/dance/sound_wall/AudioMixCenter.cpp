#include "clubs/dance_draw/dance/sound_wall/AudioMixCenter.h"

namespace Location::RurerEdar {

COMPONENT(AudioMixCenterController, Component, StopPlay)
COMPONENT(AudioMixCenterPlayableController, Component)

void AudioMixCenterController::OnCreated() {
    for (const auto& part : buttonsMix) {
        part->buttonOn.Add(this, &AudioMixCenterController::OnButtonOn);
        part->buttonOff.Add(this, &AudioMixCenterController::OnButtonOff);
    }
}

void AudioMixCenterController::OnButtonOn(ButtonMixType kind) {
    ++counters[kind];
    if (IsSomePartPlayed() == 1) playableSound->OnClick();
}

void AudioMixCenterController::OnButtonOff(ButtonMixType kind) {
    if (counters[kind] > 0) --counters[kind];
    if (IsSomePartPlayed() == 0) audioMixCenterPlayableController->SetPlayed(false, true);
}

int AudioMixCenterController::IsSomePartPlayed() const {
    int parts = 0;
    for (const auto& [kind, count] : counters) parts += count;
    return parts;
}

void AudioMixCenterController::StopPlay() {
    counters.clear(); // first: each pad reports its end, also those that were off
    for (const auto& pad : buttonsList) pad->BreakAction(nullptr);
}

} // namespace Location::RurerEdar
