#pragma once

#include "engine/Engine.h"

namespace Engine {
class Group;
}

namespace KOZ {

/// Small things that everybody needs.
class Utils {
public:
    // ---- chance ----

    /// A shuffled copy of a list; the list itself stays as it is.
    template <class List> static List Shuffle(List list) {
        ShuffleThis(list);
        return list;
    }
    template <class List> static void ShuffleThis(List& list) {
        if (std::size(list) < 2) return;
        for (int last = int(std::size(list)); last >= 1; --last)
            std::swap(list[size_t(last - 1)], list[size_t(Random::Int(0, last))]);
    }
    /// The list must not be empty.
    template <class List> static auto& GetRandomElement(List& list) {
        return list[size_t(Random::Int(0, int(std::size(list))))];
    }

    // ---- texts ----

    static bool EqualIgnoringCase(std::string_view a, std::string_view b);
    /// The value of that name, whatever the case of its letters.
    template <class E> static E ToEnum(std::string_view name, E otherwise = E(0)) {
        for (const auto& [text, number] : Engine::EnumNamesOf<E>().names)
            if (EqualIgnoringCase(text, name)) return E(number);
        return otherwise;
    }
    /// For messages: how many there are, and each with its number on a line of its own.
    static std::string ConvertToString(const std::vector<std::string>& list);
    /// Without the characters that are written as numbers, such as "&#39;".
    static std::string UnencodeHtml(std::string text);

    // ---- dates ----

    /// Remembers when this was.
    static void SetCurrentTimeToPref(const std::string& key);
    /// Whether that is longer ago; `otherwise` when nothing was remembered.
    static bool HasTimePassed(const std::string& key, int days, bool otherwise = true);

    // ---- the screen ----

    /// Fades a part of the UI in real time. `toggleObject`: its object is active only while something can be
    /// seen.
    static Steps FadeAction(Ref<Engine::Group> group, float opacity, float seconds, Callback<> then = {},
                            bool toggleObject = true);
};

} // namespace KOZ
