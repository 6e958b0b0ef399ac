/*
 * Keeps a growing list of streams for one named group and reuses the idle ones for new sounds.
 * Play picks or makes a stream, hands it the order and returns a handle to what it plays. Volume
 * and mute are read from the preferences when the group is made, and changes are pushed to the
 * streams that play at that moment. Code that plays sounds of the group by other means takes part
 * through events: it is told to stop, asked whether it plays, and adds to a count passed by
 * reference. In those events an empty name stands for all sounds, so methods that take a name turn
 * an empty one away first.
 */
#include "framework/audio/AudioStreamContainer.h"

#include "engine/device/Preferences.h"
#include "framework/audio/AudioStream.h"
#include "framework/debug/KOZDebug.h"
#include "framework/services/NextFrameCall.h"

namespace KOZ::Audio {

namespace Preferences = Engine::Preferences;

// The group's name is part of the key, so "FX" is stored under "kozgroupvolumeFX". Renaming a
// group, or changing a prefix, loses what players have saved.
static std::string VolumeKey(const std::string& group) { return "kozgroupvolume" + group; }
static std::string MutedKey(const std::string& group) { return "kozgroupmuted" + group; }

Ref<AudioStreamContainer> AudioStreamContainer::Make(const AudioGroupSettings& settings,
                                                     const std::string& name) {
    auto group = Object::New<AudioStreamContainer>(Text('[', name, "] AudioSources"));
    // Streams are added as components of this same object, so they outlive a change of scene
    // together with the group.
    group->object->KeepAcrossScenes();
    group->name = name;
    group->settings = settings;
    // Without a saved value the group starts at full volume and, in the next line, unmuted, since
    // only a saved 1 counts as muted.
    group->volume = Preferences::GetFloatWithin(VolumeKey(name), 0, 1).value_or(1);
    group->isMuted = Preferences::GetIntWithin(MutedKey(name), 0, 1) == 1;
    return group;
}

// ---- starting ----

PlayingSound AudioStreamContainer::Play(const SoundOrder& order, Ref<Engine::SoundSource> sceneSource) {
    // Must come before the new sound starts, or that sound would be ended along with the others.
    if (settings.isSoloGroup) EndOthers();
    // A scene source gets a stream of its own, bound to it; other sounds share the idle streams.
    AudioStream& stream = sceneSource ? Add(sceneSource) : GetEmpty();
    stream.Play(order);
    return PlayingSound(stream);
}

void AudioStreamContainer::EndOthers() {
    int count = int(streams.size());
    // The loop runs over a copy, so the list may change while sounds are being stopped.
    for (const Ref<AudioStream>& stream : std::vector(streams)) {
        if (!stream || !stream->IsPlaying()) continue;
        // An awaited sound is left playing even in a solo group, because cutting it off would fail
        // those who wait for its completion. It is reported as an error and taken off the count.
        if (!stream->IsAwaited()) {
            stream->Stop();
            continue;
        }
        --count;
        Debug::Error(KOZDebug::Audio,
                     Text('[', name, "] Sound ", PlayingSound(*stream).ClipName(),
                          " cannot be stopped due to SOLO playback, as it has listeners for OnComplete."));
    }
    OnStopSound.Raise({}, count);
}

// Takes the first idle stream and adds one only when none is idle. Three sounds at once thus need
// three streams, and a fourth played after they are free needs no new one.
AudioStream& AudioStreamContainer::GetEmpty() {
    for (const Ref<AudioStream>& stream : streams)
        if (stream->IsFree()) return *stream;
    Debug::Log(KOZDebug::Audio, Text("Creating new stream on group ", name));
    return Add(nullptr);
}

AudioStream& AudioStreamContainer::Add(Ref<Engine::SoundSource> sceneSource) {
    auto stream = object->Add<AudioStream>();
    stream->Bind(*this, sceneSource);
    streams.push_back(stream);
    return *stream;
}

void AudioStreamContainer::Remove(AudioStream& stream) {
    // The entry goes before the stream is destroyed, so the list does not keep a reference to a
    // dead stream.
    std::erase(streams, &stream);
    Engine::Destroy(&stream);
}

// ---- finding and stopping ----

std::vector<PlayingSound> AudioStreamContainer::GetAllPlaying() const {
    std::vector<PlayingSound> playing;
    for (const Ref<AudioStream>& stream : streams)
        if (stream->IsPlaying()) playing.emplace_back(*stream);
    return playing;
}

// With several matches the one earliest in the list wins. A sequence matches by any of its clips,
// not only the current one.
PlayingSound AudioStreamContainer::GetPlaying(std::string_view sound) const {
    for (const Ref<AudioStream>& stream : streams)
        if (stream->IsPlayingClip(sound, true)) return PlayingSound(*stream);
    return {};
}

bool AudioStreamContainer::IsSoundPlaying(std::string_view sound, bool searchInWholeSequence) const {
    // Passed on, an empty name would ask the listeners about all sounds.
    if (sound.empty()) return false;
    return std::any_of(streams.begin(), streams.end(),
                       [&](const Ref<AudioStream>& stream) {
                           return stream->IsPlayingClip(sound, searchInWholeSequence);
                       }) ||
           IsPlayedByOthers(sound);
}

bool AudioStreamContainer::IsSoundPlayingAny() const {
    return std::any_of(streams.begin(), streams.end(),
                       [](const Ref<AudioStream>& stream) { return stream->IsPlaying(); }) ||
           IsPlayedByOthers({});
}

// Each listener adds its own number to the count, so anything above zero means that at least one
// of them plays the sound.
bool AudioStreamContainer::IsPlayedByOthers(std::string_view sound) const {
    int count = 0;
    OnSoundPlayingRequest.Raise(sound, count);
    return count > 0;
}

int AudioStreamContainer::StopSound(std::string_view sound, float fadeSeconds) {
    // An empty name would tell the listeners below to stop everything.
    if (sound.empty()) return 0;
    // Checked first so that the text is not put together when nobody reads it.
    if (Debug::IsEnabled(KOZDebug::Audio))
        Debug::Log(KOZDebug::Audio, Text("StopSound ", sound, " with fade ", fadeSeconds));
    int count = 0;
    for (const Ref<AudioStream>& stream : std::vector(streams)) {
        if (!stream->IsPlayingClip(sound, true)) continue;
        stream->Stop(fadeSeconds);
        ++count;
    }
    // Listeners raise the same count: two streams stopped here and one sound stopped by a listener
    // give 3.
    OnStopSound.Raise(sound, count);
    return count;
}

void AudioStreamContainer::StopSounds(float fadeSeconds) {
    int count = int(streams.size());
    for (const Ref<AudioStream>& stream : std::vector(streams))
        if (stream->IsPlaying()) stream->Stop(fadeSeconds);
    OnStopSound.Raise({}, count);
}

// ---- volume ----

void AudioStreamContainer::ApplyToAll() {
    for (const Ref<AudioStream>& stream : streams)
        if (stream->IsPlaying()) stream->Apply();
}

void AudioStreamContainer::SetVolume(float to, bool save) { SetVolume(to, 0.f, save); }

void AudioStreamContainer::SetVolume(float to, float seconds, bool save) {
    // The target is saved at once, not the steps of a fade, so a fade that is cut short still
    // leaves the chosen volume for the next start.
    if (save) {
        Preferences::SetFloat(VolumeKey(name), to);
        NextFrameCall::SavePrefs();
    }
    // A fade still under way would otherwise go on moving the volume towards its old target.
    Engine::Stop(fading);
    if (seconds > 0) {
        to = std::clamp(to, 0.f, 1.f);
        // The speed is the distance divided by the time: from 1 to 0.25 in 3 seconds is 0.25 per
        // second.
        return Start(fading, FadeTo(to, std::abs(volume - to) / seconds));
    }
    ChangeVolume(to);
}

void AudioStreamContainer::ChangeVolume(float to) {
    volume = to;
    ApplyToAll();
    // Listeners get the volume with the settings' factor in it: 0.5 with a factor of 0.8 arrives
    // as 0.4.
    OnGroupVolumeChanged.Raise(VolumeMultiplierForStreams());
}

// Runs on real time, so slowing or pausing the game's time does not stretch the fade. The loop
// ends on exact equality and so relies on the last step landing on the target itself.
Steps AudioStreamContainer::FadeTo(float target, float speed) {
    while (volume != target) {
        ChangeVolume(Engine::MoveTowards(volume, target, speed * Time::RealDelta()));
        co_await NextFrame();
    }
}

void AudioStreamContainer::Mute(bool mute, bool save) {
    isMuted = mute;
    if (save) {
        Preferences::SetInt(MutedKey(name), mute);
        NextFrameCall::SavePrefs();
    }
    ApplyToAll();
    OnGroupMuted.Invoke(mute);
}

void AudioStreamContainer::SetHandleTimeScale(bool handle) {
    handlesTimeScale = handle;
    // Needed when switching off too: OnFrame then stops refreshing, and playing sounds would keep
    // the last pitch they were given.
    ApplyToAll();
}

void AudioStreamContainer::OnFrame() {
    // The game's time can change in any frame, so playing sounds are refreshed in each one.
    if (handlesTimeScale) ApplyToAll();
}

} // namespace KOZ::Audio
