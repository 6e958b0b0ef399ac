#include "framework/audio/AudioController.h"

namespace KOZ {

PlayingSound AudioController::PlaySound(std::string_view name, StreamGroup group, float volume, bool loop) {
    return Play(std::string(name)).Group(group).Volume(volume).Loop(loop).Start();
}

PlayingSound AudioController::PlaySound(Ref<Engine::SoundClip> clip, StreamGroup group, float volume,
                                        bool loop) {
    return Play(clip).Group(group).Volume(volume).Loop(loop).Start();
}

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
    if (const auto streams = GetGroup(group)) streams->StopSounds();
}

} // namespace KOZ
