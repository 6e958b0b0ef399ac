#pragma once

#include "engine/objects/Ref.h"

#include <array>
#include <cstring>
#include <functional>

namespace Engine {

/// Runs `call`; what it throws is logged with the name of `owner` and goes no further.
void ReportCurrentException(const Tracked* owner, const char* during);
template <class F> void Guarded(const Tracked* owner, const char* during, F&& call) {
    try {
        call();
    } catch (...) { ReportCurrentException(owner, during); }
}

/// Something to call later, with the one it belongs to: once that owner is gone, the call is skipped.
/// Made of an object and its operation, which compare and so can be removed again, or of an owner and a
/// lambda.
template <class... Args> class Callback {
public:
    Callback() = default;
    Callback(std::nullptr_t) {}

    template <class T, class Base, class Result>
        requires std::derived_from<T, Base>
    Callback(T* target, Result (Base::*operation)(Args...)) : Callback(target, operation, 0) {}
    template <class T, class Base, class Result>
        requires std::derived_from<T, Base>
    Callback(T* target, Result (Base::*operation)(Args...) const) : Callback(target, operation, 0) {}
    /// An operation that does not care for the arguments.
    template <class T, class Base, class Result>
        requires(std::derived_from<T, Base> && sizeof...(Args) > 0)
    Callback(T* target, Result (Base::*operation)())
        : target(AddressOf(target)), owner(OwnerOf(target)), owned(true) {
        std::memcpy(key.data(), &operation, sizeof operation);
        call = [target, operation](Args...) { (target->*operation)(); };
    }
    /// The owner may be any tracked thing; the lambda may capture what it likes, Refs rather than pointers.
    template <class T, class F>
        requires std::invocable<F&, Args...>
    Callback(T* owner, F function) : owner(OwnerOf(owner)), owned(true), call(std::move(function)) {}
    /// A plain function, which never goes away.
    Callback(void (*function)(Args...)) : call(function) {
        std::memcpy(key.data(), &function, sizeof function);
    }

    explicit operator bool() const { return call && IsWanted(); }
    /// Made of nothing, as by `{}`.
    bool IsNone() const { return !call; }
    /// False once the owner has gone.
    bool IsWanted() const { return !owned || owner; }
    /// Calls it, unless the owner has gone. What it throws is logged.
    void operator()(Args... args) const {
        try {
            CallOpenly(std::forward<Args>(args)...);
        } catch (...) { ReportCurrentException(owner.Get(), "a callback"); }
    }
    /// The same for callers that see to failures themselves: what it throws reaches them.
    void CallOpenly(Args... args) const {
        if (call && IsWanted()) call(std::forward<Args>(args)...);
    }
    /// Same object and operation, or same function. Lambdas are never equal.
    bool operator==(const Callback& other) const {
        return target == other.target && key == other.key && key != Key{};
    }

private:
    using Key = std::array<std::byte, 16>;

    template <class T, class Operation>
    Callback(T* target, Operation operation, int)
        : target(AddressOf(target)), owner(OwnerOf(target)), owned(true) {
        std::memcpy(key.data(), &operation, sizeof operation);
        call = [target, operation](Args... args) { (target->*operation)(std::forward<Args>(args)...); };
    }
    template <class T> static const void* AddressOf(T* target) { return dynamic_cast<const void*>(target); }
    template <class T> static Ref<const Tracked> OwnerOf(T* owner) {
        if constexpr (std::derived_from<T, Tracked>)
            return Ref<const Tracked>(owner);
        else
            return Ref<const Tracked>(dynamic_cast<const Tracked*>(owner));
    }

    const void* target = nullptr;
    Key key{};
    Ref<const Tracked> owner;
    bool owned = false;
    std::function<void(Args...)> call;
};

} // namespace Engine
