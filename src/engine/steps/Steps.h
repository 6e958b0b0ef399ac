#pragma once

#include "engine/objects/Ref.h"

#include <coroutine>
#include <functional>
#include <memory>
#include <utility>

namespace Engine {

class Machine;
class Sequence;

/// What a step machine waits for. `co_await` only notes it down; whoever drives the machine acts on it.
class Wait {
public:
    enum class For {
        PhysicsStep,
        FrameEnd,
        NextFrame,
        GameTime,
        RealTime,
        PhysicsTime,
        Condition,
        Sequence,
        Machine
    };

    For what = For::NextFrame;
    float seconds = 0;
    std::function<bool()> condition;
    std::shared_ptr<Engine::Sequence> sequence;
    Ref<Engine::Machine> machine;
};

/// Until the first frame in which `seconds` of game time have passed. None or fewer: until the next frame.
inline Wait Seconds(float seconds) { return {Wait::For::GameTime, seconds}; }
/// The same in real time, which also runs while the game is paused.
inline Wait RealSeconds(float seconds) { return {Wait::For::RealTime, seconds}; }
inline Wait PhysicsSeconds(float seconds) { return {Wait::For::PhysicsTime, seconds}; }
inline Wait NextFrame() { return {Wait::For::NextFrame}; }
/// Until this frame has been drawn.
inline Wait FrameEnd() { return {Wait::For::FrameEnd}; }
/// Until the next physics step is over.
inline Wait PhysicsStep() { return {Wait::For::PhysicsStep}; }
/// Asks once a frame, from the next one on.
inline Wait Until(std::function<bool()> condition) { return {Wait::For::Condition, 0, std::move(condition)}; }

/// Something that goes on in steps. Write a `Steps` operation rather than a class of this, unless the steps
/// must be seen, driven or started over by others.
class Sequence : public Tracked {
public:
    /// Goes on to its next wait; false when it has ended.
    virtual bool Advance() = 0;
    /// What it waits for since the last `Advance`.
    virtual Wait Current() const { return NextFrame(); }
    /// Starts over, for sequences that can.
    virtual void Reset() {}
};

/// A sequence written as an operation with waits between its steps. It can be made now and started later.
///
///     Steps Slide::Ride(Ref<Doll> doll) {
///         doll->Play("sit_on_floor");
///         co_await Seconds(2);
///         doll->Leave(*this);
///     }
///
/// Its arguments are taken by value, since references dangle after the first wait. It ends when the object
/// whose operation it is goes away.
class [[nodiscard]] Steps {
public:
    class promise_type;

    Steps() = default;
    template <std::derived_from<Sequence> T>
    Steps(std::shared_ptr<T> sequence) : sequence(std::move(sequence)) {}

    explicit operator bool() const { return sequence != nullptr; }
    const std::shared_ptr<Sequence>& Get() const { return sequence; }
    bool Advance() { return sequence && sequence->Advance(); }

private:
    std::shared_ptr<Sequence> sequence;
};

class Steps::promise_type {
public:
    promise_type() = default;
    template <class Self, class... Args> explicit promise_type(Self& self, Args&...) {
        if constexpr (std::derived_from<Self, Tracked>) owner = Ref<const Tracked>(&self), owned = true;
    }

    Steps get_return_object();
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { failure = std::current_exception(); }

    std::suspend_always await_transform(Wait next) { return Await(std::move(next)); }
    std::suspend_always await_transform(Steps inner) {
        return Await({Wait::For::Sequence, 0, {}, inner.Get()});
    }
    std::suspend_always await_transform(Ref<Machine> other) {
        return Await({Wait::For::Machine, 0, {}, {}, std::move(other)});
    }
    std::suspend_always await_transform(std::shared_ptr<Sequence> inner) {
        return await_transform(Steps(std::move(inner)));
    }

private:
    friend class Coroutine;
    std::suspend_always Await(Wait next) {
        wait = std::move(next);
        return {};
    }

    Wait wait;
    std::exception_ptr failure;
    Ref<const Tracked> owner;
    bool owned = false;
};

namespace Detail {

/// References and captures dangle after the first wait. Only the object itself, which is watched, comes by
/// reference.
template <class Arg, bool first>
constexpr bool isSafeArgument = [] {
    using Plain = std::remove_cvref_t<Arg>;
    if constexpr (first && std::is_reference_v<Arg>)
        return std::derived_from<Plain, Tracked> || std::is_empty_v<Plain>;
    else
        return !std::is_reference_v<Arg>;
}();
template <class First, class... Rest>
constexpr bool areSafeArguments = isSafeArgument<First, true> && (isSafeArgument<Rest, false> && ...);

} // namespace Detail

} // namespace Engine

template <class... Args> struct std::coroutine_traits<Engine::Steps, Args...> {
    static_assert(
        [] {
            if constexpr (sizeof...(Args) == 0)
                return true;
            else
                return Engine::Detail::areSafeArguments<Args...>;
        }(),
        "steps take their arguments by value, belong to a tracked object or to none, and are no lambda with "
        "captures");
    using promise_type = Engine::Steps::promise_type;
};
