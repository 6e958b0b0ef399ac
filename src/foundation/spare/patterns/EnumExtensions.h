#pragma once

#include "foundation/patterns/EnumerableExtensions.h"

namespace Game::Scripts::Extensions {

class EnumExtensions {
public:
    /// All that have a name, in rising order. Of a set that says `isFlags`: the single bits, and 0.
    template <class E> static std::vector<E> GetValues() {
        std::vector<E> values;
        if (Engine::isFlags<E> && HasZero<E>()) values.push_back(E(0));
        for (const auto& [name, number] : Engine::EnumNamesOf<E>().names) values.push_back(E(number));
        return values;
    }
    /// Those whose bits are all set in `input`; so always the value 0, if it has a name.
    template <class E> static std::vector<E> GetFlags(E input) {
        std::vector<E> flags = GetValues<E>();
        std::erase_if(flags, [input](E flag) { return (std::int64_t(flag) & ~std::int64_t(input)) != 0; });
        return flags;
    }

private:
    template <class E> static bool HasZero() {
        using namespace Engine::Detail;
        return !Engine::ReadEnumNames(EnumTypeName<E>(), ValueList<E, E(0)>(), true).names.empty();
    }
};

} // namespace Game::Scripts::Extensions

namespace Game::Scripts::Utils {

/// One of the values that pass the condition, all equally likely; 0 when none does.
template <class E> E GetRandomEnumValue(const std::function<bool(E)>& condition = {}) {
    std::vector<E> values = Extensions::EnumExtensions::GetValues<E>();
    if (condition) std::erase_if(values, std::not_fn(condition));
    return EnumerableExtensions::GetRandomElement(values);
}

} // namespace Game::Scripts::Utils
