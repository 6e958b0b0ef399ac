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

    /// `action` gets each element, and if it takes two arguments also its index.
    template <class List, class Action> static void ForEach(List&& list, Action action) {
        [[maybe_unused]] int index = 0;
        for (auto&& element : list) {
            if constexpr (std::invocable<Action&, decltype(element), int>)
                action(element, index++);
            else
                action(element);
        }
    }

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
    /// What follows the first `current`; the first one after the last, and when `current` is not there. None,
    /// or 0, when the list is empty.
    template <class List>
    static Element<List> GetNextOrFirst(const List& list, const Element<List>& current) {
        if (std::ranges::empty(list)) return {};
        const auto end = std::ranges::end(list);
        const auto next = std::ranges::next(std::ranges::find(list, current), 1, end);
        return next == end ? *std::ranges::begin(list) : *next;
    }
    /// The last so many, or as many as there are.
    template <class List> static std::vector<Element<List>> TakeLast(const List& list, int number) {
        const int count = int(std::size(list));
        return {std::end(list) - std::clamp(number, 0, count), std::end(list)};
    }

    /// The T of each object that a ray has hit, as the result is read; those without one are left out.
    template <class T, std::ranges::viewable_range Hits> static auto CastToComponent(Hits&& hits) {
        const auto componentOf = [](const auto& hit) -> Ref<T> {
            return hit.collider ? hit.collider->template Get<T>() : nullptr;
        };
        return std::forward<Hits>(hits) | std::views::transform(componentOf) |
               std::views::filter([](const Ref<T>& it) { return bool(it); });
    }
};

namespace Game::Scripts::Extensions {
using ::EnumerableExtensions;
}
