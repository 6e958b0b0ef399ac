#include "location/life/rewards/shop/OutfitShopPurchaseController.h"

#include "foundation/economy/ResourceViewInteractive.h"

namespace Location {

using GameResources::AnimatedAccrualConsumption::ResourceViewInteractive;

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
    if (!contentItemController->IsItemBought() && !Pay()) return; // its twin may have been bought meanwhile
    staticActivity->SetEnabled(false);
    movableActivity->SetEnabled(true);
    isBought = true;
    ShowPrice(false);
}

bool OutfitShopPurchaseController::Pay() {
    if (!resourceBilling->IsCanConsume()) return false;
    if (!resourceBilling->BuyAndKeep([this] { contentItemController->SetBoughtState(); })) return false;
    ResourceViewInteractive::Consume(resourceBilling->Price(), resourceBilling->ResourceType(),
                                     transform->Position());
    return true;
}

} // namespace Location
