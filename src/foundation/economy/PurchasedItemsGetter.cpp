#include "foundation/economy/PurchasedItemsGetter.h"

#include "foundation/economy/ContentItem.h"
#include "foundation/patterns/EnumerableExtensions.h"
#include "foundation/records/ScenesGetter.h"
#include "framework/scenes/SceneLoader.h"

namespace Common {

using Game::Scripts::Infrastructure::ScenesGetter;
using Things = PurchasedItemsGetter::Things;

namespace {

Ref<CharacterPurchasedData> loaded;

const std::vector<PurchasedItemData>& Catalogue() {
    const LocationType club = ScenesGetter::GetLocationByScene(KOZ::SceneLoader::GetCurrentScene());
    loaded = Resources::Load<CharacterPurchasedData>("CharactersPurchasedData/" + Engine::EnumName(club));
    return loaded->dataList;
}

/// Things that are not for sale are neither.
bool IsOwned(const Ref<Object>& thing) {
    const Ref<ContentItem> item = thing ? thing->Get<ContentItem>() : nullptr;
    return item && item->MayBeUsed();
}
bool IsMissing(const Ref<Object>& thing) { return thing && thing->Get<ContentItem>() && !IsOwned(thing); }

Ref<Object> First(const Things& things, bool (*fits)(const Ref<Object>&)) {
    auto found = std::ranges::find_if(things, fits);
    return found == things.end() ? nullptr : *found;
}

} // namespace

std::vector<PurchasedItemData> PurchasedItemsGetter::GetAllLocationData() { return Catalogue(); }

Things PurchasedItemsGetter::GetTargetContentList(ItemType kind) {
    const auto& catalogue = Catalogue();
    auto found = std::ranges::find(catalogue, kind, &PurchasedItemData::itemType);
    return found == catalogue.end() ? Things() : found->variants;
}

Things PurchasedItemsGetter::GetRandomContentList() {
    return GetTargetContentList(EnumerableExtensions::GetRandomElement(TargetItemTypes));
}

Things PurchasedItemsGetter::GetPurchasedOrFreeContentList(ItemType kind) {
    Things things = GetTargetContentList(kind);
    std::erase_if(things, [](const Ref<Object>& thing) { return !IsOwned(thing); });
    return things;
}

Ref<Object> PurchasedItemsGetter::GetTargetPurchasedOrFreeContent(ItemType kind) {
    return First(GetTargetContentList(kind), IsOwned);
}

Ref<Object> PurchasedItemsGetter::GetTargetNotPurchasedContent(ItemType kind) {
    return First(GetTargetContentList(kind), IsMissing);
}

Ref<Object> PurchasedItemsGetter::TryGetTargetNotPurchasedContent(ItemType kind) {
    if (Ref<Object> thing = GetTargetNotPurchasedContent(kind)) return thing;
    for (const PurchasedItemData& others : loaded->dataList)
        if (others.itemType != kind)
            if (Ref<Object> thing = First(others.variants, IsMissing)) return thing;
    return nullptr;
}

Ref<Object> PurchasedItemsGetter::GetRandomContent(std::optional<ItemType> except) {
    const ItemType kind = EnumerableExtensions::GetRandomElement(TargetItemTypes);
    if (kind == except) return nullptr;
    return EnumerableExtensions::GetRandomElement(GetTargetContentList(kind));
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
