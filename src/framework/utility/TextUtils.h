#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// The part of `Utils` that reads and writes texts.
class TextUtils {
public:
    static bool EqualIgnoringCase(std::string_view a, std::string_view b);
    /// The value of that name, whatever the case of its letters.
    template <class E> static E ToEnum(std::string_view name, E otherwise = E(0)) {
        for (const auto& [text, number] : Engine::EnumNamesOf<E>().names)
            if (EqualIgnoringCase(text, name)) return E(number);
        return otherwise;
    }
    /// Puts the value's name into a set of texts.
    template <class Set, class E> static void Add(Set& names, E value) {
        names.insert(Engine::EnumName(value));
    }

    /// For messages: each with its number, or in a map with its key, on a line of its own.
    template <class Collection> static std::string EnumerableToString(const Collection& all) {
        std::string text;
        for ([[maybe_unused]] int index = 0; const auto& one : all) {
            if constexpr (requires { typename Collection::mapped_type; })
                text += Text(one.first, ":\t", one.second, '\n');
            else
                text += Text(index++, ":\t", one, '\n');
        }
        return text;
    }
    /// The same below a line that tells how many there are.
    template <class Collection = std::vector<std::string>>
    static std::string ConvertToString(const Collection& all) {
        return Text("Length = ", std::size(all), '\n', EnumerableToString(all));
    }

    /// Without the characters that are written as numbers, such as "&#39;".
    static std::string UnencodeHtml(std::string text);
    /// 32 lower-case hexadecimal digits. For names and checks, not for secrets.
    static std::string Md5Sum(std::string_view text);
};

} // namespace KOZ
