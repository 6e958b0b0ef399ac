#include "foundation/economy/PurchasedItemsGetter.h"

#include "foundation/economy/ContentItem.h"
#include "foundation/records/ScenesGetter.h"
#include "framework/scenes/SceneLoader.h"

namespace Common {

using Game::Scripts::Infrastructure::ScenesGetter;
using Things = PurchasedItemsGetter::Things;

namespace {

constexpr ItemType shownOnShelves[] = {ItemType::Dress, ItemType::Shoes, ItemType::Earring, ItemType::Glasses,
                                       ItemType::Beads};

Ref<CharacterPurchasedData> loaded;

const std::vector<PurchasedItemData>& Catalogue() {
    const LocationType club = ScenesGetter::GetLocationByScene(KOZ::SceneLoader::GetCurrentScene());
    loaded = Resources::Load<CharacterPurchasedData>("CharactersPurchasedData/" + Engine::EnumName(club));
    return loaded->dataList;
}

/// Things that are not for sale are neither.
bool IsOwned(const Ref<Object>& thing) {
    const Ref<ContentItem> item = thing ? thing->Get<ContentItem>() : nullptr;
    return item && (item->IsItemFree() || item->IsItemBought());
}
bool IsMissing(const Ref<Object>& thing) { return thing && thing->Get<ContentItem>() && !IsOwned(thing); }

Ref<Object> FirstMissing(const Things& things) {
    auto found = std::ranges::find_if(things, IsMissing);
    return found == things.end() ? nullptr : *found;
}

} // namespace

Things PurchasedItemsGetter::GetTargetContentList(ItemType kind) {
    const auto& catalogue = Catalogue();
    auto found = std::ranges::find(catalogue, kind, &PurchasedItemData::itemType);
    return found == catalogue.end() ? Things() : found->variants;
}

Things PurchasedItemsGetter::GetPurchasedOrFreeContentList(ItemType kind) {
    Things things = GetTargetContentList(kind);
    std::erase_if(things, [](const Ref<Object>& thing) { return !IsOwned(thing); });
    return things;
}

Ref<Object> PurchasedItemsGetter::TryGetTargetNotPurchasedContent(ItemType kind) {
    if (Ref<Object> thing = FirstMissing(GetTargetContentList(kind))) return thing;
    for (const PurchasedItemData& others : loaded->dataList)
        if (others.itemType != kind)
            if (Ref<Object> thing = FirstMissing(others.variants)) return thing;
    return nullptr;
}

Ref<Object> PurchasedItemsGetter::GetRandomContent(std::optional<ItemType> except) {
    const ItemType kind = shownOnShelves[Random::Int(0, int(std::size(shownOnShelves)))];
    if (kind == except) return nullptr;
    const Things things = GetTargetContentList(kind);
    return things.empty() ? nullptr : things[size_t(Random::Int(0, int(things.size())))];
}

int PurchasedItemsGetter::GetAllLocationContentCount() {
    size_t count = 0;
    for (const PurchasedItemData& data : Catalogue()) count += data.variants.size();
    ClearData();
    return int(count);
}

int PurchasedItemsGetter::IsThereAnyNotPurchasedContent() {
    std::ptrdiff_t count = 0;
    for (const PurchasedItemData& data : Catalogue())
        count += std::ranges::count_if(data.variants, IsMissing);
    ClearData();
    return int(count);
}

void PurchasedItemsGetter::ClearData() {
    if (loaded) Resources::Free(*loaded);
    loaded = nullptr;
}

SETTINGS(CharacterPurchasedData, SettingsAsset)

} // namespace Common
