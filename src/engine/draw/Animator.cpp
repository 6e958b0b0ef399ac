#include "engine/draw/Animator.h"

namespace Engine {

COMPONENT(Animator, Component, Trigger, Play, SetBool)
COMPONENT(AuthoredSequence, Component, Play, Stop, Evaluate)

// ---- Animator ----

void Animator::OnShown() {
    if (std::exchange(isPaused, false) || starts.empty()) return;
    Play(starts);
    for (const std::string& name : switchedOn) Trigger(name);
}

void Animator::Trigger(const std::string& name) {
    if (!clips || !clips->Find(name)) return Log::Warning(Text(Describe(), ": no trigger \"", name, "\""));
    ResetTrigger(name);
    triggers.push_back(name);
}

void Animator::ResetTrigger(const std::string& name) { std::erase(triggers, name); }

void Animator::SetBool(const std::string& name, bool on) {
    if (on == GetBool(name)) return;
    if (on)
        switchedOn.push_back(name);
    else
        std::erase(switchedOn, name);
    Trigger(on ? name : "Not" + name);
}

void Animator::Play(const std::string& name) { CrossFade(name, 0); }

void Animator::CrossFade(const std::string& name, float seconds) {
    const Clips::Clip* clip = clips ? clips->Find(name) : nullptr;
    if (!clip) return Log::Warning(Text(Describe(), ": no clip \"", name, "\""));
    Begin(*clip, clip->loop ? seconds : std::min(seconds, clip->length));
}

void Animator::Begin(const Clips::Clip& clip, float fade) {
    const std::string former = std::exchange(current, clip.name);
    const bool wasPlaying = playing;
    from = clips;
    playing = &clip;
    time = faded = 0;
    fadeTime = fade;
    player.Start(clip, *object);
    player.Show(0, -1, fade > 0 ? 0 : 1);
    if (wasPlaying) onClipEnded.Raise(former);
}

float Animator::ClipLength(std::string_view name) const {
    if (const Clips::Clip* clip = clips ? clips->Find(name) : nullptr) return clip->length;
    Log::Error(Text("Animator [", clips ? clips->Name() : "", "] have no clip with name: ", name));
    return 0;
}

void Animator::OnFrame() {
    if (!triggers.empty()) {
        const std::string next = triggers.front();
        triggers.erase(triggers.begin());
        return Play(next);
    }
    const Clips::Clip* clip = playing;
    if (!clip) return;
    float before = time;
    const float passed = (onRealTime ? Time::RealDelta() : Time::Delta()) * speed;
    time += passed;
    faded += passed;
    const float share = fadeTime > 0 ? faded / fadeTime : 1;
    while (clip->loop && clip->length > 0 && time >= clip->length) {
        player.Show(clip->length, before, share);
        if (playing != clip) return;
        player.Rewind();
        time = std::fmod(time, clip->length);
        before = -1;
    }
    player.Show(std::min(time, clip->length), before, share);
    if (playing != clip || clip->loop || time < clip->length) return;
    if (const Clips::Clip* next = clip->then.empty() ? nullptr : from->Find(clip->then)) return Begin(*next);
    playing = nullptr;
    onClipEnded.Raise(current);
}

// ---- AuthoredSequence ----

bool AuthoredSequence::Prepare() {
    if (!sequence || sequence->all.empty()) return false;
    if (prepared != sequence) player.Start(sequence->all[0], *object);
    prepared = sequence;
    return true;
}

float AuthoredSequence::Length() const {
    return sequence && !sequence->all.empty() ? sequence->all[0].length : 0;
}

void AuthoredSequence::Play() {
    if (!Prepare()) return Log::Warning(Text(Describe(), " has no sequence to play"));
    plays = true;
    if (time >= Length()) time = 0;
    player.Show(time, time > 0 ? time : -1);
}

void AuthoredSequence::Stop() {
    if (!std::exchange(plays, false)) return;
    time = 0;
    player.Rewind();
    onStopped.Raise(*this);
}

void AuthoredSequence::Evaluate() {
    if (Prepare()) player.Show(time, time);
}

void AuthoredSequence::OnShown() {
    if (playsAtOnce) Play();
}

void AuthoredSequence::OnHidden() { Stop(); }

void AuthoredSequence::OnFrame() {
    if (!plays) return;
    const float before = time, length = Length();
    time += Time::Delta();
    player.Show(std::min(time, length), before);
    if (!plays || time < length) return;
    if (!loops || length <= 0) return Stop();
    player.Rewind();
    time = std::fmod(time, length);
    player.Show(time, -1);
}

} // namespace Engine
