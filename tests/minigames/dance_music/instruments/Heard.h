#pragma once

#include "Play.h"
#include "framework/audio/AudioController.h"
#include "framework/audio/AudioStreamContainer.h"

using Names = std::vector<std::string>;

/// The clips that sound now, by the alphabet.
inline Names Heard(KOZ::StreamGroup group = KOZ::StreamGroup::FX) {
    Names names;
    for (const auto& sound : KOZ::AudioController::GetGroup(group)->GetAllPlaying())
        names.push_back(sound.ClipName());
    std::ranges::sort(names);
    return names;
}

inline bool IsHeard(const std::string& clip, KOZ::StreamGroup group = KOZ::StreamGroup::FX) {
    return KOZ::AudioController::IsSoundPlaying(clip, group);
}

/// The place on the screen that lies so many units beside an object.
inline Engine::Spot Beside(const Object& object, Vec2 by) {
    return Vec2(Engine::Camera::Main()->WorldToScreen(object.transform->Position() + Vec3(by)));
}
