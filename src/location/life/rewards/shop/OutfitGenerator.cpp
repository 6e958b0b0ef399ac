#include "location/life/rewards/shop/OutfitGenerator.h"

#include "characters/closet/SkinItemButton.h"
#include "engine/device/Preferences.h"
#include "foundation/economy/PurchasedItemsGetter.h"
#include "foundation/records/SaveSystem.h"
#include "location/core/LocationController.h"
#include "location/core/entrances/EntryPointController.h"
#include "location/life/rewards/Points.h"
#include "location/life/rewards/balls/CharacterChosingController.h"
#include "location/life/rewards/shop/OutfitShopPurchaseController.h"

namespace Location {

using Common::PurchasedItemsGetter;
using FittingScene::SkinItemButton;
using ::Game::Scripts::SaveModule::FloatingOutfit, ::Game::Scripts::SaveModule::FloatingOutfitsSave;
using ::Game::Scripts::SaveModule::SaveSystem;
using Store = SaveSystem::FloatingOutfitsSaveSystem;
using Item = Ref<OutfitShopItemActivity>;

COMPONENT(OutfitGenerator, Component)

constexpr float apart = 3;        // units of their scale, between floating things and from balls
constexpr size_t mostAtFirst = 6; // so many float when the club opens: fingers shall still find the dolls

// ---- making them ----

Ref<Object> OutfitGenerator::FindInCatalogue(ItemType type, const std::string& skin) {
    const auto things = PurchasedItemsGetter::GetTargetContentList(type);
    PurchasedItemsGetter::ClearData();
    for (const auto& thing : things) {
        const auto piece = thing ? thing->Get<SkinItemButton>() : nullptr;
        if (piece && piece->Skin() == skin && thing->Get<Common::ContentItem>()) return thing;
    }
    return nullptr;
}

Item OutfitGenerator::CreateFrom(const Object& itemTemplate, Object& entry, const Placing& placing) {
    const Ref<Object> copy = Engine::Copy(itemTemplate, &*placing.holder.object);
    copy->transform->SetScale(placing.scale);
    copy->transform->SetLocalPosition(placing.position);

    const auto piece = entry.Get<SkinItemButton>();
    copy->Get<OutfitShopController>()->Initialize(piece->ItemType(), piece->Skin(),
                                                  entry.Get<Common::ContentItem>()->MainImage());
    if (const auto tag = copy->Get<OutfitShopPurchaseController>()) tag->Initialize(&entry);
    const Item item = copy->Get<OutfitShopItemActivity>();
    item->SetKindFor(piece->ItemType());
    if (placing.onStartDrag) item->onStartDrag.Add(placing.onStartDrag);
    return item;
}

Item OutfitGenerator::CreateOutfit(Object& entry, const Placing& placing) {
    return entry.Get<Common::ContentItem>()->MayBeUsed() ? CreateFreeOutfit(entry, placing)
                                                         : CreatePayedOutfit(entry, placing);
}

Item OutfitGenerator::CreateFreeOutfit(Object& entry, const Placing& placing) {
    return CreateFrom(*freeItemTemplate, entry, placing);
}

Item OutfitGenerator::CreatePayedOutfit(Object& entry, const Placing& placing) {
    return CreateFrom(*payedItemTemplate, entry, placing);
}

// ---- what was won ----

void OutfitGenerator::OnShown() {
    using Roulette = CharacterChosingController;
    Roulette::OnThingWon.Add(&links, [this](Object& entry, Vec3 position) {
        const auto piece = entry.Get<SkinItemButton>();
        won.push_back({{piece->Skin(), piece->ItemType(), position}, nullptr});
        Save();
    });
    Roulette::OnThingGenerated.Add(
        &links, [this](Object& entry, Transform& holder, Vec3 scale, Vec3 position) {
            const Item item = CreateOutfit(entry, {holder, scale, position});
            const std::string& skin = item->Get<OutfitShopController>()->SkinName();
            const auto itsBall = [&](const Won& one) { return !one.item && one.data.skin == skin; };
            if (const auto one = std::ranges::find_if(won, itsBall); one != won.end())
                one->item = item->object;
        });
    for (auto* hasPlace : {&OutfitShopItemActivity::onAdd, &OutfitShopItemActivity::onRemove})
        hasPlace->Add(&links, [this](Object& item) {
            if (std::erase_if(won, [&](const Won& one) { return one.item == &item; })) Save();
        });
}

void OutfitGenerator::OnStarted() {
    const FloatingOutfitsSave record = Store::Load();
    for (const FloatingOutfit& outfit : record.Outfits)
        if (FindInCatalogue(outfit.itemType, outfit.skin)) won.push_back({outfit, nullptr});
    for (size_t i = won.size() - std::min(won.size(), mostAtFirst); i < won.size(); ++i) Float(won[i]);
    if (won.size() == record.Outfits.size()) return;
    Engine::Preferences::KeepDamaged(Text(Store::KEY_PREFIX, Engine::EnumName(*SaveSystem::OpenClub())));
    Save();
}

void OutfitGenerator::Float(Won& one) {
    one.data.position = FreePlaceNear(one.data.position);
    const Item item =
        CreateFreeOutfit(*FindInCatalogue(one.data.itemType, one.data.skin),
                         {.holder = *transform, .scale = CharacterChosingController::ThingScale()});
    item->transform->SetPosition(one.data.position);
    one.item = item->object;
}

Vec2 OutfitGenerator::FreePlaceNear(Vec2 wish) const {
    const Area area = LocationController::ActivityArea();
    const float step = apart * CharacterChosingController::ThingScale().x;
    std::vector<std::pair<float, float>> others; // where they are, and the room that they need
    for (const Vec3 point : PointsOf(ballPoints)) others.emplace_back(point.x, step);
    for (const auto& holder : diamondPoints) // these are small, and lie lower
        for (const Vec3 point : PointsOf(holder)) others.emplace_back(point.x, step / 2);
    for (const Won& one : won)
        if (one.item) others.emplace_back(one.data.position.x, step);
    for (const auto& entrance : World::FindAll<EntryPointController>())
        others.emplace_back(entrance->transform->Position().x, step);
    wish = area.Clamp(wish);
    const auto isFree = [&](float x) {
        return x >= area.xMIN && x <= area.xMAX && std::ranges::none_of(others, [=](const auto& other) {
                   return std::abs(other.first - x) < other.second * 0.99f;
               });
    };
    for (float way = 0; way < area.xMAX - area.xMIN; way += step / 4)
        for (const float x : {wish.x + way, wish.x - way})
            if (isFree(x)) return {x, wish.y};
    return wish;
}

void OutfitGenerator::Save() const {
    FloatingOutfitsSave record;
    for (const Won& one : won) record.Outfits.push_back(one.data);
    Store::Save(record);
}

} // namespace Location
