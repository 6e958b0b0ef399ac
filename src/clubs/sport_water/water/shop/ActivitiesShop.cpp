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

void ActivitiesShopSaver::AddActivity(const Object& item) {
    if (item.Get<OutfitShopItemActivity>()->currentTaker) Save();
}

void ActivitiesShopSaver::RemoveActivity(const Object&) { Save(); }

void ActivitiesShopSaver::Save() const {
    if (places.empty()) return;
    ActivitiesSave record;
    for (const auto& [item, place] : Homes()) {
        const auto piece = item->Get<OutfitShopController>();
        record.ReplaceOrAddData(std::make_shared<ActivityData>(place->id, piece->SkinName(),
                                                               piece->ItemType(), place->takerType));
    }
    Store::SaveData(record);
}

auto ActivitiesShopSaver::Homes() const -> std::vector<Home> {
    std::vector<Home> homes;
    auto free = places;
    for (const auto& item : World::FindAll<OutfitShopItemActivity>()) {
        if (!item->IsCanMove || !item->startTaker) continue; // a doll wears it, or it floats
        homes.push_back({item, item->startTaker});
        std::erase(free, item->startTaker);
    }
    const auto takeFree = [&](const Activity& item) -> Ref<ActivityTaker> {
        const auto found =
            std::ranges::find_if(free, [&](const auto& place) { return place->IsCanBeStanded(item); });
        if (found == free.end()) return nullptr;
        const auto place = *found;
        free.erase(found);
        return place;
    };
    for (const auto& capsule : object->GetAllBelow<ShopBallController>()) {
        const auto item = capsule->LeftPurchase();
        if (!item) continue;
        auto place = takeFree(*item);
        for (Home& other : homes) {
            if (place) break;
            if (!std::ranges::count(hungUp, other) || !other.place->IsCanBeStanded(*item)) continue;
            if (const auto mannequin = takeFree(*other.item)) place = std::exchange(other.place, mannequin);
        }
        if (place) homes.push_back({item, place});
    }
    return homes;
}

// ---- what is left in capsules ----

void ActivitiesShopSaver::HangUpFrom(const ShopBallController& capsule) {
    const auto homes = Homes();
    const auto own = std::ranges::find(homes, capsule.LeftPurchase(), &Home::item);
    if (own == homes.end()) return;
    for (const Home& other : homes)
        if (other.item->startTaker == own->place) HangUp(other); // it makes way
    HangUp(*own);
}

void ActivitiesShopSaver::HangUp(const Home& one) {
    one.item->HangOn(*one.place);
    hungUp.push_back(one);
}

// ---- restoring ----

void ActivitiesShopLoader::LoadActivities() {
    const ActivitiesSave record = Store::LoadData();
    bool hasUnknown = false;
    for (const auto& data : record.ActivitiesData)
        if (data && !CreateActivity(*data)) hasUnknown = true;
    if (hasUnknown)
        Engine::Preferences::KeepDamaged(Text(Store::KEY_PREFIX, Engine::EnumName(LocationType::WATER_CLUB)));
    saver->StartSaving(activityTakers);
}

bool ActivitiesShopLoader::CreateActivity(const ActivityData& data) {
    const auto place = std::ranges::find_if(activityTakers, [&](const auto& taker) {
        return taker && taker->takerType == data.TakerType() && taker->id == data.TakerIndex();
    });
    const Ref<Object> entry = OutfitGenerator::FindInCatalogue(data.ItemType(), data.Skin());
    if (place == activityTakers.end() || !entry) return false;
    const auto item = OutfitGenerator::CreateFrom(*activityTemplate, *entry, {*transform});
    (*place)->SetActivity(*item);
    if (locationPositionsLimitter) item->SetDragArea(locationPositionsLimitter->ActivityArea());
    return true;
}

} // namespace Location::WaterClub
