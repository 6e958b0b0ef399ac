#include "clubs/sport_water/water/shop/ShopBall.h"

#include "characters/closet/SkinItemButton.h"
#include "foundation/economy/PurchasedItemsGetter.h"
#include "foundation/patterns/EnumerableExtensions.h"
#include "location/life/rewards/shop/OutfitGenerator.h"
#include "location/sounds/LocationSounds.h"

namespace Location::WaterClub {

using Common::PurchasedItemsGetter;
using FittingScene::SkinItemButton;

SETTINGS(SuitableHeadSkinsData, SettingsAsset)
COMPONENT(ShopBallController, Component, Open, ShowParticle)
COMPONENT(ShopBallActivity, StationaryActivity)

void ShopBallController::Initialize(Ref<LocationController> limitter, Ref<SuitableHeadSkinsData> hats) {
    locationPositionsLimitter = limitter;
    suitableHeadSkinsData = hats;
}

void ShopBallController::Open() {
    isOpened = true;
    SetRandomItem();
    activityComponent->EnableCollider(false);
    anim->Trigger("Open");
}

void ShopBallController::SetRandomItem() {
    const Ref<Object> entry = PurchasedItemsGetter::GetRandomContent(ItemType::Hat);
    PurchasedItemsGetter::ClearData();
    if (!entry) return;
    const bool isFree = entry->Get<Common::ContentItem>()->MayBeUsed();
    const Object& itemTemplate = isFree ? *freeItemTemplate : *payedItemTemplate;
    const Callback<> stopShining(this, [this] { ShowParticle(false); });
    const auto item = OutfitGenerator::CreateFrom(itemTemplate, *entry,
                                                  {.holder = *itemsHolder, .onStartDrag = stopShining});
    if (locationPositionsLimitter) item->SetDragArea(locationPositionsLimitter->ActivityArea());
    targetOutfitPurchaseController = item->Get<OutfitShopPurchaseController>();
}

void ShopBallController::ShowParticle(bool show) {
    halo->SetActive(show);
    if (show)
        shineParticle->Play();
    else
        shineParticle->Stop();
}

void ShopBallController::ShowPrice(bool show) {
    if (targetOutfitPurchaseController) targetOutfitPurchaseController->ShowPrice(show);
}

Ref<OutfitShopItemActivity> ShopBallController::LeftPurchase() const {
    if (!targetOutfitPurchaseController || !targetOutfitPurchaseController->IsBought()) return nullptr;
    const auto item = targetOutfitPurchaseController->Get<OutfitShopItemActivity>();
    return item->IsLoose() ? item : nullptr;
}

Ref<Object> ShopBallController::TryGetContentObjectFromList(std::vector<Ref<Object>> list) const {
    const auto isUnsuitable = [this](const Ref<Object>& hat) {
        return !suitableHeadSkinsData ||
               !std::ranges::count(suitableHeadSkinsData->Skins(), hat->Get<SkinItemButton>()->Skin());
    };
    if (!list.empty() && list.front()->Get<SkinItemButton>()->ItemType() == ItemType::Hat)
        std::erase_if(list, isUnsuitable);
    return EnumerableExtensions::GetRandomElement(list);
}

void ShopBallActivity::Action(ActivityTaker* place) {
    LocationSounds::PlayActionSound(ActionsTypes::OPEN_ITEM);
    StationaryActivity::Action(place);
    shopBallController->Open();
}

} // namespace Location::WaterClub
