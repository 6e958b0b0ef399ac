#include "framework/audio/PlayingSound.h"

#include "framework/audio/AudioControllerBase.h"
#include "framework/audio/AudioStream.h"
#include "framework/debug/KOZDebug.h"
#include "framework/services/NextFrameCall.h"

namespace KOZ::Audio {

PlayingSound::PlayingSound(AudioStream& stream) : stream(&stream), playNumber(stream.PlayNumber()) {}

AudioStream* PlayingSound::Held() const {
    AudioStream* it = stream.Get();
    return it && it->IsPlaying() && it->PlayNumber() == playNumber ? it : nullptr;
}

AudioStream* PlayingSound::Use() const {
    AudioStream* it = Held();
    if (!it && playNumber > 0)
        Debug::Log(KOZDebug::Audio, "Can not access the stream because it is already completed!");
    return it;
}

PlayingSound& PlayingSound::Stop() {
    if (AudioStream* it = Held()) it->Stop();
    return *this;
}

void PlayingSound::Stop(float fadeSeconds) {
    if (AudioStream* it = Held()) it->Stop(fadeSeconds);
}

void PlayingSound::Pause(bool paused) {
    if (AudioStream* it = Use()) it->Pause(paused);
}

bool PlayingSound::IsPaused() const {
    const AudioStream* it = Use();
    return it && it->IsPaused();
}

void PlayingSound::Volume(float volume) {
    if (AudioStream* it = Use()) it->SetVolume(volume < 0 ? 1 : volume);
}

float PlayingSound::Volume() const {
    const AudioStream* it = Use();
    return it ? it->Order().volume : 1;
}

void PlayingSound::FadeVolume(float target, float seconds, Callback<> then) {
    if (AudioStream* it = Use()) it->Fade(target, seconds, std::move(then));
}

void PlayingSound::Pitch(float pitch) {
    if (AudioStream* it = Use()) it->SetPitch(pitch);
}

float PlayingSound::Pitch() const {
    const AudioStream* it = Use();
    return it ? it->Order().pitch : 1;
}

void PlayingSound::Mute(bool mute) {
    if (AudioStream* it = Use()) it->SetMute(mute);
}

bool PlayingSound::Mute() const {
    const AudioStream* it = Use();
    return it && it->IsMuted();
}

void PlayingSound::Loops(int times) {
    if (AudioStream* it = Use()) it->SetRepeats(times);
}

bool PlayingSound::Loop() const {
    const AudioStream* it = Use();
    return it && it->Order().repeats < 0;
}

void PlayingSound::MixerGroup(const std::string& group) {
    if (AudioStream* it = Use()) it->SetMixerGroup(group);
}

void PlayingSound::Time(float position) {
    if (AudioStream* it = Use(); it && it->Source()) it->Source()->SetPosition(position);
}

float PlayingSound::Time() const {
    const AudioStream* it = Use();
    return it && it->Source() ? it->Source()->Position() : 0;
}

void PlayingSound::OnComplete(Callback<> call) {
    if (AudioStream* it = Use())
        it->AddOnComplete(std::move(call));
    else
        NextFrameCall::Add(std::move(call));
}

void PlayingSound::OnStop(Callback<> call) {
    if (AudioStream* it = Use())
        it->AddOnStop(std::move(call));
    else
        NextFrameCall::Add(std::move(call));
}

float PlayingSound::TimeLeft() const {
    const AudioStream* it = Use();
    return it ? it->TimeLeft() : shortestSound;
}

float PlayingSound::Length() const {
    const AudioStream* it = Held();
    if (!it) return shortestSound;
    const SoundOrder& order = it->Order();
    return order.IsSequence() ? order.Length() : order.clips[0]->Length() / std::abs(order.pitch);
}

Ref<Engine::SoundClip> PlayingSound::Clip() const {
    const AudioStream* it = Held();
    return it && it->Source() ? it->Source()->clip : nullptr;
}

std::string PlayingSound::ClipName() const {
    const Ref<Engine::SoundClip> clip = Clip();
    return clip ? clip->Name() : "";
}

PlayingSound::operator Engine::Wait() const {
    return Until([sound = *this] { return !sound && AudioControllerBase::IsValidPlay(); });
}

} // namespace KOZ::Audio
