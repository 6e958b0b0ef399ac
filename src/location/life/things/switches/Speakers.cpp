#include "location/life/things/switches/Speakers.h"

#include "location/sounds/LocationSounds.h"

namespace Location {

COMPONENT(SpeakersSound, Component)
COMPONENT(SpeakerActivity, SwitchActivity)
COMPONENT(StageActivity, SpeakerActivity)

constexpr float tuneVolume = 0.5f;

void SpeakerActivity::OnAction() {
    AnimationsOn(true);
    ParticlesOn(true);
    LocationSounds::PlayActivitySound(ActivityType::SPEAKERS, idSoundType, true, true, tuneVolume);
    playableSound->OnClick();
}

void SpeakerActivity::OnBreakAction() {
    AnimationsOn(false);
    ParticlesOn(false);
    LocationSounds::StopActivitySound(ActivityType::SPEAKERS, idSoundType);
    speakersSound->SetPlayed(false, true);
}

void SpeakerActivity::AnimationsOn(bool on) {
    for (const auto& animator : animators)
        if (animator) animator->SetEnabled(on);
}

void SpeakerActivity::ParticlesOn(bool on) {
    for (const auto& effect : particles) {
        if (!effect) continue;
        if (on)
            effect->Play();
        else
            effect->Stop();
    }
}

void StageActivity::OnAction() {
    LightUp(true);
    SpeakerActivity::OnAction();
}

void StageActivity::OnBreakAction() {
    LightUp(false);
    SpeakerActivity::OnBreakAction();
}

void StageActivity::LightUp(bool on) {
    for (const auto& speaker : speakers)
        if (speaker) speaker->Trigger(on ? "Play" : "Idle");
    if (rays) rays->SetActive(on);
}

} // namespace Location
