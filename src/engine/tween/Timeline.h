#pragma once

#include "engine/tween/Tween.h"

namespace Engine {

/// Several tweens in one, each at its time. Say first what it consists of, then how it runs:
///
///     opening = Timeline(this)
///         .Add(Tween::Scale(lid, 1.2f, 0.2f))
///         .With(Tween::Turn(lid, {0, 0, 30}, 0.2f))    // together with the one before
///         .Gap(0.5f)
///         .Call(this, &Chest::ThrowCoins)
///         .BackAndForth();
///
/// Timelines may stand in timelines. An endless part takes one round of time, and goes on until the timeline
/// ends. Calls come on the way forward only.
class Timeline : public Tween {
public:
    /// `target`: what `KillAll` finds it by; it ends with it.
    explicit Timeline(Ref<const Tracked> target = nullptr);

    /// After all that was added so far.
    const Timeline& Add(const Tween& next) const;
    /// At the same time as the one that was added last.
    const Timeline& With(const Tween& other) const;
    /// At a time counted from the start.
    const Timeline& At(float seconds, const Tween& tween) const;
    const Timeline& Gap(float seconds) const;
    const Timeline& Call(Callback<> call) const;
    const Timeline& CallAt(float seconds, Callback<> call) const;
    template <class O, class F> const Timeline& Call(O* owner, F call) const {
        return Call(Callback<>(owner, std::move(call)));
    }
    template <class O, class F> const Timeline& CallAt(float seconds, O* owner, F call) const {
        return CallAt(seconds, Callback<>(owner, std::move(call)));
    }

private:
    class TimelineMotion& Parts() const;
};

} // namespace Engine
