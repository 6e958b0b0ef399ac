#pragma once

#include <functional>

/// Does something with a thing if there is one. Takes whatever can be none: a Ref, a pointer, a callback.
namespace Monad::Maybe {

/// Gives the thing back, none or not.
template <class T, class Action> T Do(T thing, Action&& action) {
    if (thing) std::invoke(action, thing);
    return thing;
}
/// The thing, or none when it doesn't fit.
template <class T, class Predicate> T If(T thing, Predicate&& predicate) {
    return thing && std::invoke(predicate, thing) ? thing : T();
}
template <class T> bool ReturnSuccess(const T& thing) { return bool(thing); }
template <class T, class Func, class Result> Result With(const T& thing, Func&& func, Result otherwise) {
    return thing ? Result(std::invoke(func, thing)) : otherwise;
}

} // namespace Monad::Maybe
