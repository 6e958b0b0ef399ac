/*
 * Ties a toggle button to one thing that can be silenced: all sound, vibration or a single group.
 * Its type selects the target, both when the state is read for display and when the player's
 * change is written back. On means silenced throughout, so the vibration setting, which says
 * whether it is enabled, is inverted in both directions.
 */
#include "framework/audio/AudioToggle.h"

#include "engine/device/Device.h"
#include "framework/audio/AudioController.h"
#include "framework/platform/Vibration.h"

namespace KOZ {

using Audio::AudioToggle;
COMPONENT(AudioToggle, ToggleButton)

namespace Audio {

// Gives null for the types that stand for no single group; callers check for that before they use
// the result.
static Ref<AudioStreamContainer> GroupOf(AudioToggle::Toggles type) {
    switch (type) {
    case AudioToggle::Toggles::FX:
        return AudioController::GetGroup(StreamGroup::FX);
    case AudioToggle::Toggles::Music:
        return AudioController::GetGroup(StreamGroup::MUSIC);
    case AudioToggle::Toggles::Voice:
        return AudioController::GetGroup(StreamGroup::VOICE);
    case AudioToggle::Toggles::MusicDeprecated:
    case AudioToggle::Toggles::Sounds:
    case AudioToggle::Toggles::Vibro:
        break;
    }
    return nullptr;
}

void AudioToggle::OnCreated() {
    const bool vibrates = Vibration::IsAllowPlatform(Engine::Device::About().platform);
    // A hidden toggle also skips the base class's set-up.
    if (ToggleType == Toggles::MusicDeprecated || (ToggleType == Toggles::Vibro && !vibrates))
        object->SetActive(false);
    else
        ToggleButton::OnCreated();
}

void AudioToggle::SetValues() {
    // Set silently, so that showing the state is not taken for a change by the player and written
    // back.
    if (toggle) toggle->SetSilently(IsSilenced());
}

bool AudioToggle::IsSilenced() const {
    if (ToggleType == Toggles::Sounds) return AudioController::IsMuted();
    if (ToggleType == Toggles::Vibro) return !Vibration::IsEnabled();
    const auto group = GroupOf(ToggleType);
    return group && group->IsMuted();
}

void AudioToggle::OnValueChanged(bool isOn) {
    if (ToggleType == Toggles::Sounds)
        AudioController::Mute(isOn, true);
    else if (ToggleType == Toggles::Vibro)
        Vibration::SetEnabled(!isOn, true);
    else if (const auto group = GroupOf(ToggleType))
        group->Mute(isOn);
}

} // namespace Audio
} // namespace KOZ
