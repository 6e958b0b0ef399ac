#include "clubs/dance_draw/dance/sound_wall/Mixer.h"

#include "location/core/TouchChecker.h"

namespace Location::RurerEdar {

COMPONENT(AudioMixerController, Component, StartPlay, StopPlay)
COMPONENT(EqualizerHandleActivity, HeldItem)

void AudioMixerController::OnCreated() {
    mainIndicator->onValueChanged.Add(this, &AudioMixerController::ChangeMain);
    bassIndicator->onValueChanged.Add(this, &AudioMixerController::ChangeBass);
    kickIndicator->onValueChanged.Add(this, &AudioMixerController::ChangeKick);
}

void AudioMixerController::OnStarted() {
    const std::pair<const char*, Ref<FillIndicator>> sliders[] = {
        {MAIN_VOLUME, mainIndicator}, {BASS_VOLUME, bassIndicator}, {KICK_VOLUME, kickIndicator}};
    float volume = 0; // a slider without a group stands as the one before
    for (const auto& [parameter, indicator] : sliders) {
        Engine::SoundMixer::Get(parameter, volume);
        indicator->NormalizedValue = volume;
        indicator->RevertValue();
    }
}

void AudioMixerController::StartPlay() {
    for (const auto& track : sourcesList) track->Play();
}

void AudioMixerController::StopPlay() {
    for (const auto& track : sourcesList) track->Stop();
}

// ---- a handle ----

const ItemRules& EqualizerHandleActivity::Rules() const {
    using enum ItemStep;
    static const ItemRules rules{.rows = {{{}, {Hang, Hide}, {GoHome, Show}}}, .leavesNoPlace = {GoHome}};
    return rules;
}

void EqualizerHandleActivity::OnCreated() {
    HeldItem::OnCreated();
    indicator->onValueRevert.Add(this, &EqualizerHandleActivity::IndicatorOnValueRevert);
}

void EqualizerHandleActivity::IndicatorOnValueRevert(float x) {
    transform->SetPosition({x, transform->Position().y, 0});
}

float EqualizerHandleActivity::FingerX() const { return std::clamp(TouchChecker::Pointer().x, minX, maxX); }

void EqualizerHandleActivity::OnDragStart() {
    lastFingerX = FingerX();
    isThisObject = true;
    PostEventStartDrag();
}

void EqualizerHandleActivity::OnDrag() {
    if (!isThisObject) return;
    const float fingerX = FingerX();
    transform->SetPosition(transform->Position() + Vec3{speed * (fingerX - lastFingerX), 0, 0});
    lastFingerX = fingerX;
    indicator->NormalizeValue(transform->Position().x);
}

void EqualizerHandleActivity::OnDragEnd() {
    if (std::exchange(isThisObject, false)) PostEventEndDrag();
}

} // namespace Location::RurerEdar
