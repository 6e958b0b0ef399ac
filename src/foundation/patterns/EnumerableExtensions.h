#pragma once

#include "engine/Engine.h"

#include <ranges>

/// Elements of a list in an order that is drawn anew each time it is read.
template <std::ranges::view List> class DrawnElements {
public:
    using value_type = std::ranges::range_value_t<List>;

    /// `count`: how many; all when it is none.
    explicit DrawnElements(List list, std::optional<int> count = {}) : list(std::move(list)), count(count) {}

    auto begin() {
        drawn.assign(std::ranges::begin(list), std::ranges::end(list));
        const int all = int(drawn.size()), wanted = count.value_or(all);
        if (wanted > all) throw std::logic_error(Text("can't draw ", wanted, " of ", all));
        for (int i = 0; i < wanted; ++i) std::swap(drawn[size_t(i)], drawn[size_t(Random::Int(i, all))]);
        drawn.resize(size_t(std::max(wanted, 0)));
        return drawn.begin();
    }
    auto end() { return drawn.end(); }

private:
    List list;
    std::optional<int> count;
    std::vector<value_type> drawn;
};

/// Chance and turns for lists of all kinds.
class EnumerableExtensions {
public:
    template <class List> using Element = std::ranges::range_value_t<List>;

    /// All, in a random order.
    template <std::ranges::viewable_range List> static auto Randomize(List&& list) {
        return DrawnElements(std::views::all(std::forward<List>(list)));
    }
    /// So many different ones. Reading them throws when the list has fewer.
    template <std::ranges::viewable_range List> static auto GetRandom(List&& list, int count) {
        return DrawnElements(std::views::all(std::forward<List>(list)), count);
    }
    /// None, or 0, when the list is empty.
    template <class List> static Element<List> GetRandomElement(const List& list) {
        const int count = int(std::ranges::distance(list));
        return count ? *std::ranges::next(std::ranges::begin(list), Random::Int(0, count)) : Element<List>();
    }
    /// Each element is `factor` times as likely as the one before it: below 1 the first ones come up most.
    template <class List> static Element<List> GetRandomWithReduceFactor(const List& list, float factor) {
        float sum = 0, weight = 1;
        for ([[maybe_unused]] const auto& element : list) sum += std::exchange(weight, weight * factor);
        float drawn = Random::Float(0, sum);
        weight = 1;
        for (const auto& element : list)
            if ((drawn -= std::exchange(weight, weight * factor)) <= 0) return element;
        return GetRandomElement(list);
    }

    /// Steps `index` on, from the last to the first. Begin with -1. The list must not be empty.
    template <class List> static Element<List> GetNext(const List& list, int& index) {
        if (++index == int(std::size(list))) index = 0;
        return list.at(size_t(index));
    }
    /// The last so many, or as many as there are.
    template <class List> static std::vector<Element<List>> TakeLast(const List& list, int number) {
        const int count = int(std::size(list));
        return {std::end(list) - std::clamp(number, 0, count), std::end(list)};
    }
};

namespace Game::Scripts::Extensions {
using ::EnumerableExtensions;
}
