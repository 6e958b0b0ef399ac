#include "framework/audio/AudioStream.h"

#include "engine/sound/SoundMixer.h"
#include "framework/KOZSettings.h"
#include "framework/Utils.h"
#include "framework/audio/AudioStreamContainer.h"
#include "framework/debug/KOZDebug.h"

namespace KOZ::Audio {

void SoundOrder::AddOnStop(Callback<> call) {
    if (std::find(onStop.begin(), onStop.end(), call) == onStop.end()) onStop.push_back(std::move(call));
}

float SoundOrder::Length() const {
    float length = shortestSound, silence = 0;
    for (size_t i = 0; i < clips.size(); ++i) {
        if (i < intervals.size()) silence += intervals[i];
        if (clips[i])
            length += Time::Delta() + std::exchange(silence, 0.f) + clips[i]->Length() / std::abs(pitch);
    }
    return length + silence;
}

void AudioStream::Bind(AudioStreamContainer& to, Ref<Engine::SoundSource> sceneSource) {
    group = &to;
    isPooled = !sceneSource;
    source = isPooled ? object->Add<Engine::SoundSource>() : sceneSource;
}

void AudioStream::Apply() {
    if (!source) return;
    const bool followsTime = group->HandlesTimeScale() && !order.ignoresPause;
    source->volume = group->VolumeMultiplierForStreams() * order.volume;
    source->pitch = order.pitch * (followsTime ? Time::Scale() : 1);
    source->mute = isMuted || group->IsMuted();
    source->loop = order.repeats < 0 && !isSequence;
    source->ignoresPause = order.ignoresPause;
    source->group = order.mixerGroup.empty() ? group->Name() : order.mixerGroup;
}

// ---- from the start to the end ----

void AudioStream::Play(SoundOrder wanted) {
    order = std::move(wanted);
    isPlaying = true;
    isSequence = order.NeedsSequence();
    isPaused = isMuted = false;
    ++playNumber;
    SetMixerGroup(order.mixerGroup);
    Start(playing, isSequence ? PlaySequence() : PlayOnce());
}

Steps AudioStream::PlayOnce() {
    source->Stop();
    source->clip = order.clips[0];
    if (order.startTime > 0) source->SetPosition(std::fmod(order.startTime, source->clip->Length()));
    source->Play();
    Trace("Play");
    co_await source->Ended();
    while (!order.endsByItself) co_await NextFrame();
    Complete();
}

static std::vector<std::string> NamesOf(const std::vector<Ref<Engine::SoundClip>>& clips) {
    std::vector<std::string> names;
    for (const auto& clip : clips) names.push_back(clip ? clip->Name() : "");
    return names;
}

Steps AudioStream::PlaySequence() {
    if (Debug::IsEnabled(KOZDebug::Audio))
        Debug::Log(KOZDebug::Audio, Text("Playing sequence ", Utils::ConvertToString(NamesOf(order.clips))));
    for (;;) {
        for (size_t i = 0; i < order.clips.size() && source; ++i) {
            if (Engine::Wait silence = Silence(i); silence.seconds > 0) co_await silence;
            if (!source) break;
            source->Stop();
            source->clip = order.clips[i];
            source->Play();
            if (isPaused) source->Pause();
            co_await source->Ended();
        }
        if (Engine::Wait silence = Silence(order.clips.size()); silence.seconds > 0) co_await silence;
        if (!source || order.repeats == 0 || order.repeats == 1) break;
        if (order.repeats > 0) --order.repeats;
    }
    Complete();
}

Engine::Wait AudioStream::Silence(size_t place) const {
    const float seconds = place < order.intervals.size() ? order.intervals[place] : 0;
    return order.ignoresPause ? Engine::RealSeconds(seconds) : Seconds(seconds);
}

void AudioStream::Complete() {
    const auto calls = std::move(order.onComplete);
    Trace("Completed");
    Stop();
    for (const Callback<>& call : calls) {
        try {
            call.CallOpenly();
        } catch (...) { Log::Exception(std::current_exception(), "Audio On Complete"); }
    }
}

void AudioStream::Stop() {
    if (!isPlaying) return;
    isPlaying = isPaused = false;
    Engine::Stop(playing);
    Engine::Stop(fading);
    if (source) {
        Trace("Stopped");
        source->Stop();
        source->clip = nullptr;
    } else {
        Debug::Log(KOZDebug::Audio, "Stop is called on null AudioSource");
    }
    if (!isPooled) group->Remove(*this);
    const auto calls = std::exchange(order, {}).onStop;
    for (const Callback<>& call : calls) call();
}

void AudioStream::Stop(float fadeSeconds) {
    if (source && !source->loop) fadeSeconds = std::min(fadeSeconds, TimeLeft());
    Fade(0, fadeSeconds, {this, [this] { Stop(); }});
}

void AudioStream::Pause(bool pause) {
    if (!source) return Debug::Error(KOZDebug::Audio, "Pause is called on null AudioSource");
    if (std::exchange(isPaused, pause) == pause) return;
    pause ? source->Pause() : source->Resume();
}

// ---- how it sounds ----

void AudioStream::SetVolume(float volume) {
    order.volume = volume;
    Apply();
}

void AudioStream::SetPitch(float pitch) {
    order.pitch = pitch;
    Apply();
}

void AudioStream::SetMute(bool mute) {
    isMuted = mute;
    Apply();
}

void AudioStream::SetMixerGroup(const std::string& name) {
    if (!name.empty()) Engine::SoundMixer::Of(name); // from now on its volume can be set
    order.mixerGroup = name;
    Apply();
}

void AudioStream::SetRepeats(int times) {
    if (times > 1 && !isSequence)
        Log::Error(TraceLine("Set repetitions not supported for started single play. Try set number of "
                             "repetitions before Start playback."));
    order.repeats = times;
    if (times == 0 || times == 1) order.endsByItself = true;
    Apply();
}

void AudioStream::Fade(float target, float seconds, Callback<> then) {
    Engine::Stop(fading);
    target = std::clamp(target, 0.f, 1.f);
    if (seconds > 0) return Start(fading, FadeTo(target, std::abs(order.volume - target) / seconds, then));
    SetVolume(target);
    then();
}

Steps AudioStream::FadeTo(float target, float speed, Callback<> then) {
    while (order.volume != target) {
        const float passed = order.ignoresPause ? Time::RealDelta() : Time::Delta();
        SetVolume(Engine::MoveTowards(order.volume, target, speed * passed));
        co_await NextFrame();
    }
    then();
}

// ---- what it tells ----

void AudioStream::Trace(std::string_view what) const {
    if (KOZSettings::Settings().audio_controller_debug) Log::Message(TraceLine(what));
}

std::string AudioStream::TraceLine(std::string_view what) const {
    return Text("Audio: ", source ? source->object->name : "source is missing", " [",
                source && source->clip ? source->clip->Name() : "", "] ", what);
}

bool AudioStream::IsPlayingClip(std::string_view name, bool searchInWholeSequence) const {
    if (!isPlaying) return false;
    auto isIt = [&](const Ref<Engine::SoundClip>& clip) {
        return clip && Utils::EqualIgnoringCase(clip->Name(), name);
    };
    return (source && isIt(source->clip)) ||
           (searchInWholeSequence && std::any_of(order.clips.begin(), order.clips.end(), isIt));
}

bool AudioStream::IsAwaited() const {
    return std::any_of(order.onComplete.begin(), order.onComplete.end(),
                       [](const Callback<>& call) { return bool(call); });
}

float AudioStream::TimeLeft() const {
    if (!isPlaying || !source) return shortestSound;
    return isSequence ? order.Length() : source->TimeLeft();
}

} // namespace KOZ::Audio
