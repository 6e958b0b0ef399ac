#include "framework/audio/AudioControllerBase.h"

#include "engine/device/Preferences.h"
#include "engine/sound/SoundListener.h"
#include "framework/KOZSettings.h"
#include "framework/Utils.h"
#include "framework/debug/KOZDebug.h"
#include "framework/localization/LocalizationManager.h"
#include "framework/platform/AdsInterop.h"
#include "framework/scenes/SceneLoaderBase.h"

#include <charconv>

namespace KOZ::Audio {

using Engine::SoundListener;
namespace Preferences = Engine::Preferences;

constexpr auto mainVolumeKey = "KOZMainVolume";
constexpr std::string_view pauseMark = "||";
constexpr float loadedEnough = 0.5f; // of the next scene, for sounds to start again
constexpr float silent = 0.01f;      // a volume below it

namespace {

std::vector<Ref<AudioStreamContainer>> groups; ///< empty until the first sound of a game
bool mayPlay = true;

void OnSceneTransitionStart() {
    AudioControllerBase::ReleaseLeaveMusic();
    mayPlay = false;
}
void OnSceneLoadProgressChange(float part) { mayPlay = part > loadedEnough; }
void Forget() { groups.clear(); }

/// Does nothing once the game has its groups.
void Begin() {
    if (!groups.empty()) return;
    mayPlay = true;
    SoundListener::volume = Preferences::GetFloatWithin(mainVolumeKey, 0, 1).value_or(1);
    SoundListener::paused = false;
    AdsInterop::SetMuteSounds(SoundListener::volume < silent);

    const auto& settings = KOZSettings::Settings().audio_groups;
    for (int i = 0; i < int(settings.size()); ++i)
        groups.push_back(
            AudioStreamContainer::Make(settings[size_t(i)], AudioGroupSettings::GetDefaultNameGroup(i)));
    SceneLoaderBase::OnScreenObscured.Add(&OnSceneTransitionStart);
    SceneLoaderBase::OnLoadProgressChange.AddOnce(&OnSceneLoadProgressChange);
    World::onQuit.AddOnce(&Forget);
}

} // namespace

// ---- groups ----

/// Those that live: none while the game ends.
std::vector<Ref<AudioStreamContainer>> AudioControllerBase::GetGroups() {
    Begin();
    auto living = groups;
    std::erase(living, nullptr);
    return living;
}

std::vector<Ref<AudioStreamContainer>> AudioControllerBase::GetGroups(bool musicLike) {
    auto ofKind = GetGroups();
    std::erase_if(ofKind, [&](const auto& group) { return group->IsMusicLike() != musicLike; });
    return ofKind;
}

Ref<AudioStreamContainer> AudioControllerBase::GetGroup(int index) {
    Begin();
    if (index >= 0 && index < int(groups.size())) return groups[size_t(index)];
    Debug::Error(KOZDebug::Audio, Text("Audio Groups are not initialized! There is no group ", index));
    return nullptr;
}

int AudioControllerBase::StopSound(std::string_view name, float fadeSeconds) {
    int count = 0;
    for (const auto& group : GetGroups()) count += group->StopSound(name, fadeSeconds);
    return count;
}

bool AudioControllerBase::IsSoundPlaying(std::string_view name, bool searchInWholeSequence) {
    const auto all = GetGroups();
    return std::any_of(all.begin(), all.end(),
                       [&](const auto& group) { return group->IsSoundPlaying(name, searchInWholeSequence); });
}

void AudioControllerBase::Release(bool leaveMusic) {
    for (const auto& group : GetGroups())
        if (!leaveMusic || !group->IsMusicLike()) group->StopSounds();
}

void AudioControllerBase::ReleaseOnChangeScene(bool enabled) {
    Begin();
    SceneLoaderBase::OnScreenObscured.Remove(&OnSceneTransitionStart);
    if (enabled) SceneLoaderBase::OnScreenObscured.Add(&OnSceneTransitionStart);
}

void AudioControllerBase::SetSoundsVolume(float volume, bool save) {
    for (const auto& group : GetGroups(false)) group->SetVolume(volume, save);
}

void AudioControllerBase::SetMusicVolume(float volume, bool save) {
    for (const auto& group : GetGroups(true)) group->SetVolume(volume, save);
}

void AudioControllerBase::MuteAllStreams(bool mute, bool save) {
    for (const auto& group : GetGroups()) group->Mute(mute, save);
}

bool AudioControllerBase::IsEnabledSounds() {
    const auto all = GetGroups();
    return !IsMuted() &&
           std::any_of(all.begin(), all.end(), [](const auto& group) { return !group->IsMuted(); });
}

void AudioControllerBase::ChangeHandleTimeScaleForAudio(bool handle) {
    for (const auto& group : GetGroups()) group->SetHandleTimeScale(handle);
}

// ---- everything at once ----

float AudioControllerBase::GetVolume() {
    Begin();
    return SoundListener::volume;
}

void AudioControllerBase::SetVolume(float volume, bool save) {
    Begin();
    SoundListener::volume = volume;
    if (!save) return;
    Preferences::SetFloat(mainVolumeKey, volume);
    AdsInterop::SetMuteSounds(volume < silent);
}

void AudioControllerBase::Pause(bool paused) { SoundListener::paused = paused; }
bool AudioControllerBase::IsPaused() { return SoundListener::paused; }

bool AudioControllerBase::IsValidPlay() {
    if (!mayPlay && !SceneLoaderBase::GetTransitionHandler()) mayPlay = true;
    return mayPlay;
}

// ---- wishes ----

static std::optional<float> PauseIn(std::string_view name) {
    if (!name.starts_with(pauseMark)) return std::nullopt;
    name.remove_prefix(pauseMark.size());
    float seconds = 0;
    auto [end, problem] = std::from_chars(name.data(), name.data() + name.size(), seconds);
    return problem == std::errc() && end == name.data() + name.size() ? seconds : 0;
}

AudioHandler AudioControllerBase::Play(const SoundNames& names) {
    if (names.empty()) Debug::Error(KOZDebug::Audio, "ArgumentNull - Audio clip names can not be empty!");
    if (names.size() == 1) {
        const Ref<Engine::SoundClip> clip = LocalizationManager::GetSound(names[0]);
        return clip ? AudioHandler({clip}) : AudioHandler(AudioHandler::Clips());
    }
    AudioHandler::Clips clips;
    std::vector<float> intervals;
    float silence = 0;
    for (const std::string& name : names) {
        if (std::optional<float> pause = PauseIn(name)) {
            silence += *pause;
        } else if (Ref<Engine::SoundClip> clip = LocalizationManager::GetSound(name)) {
            clips.push_back(clip);
            intervals.push_back(std::exchange(silence, 0.f));
        }
    }
    if (clips.empty() && !names.empty())
        Debug::Error(KOZDebug::Audio,
                     Text("No sound was found for a queue! Sound Names: ", Utils::ConvertToString(names)));
    if (silence > 0) intervals.push_back(silence);
    return AudioHandler(clips).Intervals(intervals);
}

AudioHandler AudioControllerBase::Play(const SoundClips& clips) {
    if (!clips.empty() && clips[0]) return AudioHandler(clips);
    Debug::Error(KOZDebug::Audio, clips.empty() ? "ArgumentNull - AudioClips can not be empty!"
                                                : "You're trying to play a NULL AudioClip! Check it.");
    return AudioHandler(AudioHandler::Clips());
}

AudioHandler AudioControllerBase::PlayRandom(const std::vector<std::string>& names) {
    return Play(Utils::GetRandomElement(names));
}

AudioHandler AudioControllerBase::PlayRandom(const AudioHandler::Clips& clips) {
    return Play(Utils::GetRandomElement(clips));
}

Ref<Engine::SoundClip> AudioControllerBase::GetSound(std::string_view name) {
    return LocalizationManager::GetSound(name);
}

PlayingSound AudioControllerBase::PlayVoice(std::string_view name, float volume, bool loop) {
    return Play(std::string(name)).LikeVoice().Volume(volume).AllowDuplicate(false).Loop(loop).Start();
}

static PlayingSound StartMusic(AudioHandler wish, float volume, bool loop) {
    return wish.LikeMusic().Volume(volume).AllowDuplicate(false).Loop(loop).Start();
}

PlayingSound AudioControllerBase::PlayMusic(std::string_view name, float volume, bool loop) {
    return StartMusic(Play(std::string(name)), volume, loop);
}

PlayingSound AudioControllerBase::PlayMusic(Ref<Engine::SoundClip> clip, float volume, bool loop) {
    return StartMusic(Play(clip), volume, loop);
}

} // namespace KOZ::Audio
