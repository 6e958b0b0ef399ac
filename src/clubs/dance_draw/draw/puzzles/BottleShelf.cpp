#include "clubs/dance_draw/draw/puzzles/BottleShelf.h"

#include "clubs/dance_draw/Prize.h"

namespace Location::DrawClub {

COMPONENT(ItemColorsInOrderActivity, ShelfItem)
COMPONENT(ColorsInOrderShelfItemsHolderController, ShelfItemsHolderController)

const ItemRules& ItemColorsInOrderActivity::Rules() const {
    using enum ItemStep;
    using enum TakerType;
    // clang-format off
    static const ItemRules rules{.rows = {
        {{COLORS_IN_ORDER_ITEMS_SHELF_HOLDER}, {ForgetPlace},  {ForgetPlace}},
        {{PERSONAGE},                          {Hang, Centre}, {GoHome}}}};
    // clang-format on
    return rules;
}

void ColorsInOrderShelfItemsHolderController::LiningUpItems(Object& item, ItemPosition& insert,
                                                            ItemPosition& free) {
    ShelfItemsHolderController::LiningUpItems(item, insert, free);
    if (!CheckList()) return;
    Log::Message("Equal!!!");
    OnOrdered();
}

bool ColorsInOrderShelfItemsHolderController::CheckList() const {
    std::vector<int> ranks;
    for (const auto& slot : listItemsPoses) {
        const auto bottle = slot->Item ? slot->Item->Get<ItemColorsInOrderActivity>() : nullptr;
        if (!bottle) return false;
        ranks.push_back(bottle->OrderIndex());
    }
    return std::ranges::is_sorted(ranks) || std::ranges::is_sorted(ranks, std::greater());
}

void ColorsInOrderShelfItemsHolderController::OnOrdered() {
    if (std::exchange(ordered, true)) return;
    PayPrize(transform->Position());
    Log::Message("Finish");
}

} // namespace Location::DrawClub
