#include "location/life/rewards/shop/OutfitShopPurchaseController.h"

namespace Location {

COMPONENT(OutfitShopPurchaseController, Component, ShowPrice, TryToBuy)
COMPONENT(OutfitShopItemStaticActivity, StationaryActivity)

void OutfitShopPurchaseController::Initialize(Ref<Object> entry) {
    if (!entry) return;
    resourceBilling = entry->Get<GameResources::ResourceBilling>();
    contentItemController = entry->Get<Common::ContentItem>();
    priceText->SetText(Text(resourceBilling->Price()));
}

void OutfitShopPurchaseController::TryToBuy() {
    if (!contentItemController) return;
    const auto own = [this] { contentItemController->SetBoughtState(); };
    const bool isPaid = contentItemController->IsItemBought(); // its twin may have been bought meanwhile
    if (!isPaid && !resourceBilling->PayFor(transform, own)) return;
    staticActivity->SetEnabled(false);
    movableActivity->SetEnabled(true);
    isBought = true;
    ShowPrice(false);
    onBought.Raise();
}

} // namespace Location
