#pragma once

#include "framework/audio/AudioControllerBase.h"

namespace KOZ {

/// Plays sounds by group.
///
///     AudioController::PlaySound("SFX_take_crystal");
class AudioController : public AudioControllerBase {
public:
    static PlayingSound PlaySound(std::string_view name, StreamGroup group = StreamGroup::FX,
                                  float volume = 1, bool loop = false);
    static PlayingSound PlaySound(Ref<Engine::SoundClip> clip, StreamGroup group = StreamGroup::FX,
                                  float volume = 1, bool loop = false);

    using AudioControllerBase::GetGroup;
    using AudioControllerBase::IsSoundPlaying;
    using AudioControllerBase::Release;
    using AudioControllerBase::StopSound;
    static Ref<Audio::AudioStreamContainer> GetGroup(StreamGroup group);
    static bool IsSoundPlaying(std::string_view name, StreamGroup group);
    static int StopSound(std::string_view name, StreamGroup group);
    /// Stops all of the group.
    static void Release(StreamGroup group);
};

} // namespace KOZ
