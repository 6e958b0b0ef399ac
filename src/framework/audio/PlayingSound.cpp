/*
 * A handle is a reference to a stream plus the number of the play it was made for. Streams are
 * reused, so the number tells this sound from a later one on the same stream. Every operation
 * first resolves the handle through Held or Use and falls back to a neutral result when the sound
 * is over. Use also writes to the log, while Stop and the plain queries that go through Held stay
 * quiet.
 */
#include "framework/audio/PlayingSound.h"

#include "framework/audio/AudioControllerBase.h"
#include "framework/audio/AudioStream.h"
#include "framework/debug/KOZDebug.h"
#include "framework/services/NextFrameCall.h"

namespace KOZ::Audio {

const PlayingSound PlayingSound::Empty;

PlayingSound::PlayingSound(AudioStream& stream) : stream(&stream), playNumber(stream.PlayNumber()) {}

// Three things must hold: the stream exists, it plays, and it is still on the same play. A handle
// made for play 3 gives null once the stream has moved on to play 4, so old handles can't touch
// the new sound.
AudioStream* PlayingSound::Held() const {
    AudioStream* it = stream.Get();
    return it && it->IsPlaying() && it->PlayNumber() == playNumber ? it : nullptr;
}

AudioStream* PlayingSound::Use() const {
    AudioStream* it = Held();
    // A handle that never held a sound has number 0 and is not logged, so callers may chain calls
    // on a refused start.
    if (!it && playNumber > 0)
        Debug::Log(KOZDebug::Audio, "Can not access the stream because it is already completed!");
    return it;
}

PlayingSound& PlayingSound::Stop() {
    // Held instead of Use: stopping a sound that is already over is no reason for a log entry.
    if (AudioStream* it = Held()) it->Stop();
    return *this;
}

PlayingSound& PlayingSound::Stop(float fadeSeconds) {
    if (AudioStream* it = Held()) it->Stop(fadeSeconds);
    return *this;
}

PlayingSound& PlayingSound::Pause(bool paused) {
    if (AudioStream* it = Use()) it->Pause(paused);
    return *this;
}

bool PlayingSound::IsSequence() const {
    const AudioStream* it = Held();
    return it && it->IsSequence();
}

bool PlayingSound::IsPaused() const {
    const AudioStream* it = Use();
    return it && it->IsPaused();
}

PlayingSound& PlayingSound::Volume(float volume) {
    // A negative volume selects the normal one: -1 becomes 1, while 0 stays silent.
    if (AudioStream* it = Use()) it->SetVolume(volume < 0 ? 1 : volume);
    return *this;
}

float PlayingSound::Volume() const {
    const AudioStream* it = Use();
    return it ? it->Order().volume : 1;
}

PlayingSound& PlayingSound::FadeVolume(float target, float seconds, Callback<> then) {
    if (AudioStream* it = Use()) it->Fade(target, seconds, std::move(then));
    return *this;
}

PlayingSound& PlayingSound::Pitch(float pitch) {
    if (AudioStream* it = Use()) it->SetPitch(pitch);
    return *this;
}

float PlayingSound::Pitch() const {
    const AudioStream* it = Use();
    return it ? it->Order().pitch : 1;
}

PlayingSound& PlayingSound::Mute(bool mute) {
    if (AudioStream* it = Use()) it->SetMute(mute);
    return *this;
}

bool PlayingSound::Mute() const {
    const AudioStream* it = Use();
    return it && it->IsMuted();
}

PlayingSound& PlayingSound::Loops(int times) {
    if (AudioStream* it = Use()) it->SetRepeats(times);
    return *this;
}

bool PlayingSound::Loop() const {
    const AudioStream* it = Use();
    return it && it->Order().repeats < 0;
}

int PlayingSound::Loops() const {
    const AudioStream* it = Use();
    // Only a sequence counts its rounds. A single clip either loops for ever, given as -1, or does
    // not, given as 0.
    if (it && it->IsSequence()) return it->Order().repeats;
    return it && it->Order().repeats < 0 ? -1 : 0;
}

PlayingSound& PlayingSound::MixerGroup(const std::string& group) {
    if (AudioStream* it = Use()) it->SetMixerGroup(group);
    return *this;
}

std::string PlayingSound::MixerGroup() const {
    const AudioStream* it = Use();
    return it ? it->Order().mixerGroup : "";
}

bool PlayingSound::IgnoreListenerPause() const {
    const AudioStream* it = Use();
    return it && it->Order().ignoresPause;
}

PlayingSound& PlayingSound::Time(float position) {
    // The stream can be playing without a source, so that is checked as well; the position is then
    // left alone, and reads as 0 below.
    if (AudioStream* it = Use(); it && it->Source()) it->Source()->SetPosition(position);
    return *this;
}

float PlayingSound::Time() const {
    const AudioStream* it = Use();
    return it && it->Source() ? it->Source()->Position() : 0;
}

PlayingSound& PlayingSound::OnComplete(Callback<> call) {
    if (AudioStream* it = Use())
        it->AddOnComplete(std::move(call));
    else
        NextFrameCall::Add(std::move(call));
    return *this;
}

PlayingSound& PlayingSound::OnStop(Callback<> call) {
    if (AudioStream* it = Use())
        it->AddOnStop(std::move(call));
    else
        NextFrameCall::Add(std::move(call));
    return *this;
}

float PlayingSound::TimeLeft() const {
    const AudioStream* it = Use();
    // A small length instead of 0, so those who time something by it still get a positive span.
    return it ? it->TimeLeft() : shortestSound;
}

float PlayingSound::Length() const {
    const AudioStream* it = Held();
    if (!it) return shortestSound;
    const SoundOrder& order = it->Order();
    // Pitch changes the speed, so a clip of 3 seconds at pitch 1.5 lasts 2. The absolute value
    // keeps the length positive for a negative pitch. A single sound must have at least one clip
    // in its order.
    return it->IsSequence() ? order.Length() : order.clips[0]->Length() / std::abs(order.pitch);
}

Ref<Engine::SoundClip> PlayingSound::Clip() const {
    const AudioStream* it = Held();
    return it && it->Source() ? it->Source()->clip : nullptr;
}

std::string PlayingSound::ClipName() const {
    const Ref<Engine::SoundClip> clip = Clip();
    return clip ? clip->Name() : "";
}

Ref<Engine::SoundSource> PlayingSound::TryGetSource() const {
    const AudioStream* it = Use();
    // A source that belongs to the scene is not handed out, only one from the pool.
    return it && it->IsPooled() ? it->Source() : nullptr;
}

PlayingSound::operator Engine::Wait() const {
    // The condition holds its own copy of the handle, so the wait does not depend on the original
    // staying alive. For an empty handle the first half is true at once, and only the second can
    // delay the caller.
    return Until([sound = *this] { return !sound && AudioControllerBase::IsValidPlay(); });
}

} // namespace KOZ::Audio
