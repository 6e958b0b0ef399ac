#pragma once

#include "engine/events/Callback.h"
#include "engine/maths/Maths.h"

#include <list>
#include <memory>
#include <vector>

namespace Engine {

/// One change over time at work. Game code holds `Tween`s, which point here.
class Motion {
public:
    enum class Clock { Game, Real, Physics };
    enum class Moment { Started, Updated, Looped, Paused, Completed, Ended };
    enum class Loops { Restart, BackAndForth, Onward };
    enum class State { Waiting, Running, Complete, Dead };

    virtual ~Motion() = default;

    /// Goes to a time of its own, delay included; back as well.
    void GoTo(double to);
    /// To its very end, with all calls on the way.
    void Complete();
    void Kill();
    void Restart();
    void Pause(bool on);

    /// False once it has ended or its target is gone.
    bool IsActive() const { return (state == State::Waiting || state == State::Running) && Lives(); }
    /// Of all its rounds, delay included.
    double TotalLength();

    /// For timelines, whose parts are tweens themselves.
    virtual bool Has(const Tracked* target) const { return hasTarget && this->target == target; }
    virtual void KillOf(const Tracked* target);

    float seconds = 0;
    float delay = 0;
    int rounds = 1; ///< negative: for ever
    Loops loops = Loops::Restart;
    Clock clock = Clock::Game;
    std::function<float(float)> ease; ///< none: linear
    bool relative = false;            ///< its end is counted from its start
    bool bySpeed = false;             ///< `seconds` are units per second until it is measured

    void SetTarget(const Tracked* to) { target = to, hasTarget = true; }
    void LinkTo(const Tracked* to) { link = to, hasLink = true; }
    void Add(Moment moment, Callback<> call);

protected:
    /// Takes its start values; once.
    virtual void Begin() {}
    /// It goes forward from its start values: at its start, and in each round that does not run back.
    virtual void BeginRound() {}
    /// `part` is eased. Each round shows at least its end.
    virtual void Show(double part, int round) {}
    virtual double Length() { return seconds; }
    /// How far it goes, for a change by speed.
    virtual float Distance() { return 0; }
    virtual void RaiseEnded() { Raise(Moment::Ended); }
    /// It has left the list for good: drops the calls, which may hold what points back here.
    virtual void Forget() {
        forgotten = true;
        calls.clear();
    }

private:
    friend class Motions;
    friend class Tween;
    friend class TimelineMotion;

    bool Lives() const { return (!hasTarget || target) && (!hasLink || link); }
    void Raise(Moment moment);
    void Measure();
    void Rewind();
    void ShowPart(double part);

    struct Call {
        Moment moment;
        Callback<> call;
    };

    Ref<const Tracked> target, link;
    std::list<Call> calls; ///< a call may add others
    double time = 0;
    double lastReading = 0; ///< of its clock
    int round = 0;
    State state = State::Waiting;
    bool hasTarget = false, hasLink = false;
    bool begun = false, paused = false, forgotten = false;
};

/// All running tweens.
class Motions {
public:
    static void Start(std::shared_ptr<Motion> motion);
    /// Takes one out, since a timeline drives it from now on.
    static void Release(const Motion& motion);
    static void Run(Motion::Clock clock);
    static void Clear();
    static const std::vector<std::shared_ptr<Motion>>& All();
    static double Reading(Motion::Clock clock);
};

// ---- a value that goes from here to there ----

template <class V> V Between(const V& from, const V& to, double part) {
    if (part == 0) return from;
    if (part == 1) return to;
    if constexpr (std::integral<V>)
        return V(std::lround(double(from) + (double(to) - double(from)) * part));
    else
        return from + (to - from) * float(part);
}

template <class V> float DistanceOf(const V& by) {
    if constexpr (std::is_arithmetic_v<V>)
        return std::abs(float(by));
    else if constexpr (requires { by.Length(); })
        return by.Length();
    else
        return 1;
}

/// Calls a getter or setter: a member of the thing, or a function with or without the thing.
template <class F, class T, class... A> decltype(auto) Access(F& access, T& thing, const A&... value) {
    if constexpr (std::is_invocable_v<F&, T&, const A&...>)
        return std::invoke(access, thing, value...);
    else
        return access(value...);
}

template <class T, class Get, class Set, class V> class ValueMotion final : public Motion {
public:
    ValueMotion(Ref<T> thing, Get get, Set set, V to)
        : thing(std::move(thing)), get(std::move(get)), set(std::move(set)), to(std::move(to)) {}

private:
    void Begin() override {
        from = Access(get, *thing);
        if (relative) to = from + to;
    }
    void Show(double part, int round) override {
        Access(set, *thing, Between(from, to, loops == Loops::Onward ? round + part : part));
    }
    float Distance() override {
        return relative ? DistanceOf(to) : DistanceOf(V(to - V(Access(get, *thing))));
    }

    Ref<T> thing;
    Get get;
    Set set;
    V from{}, to;
};

} // namespace Engine
