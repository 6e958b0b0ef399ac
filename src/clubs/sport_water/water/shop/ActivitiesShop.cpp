#include "clubs/sport_water/water/shop/ActivitiesShop.h"

#include "characters/closet/SkinItemButton.h"
#include "engine/device/Preferences.h"
#include "foundation/economy/ContentItem.h"
#include "foundation/economy/PurchasedItemsGetter.h"
#include "foundation/records/SaveSystem.h"
#include "location/life/rewards/shop/OutfitGenerator.h"
#include "location/life/rewards/shop/ShopTakers.h"

namespace Location::WaterClub {

using Common::PurchasedItemsGetter;
using ::Game::Scripts::SaveModule::ActivitiesSave;
using ::Game::Scripts::SaveModule::ActivityData;
using Store = ::Game::Scripts::SaveModule::SaveSystem::ActivitiesDataSaveSystem;

COMPONENT(ActivitiesShopSaver, Component)
COMPONENT(ActivitiesShopLoader, Component)

// ---- saving ----

void ActivitiesShopSaver::OnShown() {
    OutfitShopItemActivity::onAdd.Add(&links, [this](Object& item) { AddActivity(item); });
    for (auto* onRemove :
         {&OutfitShopItemActivity::onRemove, &ShopShelfTaker::onRemove, &ShopManequinTaker::onRemove})
        onRemove->Add(&links, [this](Object& item) { RemoveActivity(item); });
}

void ActivitiesShopSaver::AddActivity(Object& item) {
    const auto place = item.Get<MovableActivity>()->currentTaker;
    if (!place) return;
    const auto piece = item.Get<OutfitShopController>();
    entries.push_back({&item, std::make_shared<ActivityData>(place->id, piece->SkinName(), piece->ItemType(),
                                                             place->takerType)});
    Save();
}

void ActivitiesShopSaver::RemoveActivity(Object& item) {
    if (std::erase_if(entries, [&](const Entry& entry) { return entry.item == &item; })) Save();
}

void ActivitiesShopSaver::OnFrame() {
    if (isHeldUp) Save();
}

void ActivitiesShopSaver::Save() {
    if (!isRestored) return;
    isHeldUp = MovableActivity::IsAnyHeld();
    if (isHeldUp) return;
    ActivitiesSave record;
    for (const Entry& entry : entries) record.ReplaceOrAddData(entry.data);
    Store::SaveData(record);
}

// ---- restoring ----

static Ref<Object> FindInCatalogue(const ActivityData& data) {
    const auto things = PurchasedItemsGetter::GetTargetContentList(data.ItemType());
    PurchasedItemsGetter::ClearData();
    for (const auto& thing : things) {
        const auto piece = thing ? thing->Get<FittingScene::SkinItemButton>() : nullptr;
        if (piece && piece->Skin() == data.Skin() && thing->Get<Common::ContentItem>()) return thing;
    }
    return nullptr;
}

void ActivitiesShopLoader::LoadActivities() {
    const ActivitiesSave record = Store::LoadData();
    for (const auto& data : record.ActivitiesData)
        if (data) CreateActivity(*data);
    saver->StartSaving();
}

void ActivitiesShopLoader::CreateActivity(const ActivityData& data) {
    const auto place = std::ranges::find_if(activityTakers, [&](const auto& taker) {
        return taker && taker->takerType == data.TakerType() && taker->id == data.TakerIndex();
    });
    const Ref<Object> entry = FindInCatalogue(data);
    if (place == activityTakers.end() || !entry)
        return Engine::Preferences::KeepDamaged(
            Text(Store::KEY_PREFIX, Engine::EnumName(LocationType::WATER_CLUB)));
    const auto item = OutfitGenerator::CreateFrom(*activityTemplate, *entry, {*transform});
    (*place)->SetActivity(*item);
    if (locationPositionsLimitter) item->SetDragArea(locationPositionsLimitter->ActivityArea());
}

} // namespace Location::WaterClub
