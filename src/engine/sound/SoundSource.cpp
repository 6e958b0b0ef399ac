#include "engine/sound/SoundSource.h"

#include "engine/sound/SoundListener.h"
#include "engine/sound/SoundMixer.h"
#include "engine/sound/SoundOutput.h"
#include "engine/sound/Sounding.h"
#include "engine/sound/Voice.h"

namespace Engine {

COMPONENT(SoundSource, Component, Play, Pause, Resume, Stop)
COMPONENT(SoundListener, Component)

float SoundListener::volume = 1;
bool SoundListener::paused = false;
int SoundListener::all = 0, SoundListener::on = 0;

SoundSource::SoundSource() = default;
SoundSource::~SoundSource() = default;

void SoundSource::OnCreated() {
    if (!group.empty()) SoundMixer::Of(group); // now its volume can be set by name
}

void SoundSource::OnShown() {
    if (playsWhenShown) Play();
}

void SoundSource::Play() {
    if (state == State::Paused) return Resume();
    if (!clip || !IsShown()) return;
    if (state == State::Playing) Stop();
    playing = clip;
    position = std::min(position, double(playing->Length()));
    state = State::Playing;
    hasBegun = false;
    Sounding::Add(*this);
    Log::Message(Text("sound ", group.empty() ? "none" : group, " ", playing->Name()));
}

void SoundSource::Pause() {
    if (state == State::Playing) state = State::Paused;
}

void SoundSource::Resume() {
    if (state == State::Paused) state = State::Playing;
}

void SoundSource::Stop() {
    state = State::Stopped;
    position = 0;
    voice = nullptr;
    playing = nullptr;
}

void SoundSource::SetPosition(float seconds) {
    position = std::max(seconds, 0.f);
    if (playing) position = std::min(position, double(playing->Length()));
    voice = nullptr; // the next one begins there
}

float SoundSource::TimeLeft() const {
    if (!playing) return 0;
    return float((playing->Length() - position) / std::max(std::abs(double(pitch)), 1e-3));
}

Wait SoundSource::Ended() const {
    return Until([source = Ref(this)] { return !source || source->state == State::Stopped; });
}

// ---- all that play ----

namespace {

constexpr double tolerance = 1e-6; // s

std::vector<Ref<SoundSource>> sounding;

} // namespace

void Sounding::Add(SoundSource& source) {
    if (std::find(sounding.begin(), sounding.end(), &source) == sounding.end()) sounding.push_back(&source);
}

void Sounding::Clear() {
    sounding.clear();
    SoundMixer::Reset();
    SoundListener::volume = 1;
    SoundListener::paused = false;
}

bool Sounding::IsHeld(const SoundSource& source) {
    return source.state == SoundSource::State::Paused || (SoundListener::paused && !source.ignoresPause) ||
           source.pitch == 0;
}

void Sounding::MoveOn() {
    SoundOutput::Advance(Time::RealDelta());
    std::erase_if(sounding, [](const Ref<SoundSource>& source) {
        return !source || source->state == SoundSource::State::Stopped;
    });
    const bool isHeard = SoundOutput::IsHeard();
    for (Ref<SoundSource>& held : sounding) {
        SoundSource& source = *held;
        if (source.voice && (!isHeard || source.voice->IsLost())) source.voice = nullptr;
        if (!source.hasBegun || IsHeld(source)) continue;
        double length = source.playing->Length();
        bool ended;
        if (source.voice) {
            source.position = source.voice->Position(); // what is heard is the truth
            ended = source.voice->HasEnded();
        } else {
            source.position += double(Time::RealDelta()) * std::abs(source.pitch);
            ended = source.position >= length - tolerance;
            if (ended && source.loop) {
                source.position = std::fmod(source.position, length);
                ended = false;
            }
        }
        if (ended) source.Stop();
    }
}

void Sounding::Play() {
    for (const Ref<SoundSource>& source : sounding)
        if (source) source->hasBegun = true;
    if (!SoundOutput::IsHeard()) return;
    static std::vector<Voice*> starting, pausing;
    starting.clear(), pausing.clear();
    for (Ref<SoundSource>& held : sounding) {
        if (!held || held->state == SoundSource::State::Stopped) continue;
        SoundSource& source = *held;
        bool isHeld = IsHeld(source);
        if (source.voice && !source.voice->SetLoop(source.loop)) source.voice = nullptr;
        if (!source.voice && !isHeld)
            Guarded(&source, "starting a sound",
                    [&] { source.voice = Voice::Make(*source.playing, source.position, source.loop); });
        if (!source.voice) continue;
        bool isHeard = !source.mute && SoundListener::IsOn();
        source.voice->SetGain(isHeard ? std::max(source.volume, 0.f) * SoundMixer::GainOf(source.group) *
                                            SoundListener::volume
                                      : 0);
        source.voice->SetPitch(std::abs(source.pitch));
        source.voice->Refill();
        if (source.voice->IsRunning() == isHeld) (isHeld ? pausing : starting).push_back(source.voice.get());
    }
    Voice::StartAll(starting);
    Voice::PauseAll(pausing);
}

} // namespace Engine
