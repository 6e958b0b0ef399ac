#include "clubs/sport_water/water/shop/ActivitiesShop.h"

#include "engine/device/Preferences.h"
#include "foundation/records/SaveSystem.h"
#include "location/life/rewards/shop/OutfitGenerator.h"
#include "location/life/rewards/shop/ShopTakers.h"

namespace Location::WaterClub {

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
    OutfitShopPurchaseController::onBought.Add(&links, [this] { Save(); });
}

static std::shared_ptr<ActivityData> DataOf(const Object& item, const ActivityTaker& place) {
    const auto piece = item.Get<OutfitShopController>();
    return std::make_shared<ActivityData>(place.id, piece->SkinName(), piece->ItemType(), place.takerType);
}

void ActivitiesShopSaver::AddActivity(Object& item) {
    const auto place = item.Get<MovableActivity>()->currentTaker;
    if (!place) return;
    entries.push_back({&item, DataOf(item, *place)});
    Save();
}

void ActivitiesShopSaver::RemoveActivity(Object& item) {
    std::erase_if(entries, [&](const Entry& entry) { return entry.item == &item; });
    Save();
}

void ActivitiesShopSaver::OnFrame() {
    if (isHeldUp) Save();
}

void ActivitiesShopSaver::Save() {
    if (places.empty()) return;
    isHeldUp = MovableActivity::IsAnyHeld();
    if (isHeldUp) return;
    ActivitiesSave record;
    for (const Entry& entry : entries) record.ReplaceOrAddData(entry.data);
    for (const auto& [item, place] : Reservations()) record.ReplaceOrAddData(DataOf(*item->object, *place));
    Store::SaveData(record);
}

// ---- what is left in capsules ----

auto ActivitiesShopSaver::Reservations() const -> std::vector<Reservation> {
    auto free = places;
    for (const auto& item : World::FindAll<OutfitShopItemActivity>())
        if (item->IsCanMove) std::erase(free, item->startTaker); // also while a finger holds it
    std::vector<Reservation> reservations;
    for (const auto& capsule : object->GetAllBelow<ShopBallController>()) {
        const auto item = capsule->LeftPurchase();
        const auto takesIt = [&](const auto& place) { return item && place->IsCanBeStanded(*item); };
        const auto place = std::ranges::find_if(free, takesIt);
        if (place == free.end()) continue;
        reservations.push_back({item, *place});
        free.erase(place);
    }
    return reservations;
}

void ActivitiesShopSaver::HangUpFrom(const ShopBallController& capsule) {
    const auto left = capsule.LeftPurchase();
    for (const auto& [item, place] : Reservations())
        if (item == left) item->HangOn(*place);
}

// ---- restoring ----

void ActivitiesShopLoader::LoadActivities() {
    const ActivitiesSave record = Store::LoadData();
    for (const auto& data : record.ActivitiesData)
        if (data) CreateActivity(*data);
    saver->StartSaving(activityTakers);
}

void ActivitiesShopLoader::CreateActivity(const ActivityData& data) {
    const auto place = std::ranges::find_if(activityTakers, [&](const auto& taker) {
        return taker && taker->takerType == data.TakerType() && taker->id == data.TakerIndex();
    });
    const Ref<Object> entry = OutfitGenerator::FindInCatalogue(data.ItemType(), data.Skin());
    if (place == activityTakers.end() || !entry)
        return Engine::Preferences::KeepDamaged(
            Text(Store::KEY_PREFIX, Engine::EnumName(LocationType::WATER_CLUB)));
    const auto item = OutfitGenerator::CreateFrom(*activityTemplate, *entry, {*transform});
    (*place)->SetActivity(*item);
    if (locationPositionsLimitter) item->SetDragArea(locationPositionsLimitter->ActivityArea());
}

} // namespace Location::WaterClub
