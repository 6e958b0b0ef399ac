/*
 * Moves tweens along their own time and raises their calls. `Motions::Run` hands the time passed
 * on one clock to `GoTo`, which sees to delay, rounds and easing and leaves the change itself to
 * the virtual `Begin`, `BeginRound` and `Show`. A motion goes from Waiting to Running to Complete
 * or Dead, and `Rewind` leads back to Waiting. Calls may end or restart a motion halfway, so
 * `GoTo` looks at the state again after raising them.
 */
#include "engine/tween/Motion.h"

#include "engine/steps/Time.h"

namespace Engine {

namespace {

constexpr double tolerance = 1e-7; // s; the same as for waits, so that both end in the same frame

// A slot is null once `Release` has emptied it, until a `Run` sweeps it out.
std::vector<std::shared_ptr<Motion>> running;
int walking = 0;

} // namespace

void Motion::Add(Moment moment, Callback<> call) {
    if (state == State::Waiting || state == State::Running) calls.push_back({moment, std::move(call)});
}

void Motion::Raise(Moment moment) {
    for (const Call& call : calls)
        if (call.moment == moment) call.call();
}

void Motion::Measure() {
    // Swaps speed for duration, once: 10 units at 5 a second become 2 s. It has to come before
    // `Begin`, which turns a relative end into an absolute one and so would spoil the distance.
    if (!std::exchange(bySpeed, false)) return;
    seconds = seconds > 0 ? Distance() / seconds : 0;
}

double Motion::TotalLength() {
    if (Lives()) Measure();
    return delay + std::max(rounds, 1) * Length();
}

/// Back to before its start, with the start values shown.
void Motion::Rewind() {
    if (state == State::Dead) return;
    time = 0;
    round = 0;
    if (state == State::Waiting) return;
    state = State::Running;
    if (Lives()) Show(0, 0);
    state = State::Waiting;
}

void Motion::ShowPart(double part) {
    if (loops == Loops::BackAndForth && round % 2) part = 1 - part;
    Show(ease ? ease(float(part)) : part, round);
}

void Motion::GoTo(double to) {
    if (state == State::Dead || !Lives()) return;
    bool forward = to >= time;
    double in = to - delay;
    // Still in the delay: going forward, just the time is noted. Going back to the start or beyond
    // shows the start values again.
    if (in < -tolerance || (in <= 0 && !forward)) {
        if (!forward) Rewind();
        time = to;
        return;
    }
    time = to;
    if (state == State::Waiting) {
        state = State::Running;
        // `begun` outlasts `Rewind`, so a restart uses the start values taken the first time.
        if (!std::exchange(begun, true)) {
            Measure();
            Begin();
        }
        BeginRound();
        if (forward) Raise(Moment::Started);
        if (state != State::Running) return;
    }
    double length = Length();
    bool over = rounds >= 0 && in >= rounds * length - tolerance;
    if (over && state == State::Complete) return;
    state = State::Running;
    // With a delay of 1, 2 s a round and 3 rounds, time 4.5 is 3.5 in: round 1, shown at 0.75.
    // From 6 in it is over and stays in round 2. Without a length, an endless motion does one
    // round at each call.
    int next = over ? std::max(rounds, 1) - 1 : length > 0 ? int((in + tolerance) / length) : round + 1;
    // A long frame may skip rounds; each still shows its end and raises its calls.
    while (round < next) {
        ShowPart(1);
        if (forward) Raise(Moment::Looped);
        if (state != State::Running) return;
        ++round;
        if (loops != Loops::BackAndForth) BeginRound();
    }
    round = next;
    ShowPart(over || length <= 0 ? 1 : std::max(in / length - round, 0.0));
    Raise(Moment::Updated);
    if (!over || state != State::Running) return;
    state = State::Complete;
    if (!forward) return;
    Raise(Moment::Looped);
    if (state == State::Complete) Raise(Moment::Completed);
}

void Motion::Complete() {
    if (!IsActive()) return;
    if (rounds < 0) return Kill();
    // Not less than `time`, since `GoTo` would take that for going back and raise no Completed.
    GoTo(std::max(TotalLength(), time));
    if (state == State::Complete) RaiseEnded();
}

void Motion::Kill() {
    if (!IsActive()) return;
    // Set before the calls, so that one that kills it again finds it inactive and returns.
    state = State::Dead;
    RaiseEnded();
}

void Motion::KillOf(const Tracked* target) {
    if (Has(target)) Kill();
}

void Motion::Restart() {
    if (state == State::Dead || forgotten) return;
    Rewind();
    // The time since its last run must not count for the new start.
    lastReading = Motions::Reading(clock);
}

void Motion::Pause(bool on) {
    if (!IsActive() || paused == on) return;
    paused = on;
    if (on) Raise(Moment::Paused);
}

// ---- all that run ----

double Motions::Reading(Motion::Clock clock) {
    switch (clock) {
    case Motion::Clock::Game:
        return Time::Now();
    case Motion::Clock::Real:
        return Time::Real();
    case Motion::Clock::Physics:
        return Time::Physics();
    }
    return 0;
}

const std::vector<std::shared_ptr<Motion>>& Motions::All() { return running; }

void Motions::Start(std::shared_ptr<Motion> motion) {
    motion->lastReading = Reading(motion->clock);
    running.push_back(std::move(motion));
}

void Motions::Release(const Motion& motion) {
    // Empties the slot instead of erasing it, because a `Run` further up may be walking the list
    // by index.
    for (size_t i = running.size(); i-- > 0;)
        if (running[i].get() == &motion) return running[i].reset();
}

void Motions::Run(Motion::Clock clock) {
    double now = Reading(clock);
    ++walking;
    // Those started by a call during the walk lie beyond `count` and wait for the next run.
    for (size_t i = 0, count = running.size(); i < count; ++i) {
        Motion* motion = running[i].get();
        if (!motion || motion->clock != clock) continue;
        // The reading moves on for paused ones too, so they do not leap when they go on.
        double passed = now - std::exchange(motion->lastReading, now);
        if (motion->paused || !motion->IsActive()) continue;
        bool fails = true;
        Guarded(motion->target.Get(), "a tween", [&] {
            motion->GoTo(motion->time + passed);
            if (motion->state == Motion::State::Complete) motion->RaiseEnded();
            fails = false;
        });
        if (fails) motion->state = Motion::State::Dead; // it would throw again in every frame
    }
    // Only the outermost run may shift the slots. One whose target is gone leaves here without its
    // Ended calls.
    if (--walking) return;
    std::erase_if(running, [](const std::shared_ptr<Motion>& motion) {
        if (motion && motion->IsActive()) return false;
        if (motion) motion->Forget();
        return true;
    });
}

void Motions::Clear() {
    for (auto& motion : running)
        if (motion) motion->state = Motion::State::Dead, motion->Forget();
    running.clear();
}

} // namespace Engine
