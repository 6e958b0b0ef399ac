#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// The part of `Utils` that shuffles and draws.
class ChanceUtils {
public:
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
    /// The first that fits, from any place on and round the end; when none does, that place. Throws for an
    /// empty list.
    template <class List, class Fits> static int GetRandomIndex(const List& list, Fits fits) {
        const int count = int(std::size(list));
        if (count == 0) throw std::invalid_argument("Get Random Element from empty list");
        const int start = Random::Int(0, count);
        for (int step = 0; step < count; ++step)
            if (const int index = (start + step) % count; fits(list[size_t(index)])) return index;
        return start;
    }
    template <std::ranges::range List, class Fits> static auto& GetRandomElement(List& list, Fits fits) {
        return list[size_t(GetRandomIndex(list, fits))];
    }
    /// The first thing that `select` finds on a child, from any child on; none when it finds nothing.
    ///
    ///     Utils::GetRandomElement(*shelf, [](Object& child) { return child.Get<Toy>(); });
    template <class Select> static auto GetRandomElement(const Object& container, Select select) {
        std::invoke_result_t<Select, Object&> found{};
        if (!container.Children().empty())
            GetRandomIndex(container.Children(), [&](Object* child) { return bool(found = select(*child)); });
        return found;
    }

    template <class E> static E GetRandomEnum() {
        return E(GetRandomElement(Engine::EnumNamesOf<E>().names).second);
    }
    static bool RandomBool() { return Random::Float(0, 1) > 0.5f; }
};

} // namespace KOZ
