#include "location/life/sounds/DistanceSoundVolumeController.h"

#include "engine/draw/Camera.h"

namespace Location {

COMPONENT(DistanceSoundVolumeController, Component)

static bool AreSame(const KOZ::AudioHandler& a, const KOZ::AudioHandler& b) {
    for (const auto& one : a.AudioClips())
        for (const auto& other : b.AudioClips())
            if (one && other && one->Name() == other->Name()) return true;
    return false;
}

void DistanceSoundVolumeController::AddSound(const KOZ::AudioHandler& sound) {
    const auto isSame = [&](const auto& one) { return AreSame(one, sound); };
    if (sound && std::none_of(playingSounds.begin(), playingSounds.end(), isSame))
        playingSounds.push_back(sound);
}

void DistanceSoundVolumeController::RemoveSound(const KOZ::AudioHandler& sound) {
    std::erase_if(playingSounds, [&](const auto& one) { return AreSame(one, sound); });
}

void DistanceSoundVolumeController::OnFrame() {
    if (playingSounds.empty()) return;
    const auto camera = Engine::Camera::Main();
    if (!camera) return;
    const float distance = Distance(transform->Position(), camera->transform->Position());
    const float volume =
        isCovered ? 0 : maxSound * std::clamp((maxDist - distance) / (maxDist - minDist), 0.f, 1.f);
    for (auto& sound : playingSounds) sound.Volume(volume);
}

} // namespace Location
