#include "location/life/rewards/shop/OutfitGenerator.h"

#include "characters/closet/SkinItemButton.h"
#include "location/life/rewards/balls/CharacterChosingController.h"
#include "location/life/rewards/shop/OutfitShopPurchaseController.h"

namespace Location {

using Item = Ref<OutfitShopItemActivity>;

COMPONENT(OutfitGenerator, Component)

static Item Create(const Object& itemTemplate, Object& entry, const OutfitGenerator::Placing& placing) {
    const Ref<Object> copy = Engine::Copy(itemTemplate, &*placing.holder.object);
    copy->transform->SetScale(placing.scale);
    copy->transform->SetLocalPosition(placing.position);

    const auto piece = entry.Get<FittingScene::SkinItemButton>();
    copy->Get<OutfitShopController>()->Initialize(piece->ItemType(), piece->Skin(),
                                                  entry.Get<Common::ContentItem>()->MainImage());
    const Item item = copy->Get<OutfitShopItemActivity>();
    item->SetKindFor(piece->ItemType());
    if (placing.onStartDrag) item->onStartDrag.Add(placing.onStartDrag);
    return item;
}

void OutfitGenerator::OnShown() {
    CharacterChosingController::OnThingGenerated.Add(
        &links, [this](Object& entry, Transform& holder, Vec3 scale, Vec3 position) {
            CreateOutfit(entry, {holder, scale, position});
        });
}

Item OutfitGenerator::CreateOutfit(Object& entry, const Placing& placing) {
    const auto content = entry.Get<Common::ContentItem>();
    return content->IsItemFree() || content->IsItemBought() ? CreateFreeOutfit(entry, placing)
                                                            : CreatePayedOutfit(entry, placing);
}

Item OutfitGenerator::CreateFreeOutfit(Object& entry, const Placing& placing) {
    return Create(*freeItemTemplate, entry, placing);
}

Item OutfitGenerator::CreatePayedOutfit(Object& entry, const Placing& placing) {
    const Item item = Create(*payedItemTemplate, entry, placing);
    item->Get<OutfitShopPurchaseController>()->Initialize(&entry);
    return item;
}

} // namespace Location
