#pragma once

#include "foundation/Kinds.h"

namespace Common {

/// The things of one kind, as templates. Each carries a `ContentItem`.
struct PurchasedItemData {
    ItemType itemType{};
    std::vector<Ref<Object>> variants;

    FIELDS(itemType, variants)
};

/// What a club hands out and sells: clothes by their kind, and the club's dolls under `Skin`. The bake makes
/// it of content/dolls.
class CharacterPurchasedData : public SettingsAsset {
public:
    ::LocationType LocationType{};
    std::vector<PurchasedItemData> dataList;

    FIELDS(LocationType, dataList)
};

/// Looks things up in the list of the club whose scene is open; elsewhere in that of the sport club. What it
/// gives can be copied into the scene. Call `ClearData` afterwards, so that the list doesn't stay in memory.
class PurchasedItemsGetter {
public:
    using Things = std::vector<Ref<Object>>;

    /// The kinds that can be seen on a shelf: chance chooses among these.
    static constexpr ItemType TargetItemTypes[] = {ItemType::Dress, ItemType::Shoes, ItemType::Earring,
                                                   ItemType::Glasses, ItemType::Beads};

    static std::vector<PurchasedItemData> GetAllLocationData();
    static Things GetTargetContentList(ItemType kind);
    static Things GetRandomContentList();
    /// What the player may use already.
    static Things GetPurchasedOrFreeContentList(ItemType kind);
    /// The first of those, or none.
    static Ref<Object> GetTargetPurchasedOrFreeContent(ItemType kind);
    /// The first of this kind that the player doesn't have, or none.
    static Ref<Object> GetTargetNotPurchasedContent(ItemType kind);
    /// The first that the player doesn't have: of this kind, or else of the others. None when there is
    /// nothing left.
    static Ref<Object> TryGetTargetNotPurchasedContent(ItemType kind);
    /// None when chance chooses `except`.
    static Ref<Object> GetRandomContent(std::optional<ItemType> except = {});

    static int GetAllLocationContentCount();
    /// How many the player doesn't have.
    static int IsThereAnyNotPurchasedContent();

    static void ClearData();
};

} // namespace Common
