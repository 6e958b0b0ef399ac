#include "minigames/drawing_art/colours_in_order/bottles/BottlesOrder.h"

namespace ColorsInOrder {

bool BottlesOrderChecker::CheckList(const Bottles& bottles) {
    std::vector<int> numbers;
    for (const Ref<Transform>& bottle : bottles) numbers.push_back(bottle->Get<BottleController>()->Index());
    const bool isOrdered = std::ranges::is_sorted(numbers) || std::ranges::is_sorted(numbers, std::greater());
    if (isOrdered) Log::Message("Equal!!!");
    return isOrdered;
}

void BottlesImagesOrdersSorter::SortList(const Bottles& bottles) {
    int order = 0;
    for (const Ref<Transform>& bottle : bottles) bottle->Get<BottleController>()->SetSotringOrder(order++);
}

} // namespace ColorsInOrder
