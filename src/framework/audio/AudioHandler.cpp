#include "framework/audio/AudioHandler.h"

#include "framework/audio/AudioControllerBase.h"
#include "framework/audio/AudioStream.h"
#include "framework/debug/KOZDebug.h"
#include "framework/services/DelayedCallHandler.h"
#include "framework/services/NextFrameCall.h"

namespace KOZ::Audio {

constexpr float refusalLasts = 1; // s until those who wait for the end of a refused sound may go on

struct AudioHandler::Request : SoundOrder {
    StreamGroup group = StreamGroup::FX;
    bool allowsDuplicate = true;
    PlayingSound playing;

    PlayingSound Start(Ref<Engine::SoundSource> source);
    void Join(PlayingSound& other);
};

AudioHandler::AudioHandler(Clips clips) { Own().clips = std::move(clips); }

AudioHandler::Request& AudioHandler::Own() {
    if (!request) request = std::make_shared<Request>();
    return *request;
}

const AudioHandler::Request& AudioHandler::Read() const {
    static const Request none;
    return request ? *request : none;
}

bool AudioHandler::IsStarted() const { return request && request->playing; }

const AudioHandler::Clips& AudioHandler::AudioClips() const { return Read().clips; }

// ---- before the start, and for the sound that plays ----

AudioHandler& AudioHandler::Volume(float volume) {
    Own().volume = volume < 0 ? 1 : volume;
    if (IsStarted()) request->playing.Volume(volume);
    return *this;
}

AudioHandler& AudioHandler::Pitch(float pitch) {
    Own().pitch = pitch;
    if (IsStarted()) request->playing.Pitch(pitch);
    return *this;
}

AudioHandler& AudioHandler::Loops(int times) {
    Own().repeats = times;
    if (IsStarted()) request->playing.Loops(times);
    return *this;
}

AudioHandler& AudioHandler::MixerGroup(const std::string& group) {
    Own().mixerGroup = group;
    if (IsStarted()) request->playing.MixerGroup(group);
    return *this;
}

AudioHandler& AudioHandler::OnComplete(Callback<> call) {
    if (IsStarted())
        request->playing.OnComplete(std::move(call));
    else
        Own().onComplete.push_back(std::move(call));
    return *this;
}

AudioHandler& AudioHandler::OnStop(Callback<> call) {
    if (IsStarted())
        request->playing.OnStop(std::move(call));
    else
        Own().AddOnStop(std::move(call));
    return *this;
}

float AudioHandler::Volume() const { return Read().volume; }
float AudioHandler::Pitch() const { return Read().pitch; }
bool AudioHandler::Loop() const { return Read().repeats < 0; }
float AudioHandler::CalculateFullLength() const { return Read().Length(); }

// ---- only before the start ----

bool AudioHandler::MayChange(std::string_view what) const {
    if (IsStarted()) Debug::Error(KOZDebug::Audio, Text("Can't be changed ", what, " after start"));
    return !IsStarted();
}

AudioHandler& AudioHandler::Group(StreamGroup group) {
    if (MayChange("Group")) Own().group = group;
    return *this;
}

AudioHandler& AudioHandler::IgnorePause(bool ignore) {
    if (MayChange("Ignore Pause")) Own().ignoresPause = ignore;
    return *this;
}

AudioHandler& AudioHandler::Intervals(std::vector<float> seconds) {
    if (MayChange("Intervals")) Own().intervals = std::move(seconds);
    return *this;
}

AudioHandler& AudioHandler::AddIntervals(const std::vector<float>& seconds) {
    if (seconds.empty() || !MayChange("Intervals")) return *this;
    std::vector<float>& intervals = Own().intervals;
    if (intervals.empty()) intervals.resize(seconds.size());
    for (size_t i = 0; i < std::min(intervals.size(), seconds.size()); ++i) intervals[i] += seconds[i];
    return *this;
}

AudioHandler& AudioHandler::AllowDuplicate(bool allow) {
    if (MayChange("AllowDuplicate")) Own().allowsDuplicate = allow;
    return *this;
}

AudioHandler& AudioHandler::StartTime(float seconds) {
    if (MayChange("StartTime")) Own().startTime = seconds;
    return *this;
}

AudioHandler& AudioHandler::DisableManagedStopCall() {
    Own().endsByItself = false;
    return *this;
}

// ---- the start ----

PlayingSound AudioHandler::Start(Ref<Engine::SoundSource> source) {
    return Own().playing = Own().Start(source);
}

PlayingSound AudioHandler::Request::Start(Ref<Engine::SoundSource> source) {
    if (clips.empty()) {
        for (const Callback<>& call : std::exchange(onComplete, {})) NextFrameCall::Add(call);
        for (const Callback<>& call : onStop) NextFrameCall::Add(call);
        return {};
    }
    if (!AudioControllerBase::IsValidPlay()) {
        for (const Callback<>& call : onStop) DelayedCallHandler::Invoke(call, refusalLasts);
        return {};
    }
    const Ref<AudioStreamContainer> streams = AudioControllerBase::GetGroup(int(group));
    if (!streams) return {};
    if (!allowsDuplicate && clips[0])
        if (PlayingSound same = streams->GetPlaying(clips[0]->Name())) {
            Join(same);
            return same;
        }
    PlayingSound started = streams->Play(*this, source);
    onComplete.clear();
    return started;
}

void AudioHandler::Request::Join(PlayingSound& other) {
    for (const Callback<>& call : std::exchange(onComplete, {})) other.OnComplete(call);
    for (const Callback<>& call : onStop) other.OnStop(call);
    other.Volume(volume).Pitch(pitch).MixerGroup(mixerGroup);
    other.IsSequence() ? other.Loops(repeats) : other.Loop(repeats < 0);
}

PlayingSound AudioHandler::Playing() { return IsStarted() ? request->playing : Start(); }

PlayingSound AudioHandler::StartPhrase(Callback<bool> animate) {
    if (!IsStarted()) LikeVoice();
    const Ref<AudioStreamContainer> voices = AudioControllerBase::GetGroup(int(StreamGroup::VOICE));
    if (!voices || voices->IsMuted()) return {};
    animate(true);
    PlayingSound phrase = Playing();
    phrase.OnStop({voices.Get(), [animate] { animate(false); }});
    return phrase;
}

float AudioHandler::PlayAndGetTime() { return IsStarted() ? request->playing.TimeLeft() : Start().Length(); }

} // namespace KOZ::Audio
