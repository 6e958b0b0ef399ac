#include "location/sounds/DistanceSoundVolumeController.h"

#include "engine/draw/Camera.h"

namespace Location {

COMPONENT(DistanceSoundVolumeController, Component)

static bool AreSame(const KOZ::AudioHandler& a, const KOZ::AudioHandler& b) {
    for (const auto& one : a.AudioClips())
        for (const auto& other : b.AudioClips())
            if (one && other && one->Name() == other->Name()) return true;
    return false;
}

bool DistanceSoundVolumeController::IsSoundPresent(const KOZ::AudioHandler& sound) const {
    return sound && std::ranges::any_of(playingSounds, [&](const auto& one) { return AreSame(one, sound); });
}

void DistanceSoundVolumeController::AddSound(const KOZ::AudioHandler& sound) {
    if (!sound) return;
    if (!IsSoundPresent(sound)) playingSounds.push_back(sound);
    checkCameraDistance = true;
    CheckVolume(); // or its first frame would be heard in full from anywhere
}

void DistanceSoundVolumeController::RemoveSound(const KOZ::AudioHandler& sound) {
    if (!sound) return;
    std::erase_if(playingSounds, [&](const auto& one) { return AreSame(one, sound); });
    if (playingSounds.empty()) checkCameraDistance = false;
}

void DistanceSoundVolumeController::CheckVolume() {
    if (!checkCameraDistance) return;
    const auto camera = Engine::Camera::Main();
    if (!camera) return;
    const float distance = Distance(transform->Position(), camera->transform->Position());
    const float nearness = std::clamp((maxDist - distance) / (maxDist - minDist), 0.f, 1.f);
    ChangeVolume(isCovered ? 0 : maxSound * nearness);
}

void DistanceSoundVolumeController::ChangeVolume(float volume) {
    for (auto& sound : playingSounds) sound.Volume(volume);
}

} // namespace Location
