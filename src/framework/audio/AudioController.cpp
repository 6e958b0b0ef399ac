#include "framework/audio/AudioController.h"

namespace KOZ {

PlayingSound AudioController::PlaySound(std::string_view name, StreamGroup group, float volume, bool loop) {
    return Play(std::string(name)).Group(group).Volume(volume).Loop(loop).Start();
}

PlayingSound AudioController::PlaySound(Ref<Engine::SoundClip> clip, StreamGroup group, float volume,
                                        bool loop) {
    return Play(clip).Group(group).Volume(volume).Loop(loop).Start();
}

static AudioHandler WishFor(const std::vector<std::string>& names, float interval) {
    AudioHandler wish = AudioController::Play(names);
    if (interval > 0) wish.AddIntervals(std::vector(names.size(), interval));
    return wish;
}

PlayingSound AudioController::PlaySound(const std::vector<std::string>& names, StreamGroup group,
                                        float interval, float volume, bool loop) {
    return WishFor(names, interval).Group(group).Volume(volume).Loop(loop).Start();
}

PlayingSound AudioController::PlaySound(const AudioHandler::Clips& clips, StreamGroup group,
                                        std::vector<float> intervals, float volume, bool loop) {
    return Play(clips).Group(group).Volume(volume).Loop(loop).Intervals(std::move(intervals)).Start();
}

// ---- on a source of the scene ----

static float StartOn(Ref<Engine::SoundSource> source, AudioHandler wish, StreamGroup group, float volume,
                     bool loop, float pitch, Callback<> onComplete) {
    if (onComplete) wish.OnComplete(std::move(onComplete));
    return wish.Group(group).Volume(volume).Loop(loop).Pitch(pitch).Start(source).TimeLeft();
}

float AudioController::PlaySound(std::string_view name, Ref<Engine::SoundSource> source, StreamGroup group,
                                 float volume, bool loop, float pitch, Callback<> onComplete) {
    return StartOn(source, Play(std::string(name)), group, volume, loop, pitch, std::move(onComplete));
}

float AudioController::PlaySound(Ref<Engine::SoundClip> clip, Ref<Engine::SoundSource> source,
                                 StreamGroup group, float volume, bool loop, float pitch,
                                 Callback<> onComplete) {
    return StartOn(source, Play(clip), group, volume, loop, pitch, std::move(onComplete));
}

float AudioController::PlaySound(const std::vector<std::string>& names, Ref<Engine::SoundSource> source,
                                 StreamGroup group, float interval, float volume, bool loop, float pitch,
                                 Callback<> onComplete) {
    return StartOn(source, WishFor(names, interval), group, volume, loop, pitch, std::move(onComplete));
}

float AudioController::PlaySound(const AudioHandler::Clips& clips, Ref<Engine::SoundSource> source,
                                 StreamGroup group, std::vector<float> intervals, float volume, bool loop,
                                 float pitch, Callback<> onComplete) {
    return StartOn(source, Play(clips).Intervals(std::move(intervals)), group, volume, loop, pitch,
                   std::move(onComplete));
}

// ---- one group ----

Ref<Audio::AudioStreamContainer> AudioController::GetGroup(StreamGroup group) { return GetGroup(int(group)); }

bool AudioController::IsSoundPlaying(std::string_view name, StreamGroup group) {
    const auto streams = GetGroup(group);
    return streams && streams->IsSoundPlaying(name);
}

int AudioController::StopSound(std::string_view name, StreamGroup group) {
    const auto streams = GetGroup(group);
    return streams ? streams->StopSound(name) : 0;
}

void AudioController::Release(StreamGroup group) {
    if (const auto streams = GetGroup(group)) streams->Release();
}

float AudioController::GetGroupVolume(StreamGroup group) {
    const auto streams = GetGroup(group);
    return streams ? streams->Volume() : 0;
}

void AudioController::SetStreamsVolume(StreamGroup group, float volume) {
    if (const auto streams = GetGroup(group)) streams->SetVolume(volume);
}

void AudioController::SetStreamsVolume(float volume, bool isMusic) {
    isMusic ? SetMusicVolume(volume) : SetSoundsVolume(volume);
}

void AudioController::MuteStreams(StreamGroup group, bool mute, bool save) {
    if (const auto streams = GetGroup(group)) streams->Mute(mute, save);
}

} // namespace KOZ
