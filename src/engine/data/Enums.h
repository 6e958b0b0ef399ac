#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

namespace Engine {

class Value;
class Reading;

/// The names of an enumeration's values, read out of the compiler's own texts so that nobody writes them
/// twice.
struct EnumNames {
    std::string type;
    std::vector<std::pair<std::string, std::int64_t>> names; ///< in rising order
    bool flags = false;

    const std::string* Find(std::int64_t value) const;
};

/// Specialise as true for enumerations whose values are single bits that are added up. Content then lists
/// them.
template <class E> inline constexpr bool isFlags = false;

/// The values that are looked for: -2 up to this, or the 32 bits of a flag set.
template <class E> inline constexpr int highestEnumValue = 400;

EnumNames ReadEnumNames(std::string_view type, std::string_view compilerText, bool flags);

namespace Detail {

template <class E, E... values> constexpr std::string_view ValueList() { return __PRETTY_FUNCTION__; }

template <class E, int... i> EnumNames NamesOf(std::string_view type, std::integer_sequence<int, i...>) {
    if constexpr (isFlags<E>)
        return ReadEnumNames(type, ValueList<E, E(std::int64_t(1) << i)...>(), true);
    else
        return ReadEnumNames(type, ValueList<E, E(i - 2)...>(), false);
}

template <class E> constexpr std::string_view EnumTypeName() { return __PRETTY_FUNCTION__; }

} // namespace Detail

template <class E> const EnumNames& EnumNamesOf() {
    constexpr int count = isFlags<E> ? int(sizeof(E) * 8 - std::is_signed_v<std::underlying_type_t<E>>)
                                     : highestEnumValue<E> + 3;
    static const EnumNames names =
        Detail::NamesOf<E>(Detail::EnumTypeName<E>(), std::make_integer_sequence<int, count>());
    return names;
}

/// "SPORT_CLUB" for LocationType::SPORT_CLUB; the number as text when the value has no name.
template <class E> std::string EnumName(E value) {
    const std::string* name = EnumNamesOf<E>().Find(std::int64_t(value));
    return name ? *name : std::to_string(std::int64_t(value));
}

/// False, and `value` unchanged, when no value has that name.
template <class E> bool EnumFromName(std::string_view name, E& value) {
    for (const auto& [text, number] : EnumNamesOf<E>().names)
        if (text == name) return value = E(number), true;
    return false;
}

bool ReadEnum(std::int64_t& value, const EnumNames& names, const Value& from, Reading& reading);

} // namespace Engine
