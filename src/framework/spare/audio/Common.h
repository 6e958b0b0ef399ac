#pragma once

#include "framework/audio/AudioController.h"

namespace KOZ::Audio {

/// Questions about a group, which must be one of the settings.
class Common {
public:
    static bool IsMusicLikeGroup(StreamGroup group) {
        return AudioController::GetGroup(group)->IsMusicLike();
    }
    static bool IsSoloGroup(StreamGroup group) { return AudioController::GetGroup(group)->Solo(); }
    static float GetGroupVolume(StreamGroup group) { return AudioController::GetGroupVolume(group); }
    /// Whether its kind is muted: music for a group like music, effects for every other.
    static bool IsGroupSettingsMuted(StreamGroup group) {
        return AudioController::GetGroup(IsMusicLikeGroup(group) ? StreamGroup::MUSIC : StreamGroup::FX)
            ->IsMuted();
    }
};

/// The sounds of the present language, and those of all languages.
class LanguageAudio {
public:
    static Ref<Engine::SoundClip> GetSoundByName(std::string_view name) {
        return AudioController::GetSound(name);
    }
};

} // namespace KOZ::Audio
