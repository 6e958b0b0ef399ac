#pragma once

#include "framework/audio/AudioHandler.h"
#include "framework/audio/AudioStreamContainer.h"

namespace KOZ::Audio {

/// One sound by name, or several: `{"hello", "||0.5", "children"}`, with half a second between them.
struct SoundNames : std::vector<std::string> {
    SoundNames(const char* name) : vector{std::string(name)} {}
    SoundNames(std::string name) : vector{std::move(name)} {}
    SoundNames(std::initializer_list<std::string> names) : vector(names) {}
    SoundNames(std::vector<std::string> names) : vector(std::move(names)) {}
};

/// One sound, or several.
struct SoundClips : AudioHandler::Clips {
    SoundClips(Ref<Engine::SoundClip> clip) : vector{std::move(clip)} {}
    SoundClips(AudioHandler::Clips clips) : vector(std::move(clips)) {}
};

/// Everything that is heard goes through here. Names of sounds may be written in any case.
class AudioControllerBase {
public:
    /// A wish for these sounds, one after the other. Nothing is heard before its `Start`.
    static AudioHandler Play(const SoundNames& names);
    static AudioHandler Play(const SoundClips& clips);
    static AudioHandler PlayRandom(const std::vector<std::string>& names);
    static AudioHandler PlayRandom(const AudioHandler::Clips& clips);
    /// None, and an error in the log, when there is no sound of that name.
    static Ref<Engine::SoundClip> GetSound(std::string_view name);

    /// A spoken line. While it plays, it isn't started again; other lines are not stopped.
    static PlayingSound PlayVoice(std::string_view name, float volume = 1, bool loop = false);
    /// Takes the place of the music that plays; the same music goes on.
    static PlayingSound PlayMusic(std::string_view name, float volume = 1, bool loop = true);
    static PlayingSound PlayMusic(Ref<Engine::SoundClip> clip, float volume = 1, bool loop = true);

    /// In every group. Gives how many were stopped.
    static int StopSound(std::string_view name, float fadeSeconds = 0);
    static bool IsSoundPlaying(std::string_view name, bool searchInWholeSequence = false);
    static void Release(bool leaveMusic = false);
    static void ReleaseLeaveMusic() { Release(true); }
    /// Whether all but music stops when the screen gets dark between two scenes. It does unless told
    /// otherwise.
    static void ReleaseOnChangeScene(bool enabled);

    static Ref<AudioStreamContainer> GetGroup(int index);
    static std::vector<Ref<AudioStreamContainer>> GetGroups();
    static std::vector<Ref<AudioStreamContainer>> GetGroups(bool musicLike);
    /// Of all groups that are not like music, and of all that are.
    static void SetSoundsVolume(float volume, bool save = false);
    static void SetMusicVolume(float volume, bool save = false);
    static void MuteAllStreams(bool mute, bool save = false);
    static void EnableSounds(bool enable, bool save = false) { MuteAllStreams(!enable, save); }
    /// Whether anything can be heard: the volume of everything is not 0, and some group is not muted.
    static bool IsEnabledSounds();

    /// Of everything, 0 to 1. A saved one comes back at the next start.
    static float GetVolume();
    static void SetVolume(float volume, bool save = false);
    static void Mute(bool mute, bool save = false) { SetVolume(mute ? 0 : 1, save); }
    static bool IsMuted() { return GetVolume() == 0; }
    static void Pause(bool paused);
    static bool IsPaused();
    /// Whether sounds get slower and deeper with the game's time.
    static void ChangeHandleTimeScaleForAudio(bool handle);

    /// Whether sounds may start: not from the moment when the screen is dark until half of the next scene has
    /// been loaded.
    static bool IsValidPlay();
};

} // namespace KOZ::Audio

namespace KOZ {
using Audio::AudioControllerBase;
}
