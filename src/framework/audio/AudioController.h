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
    /// One after the other, with `interval` seconds of silence before each: `SoundNames{"one", "two"}`.
    static PlayingSound PlaySound(const std::vector<std::string>& names, StreamGroup group = StreamGroup::FX,
                                  float interval = 0, float volume = 1, bool loop = false);
    /// Entry i of `intervals` is the silence before clip i.
    static PlayingSound PlaySound(const AudioHandler::Clips& clips, StreamGroup group = StreamGroup::FX,
                                  std::vector<float> intervals = {}, float volume = 1, bool loop = false);

    // ---- the same on a source of the scene; these tell how long it will be heard, 0.1 when nothing started
    // ----

    static float PlaySound(std::string_view name, Ref<Engine::SoundSource> source,
                           StreamGroup group = StreamGroup::FX, float volume = 1, bool loop = false,
                           float pitch = 1, Callback<> onComplete = {});
    static float PlaySound(Ref<Engine::SoundClip> clip, Ref<Engine::SoundSource> source, StreamGroup group,
                           float volume = 1, bool loop = false, float pitch = 1, Callback<> onComplete = {});
    static float PlaySound(const std::vector<std::string>& names, Ref<Engine::SoundSource> source,
                           StreamGroup group = StreamGroup::FX, float interval = 0, float volume = 1,
                           bool loop = false, float pitch = 1, Callback<> onComplete = {});
    static float PlaySound(const AudioHandler::Clips& clips, Ref<Engine::SoundSource> source,
                           StreamGroup group = StreamGroup::FX, std::vector<float> intervals = {},
                           float volume = 1, bool loop = false, float pitch = 1, Callback<> onComplete = {});

    // ---- one group ----

    using AudioControllerBase::GetGroup;
    using AudioControllerBase::IsSoundPlaying;
    using AudioControllerBase::Release;
    using AudioControllerBase::StopSound;
    static Ref<Audio::AudioStreamContainer> GetGroup(StreamGroup group);
    static bool IsSoundPlaying(std::string_view name, StreamGroup group);
    static int StopSound(std::string_view name, StreamGroup group);
    /// Stops all of the group.
    static void Release(StreamGroup group);

    /// Without the factor of the settings.
    static float GetGroupVolume(StreamGroup group);
    static float GetStreamVolume(StreamGroup group) { return GetGroupVolume(group); }
    /// These three are not saved.
    static void SetStreamsVolume(StreamGroup group, float volume);
    static void SetStreamsVolume(float volume, StreamGroup group) { SetStreamsVolume(group, volume); }
    static void SetStreamsVolume(float volume, bool isMusic);
    static void MuteStreams(StreamGroup group, bool mute, bool save = false);
    /// Is saved.
    static void EnableMusic(bool enable) { MuteStreams(StreamGroup::MUSIC, !enable, true); }
};

} // namespace KOZ
