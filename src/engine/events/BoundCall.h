#pragma once

#include "engine/data/Fields.h"
#include "engine/objects/Ref.h"

namespace Engine {

/// An operation of a class that scene files may name.
struct Operation {
    std::string_view name;
    std::vector<const std::type_info*> takes;
    void (*call)(Tracked& on, const void* const* arguments) = nullptr;
    /// Reads constants for the arguments out of a text and binds them.
    std::function<void(Tracked&)> (*bind)(const Value& constants, Reading& reading) = nullptr;
};

namespace Detail {

template <class T, class Result, class... Args, size_t... i>
Operation MakeOperation(std::string_view name, Result (T::*)(Args...), std::index_sequence<i...>,
                        auto invoke) {
    using Invoke = decltype(invoke);
    Operation operation;
    operation.name = name;
    operation.takes = {&typeid(std::decay_t<Args>)...};
    operation.call = [](Tracked& on, [[maybe_unused]] const void* const* arguments) {
        Invoke()(dynamic_cast<T&>(on), *static_cast<const std::decay_t<Args>*>(arguments[i])...);
    };
    operation.bind = []([[maybe_unused]] const Value& from,
                        [[maybe_unused]] Reading& reading) -> std::function<void(Tracked&)> {
        if constexpr ((requires { &FieldTraits<std::decay_t<Args>>::Read; } && ...)) {
            std::tuple<std::decay_t<Args>...> constants{};
            if constexpr (sizeof...(Args) == 1)
                FieldTraits<std::decay_t<Args>...>::Read(std::get<0>(constants), from, reading);
            else
                (FieldTraits<std::decay_t<Args>>::Read(std::get<i>(constants),
                                                       i < from.items.size() ? from.items[i] : from, reading),
                 ...);
            return [constants](Tracked& on) {
                std::apply([&](const auto&... values) { Invoke()(dynamic_cast<T&>(on), values...); },
                           constants);
            };
        } else {
            reading.Problem(from, "this operation takes no constant from a text");
            return {};
        }
    };
    return operation;
}
template <class T, class Result, class... Args>
std::index_sequence_for<Args...> ArgumentsOf(Result (T::*)(Args...));
template <class T, class Result, class... Args>
auto Plain(Result (T::*op)(Args...)) -> Result (T::*)(Args...);
template <class T, class Result, class... Args>
auto Plain(Result (T::*op)(Args...) const) -> Result (T::*)(Args...);

} // namespace Detail

template <auto operation> Operation OperationOf(std::string_view name) {
    using Plain = decltype(Detail::Plain(operation));
    return Detail::MakeOperation(name, Plain(), decltype(Detail::ArgumentsOf(Plain()))(),
                                 [](auto& on, const auto&... values) { (on.*operation)(values...); });
}

/// A call that a scene file bound to an event: an operation of some component, with constants or with the
/// event's own arguments.
class BoundCall {
public:
    Ref<Tracked> target;
    const Operation* operation = nullptr;
    std::function<void(Tracked&)> withConstants;

    /// Skipped once the target has gone; what it throws is logged.
    void Run(const std::type_info* const* types, const void* const* values) const;
};

/// Reads `"Bell.Play"`, `{ "call": "Bell.SetVolume", "with": 0.5 }`, or a list of these.
void ReadCalls(std::vector<BoundCall>& calls, const Value& from, Reading& reading);
void CopyCalls(std::vector<BoundCall>& to, const std::vector<BoundCall>& from, Copying& copying);

} // namespace Engine
