#include "location/life/rewards/shop/OutfitGenerator.h"

#include "characters/closet/SkinItemButton.h"
#include "location/life/rewards/balls/CharacterChosingController.h"
#include "location/life/rewards/shop/OutfitShopPurchaseController.h"

namespace Location {

using Item = Ref<OutfitShopItemActivity>;

COMPONENT(OutfitGenerator, Component)

Item OutfitGenerator::CreateFrom(const Object& itemTemplate, Object& entry, const Placing& placing) {
    const Ref<Object> copy = Engine::Copy(itemTemplate, &*placing.holder.object);
    copy->transform->SetScale(placing.scale);
    copy->transform->SetLocalPosition(placing.position);

    const auto piece = entry.Get<FittingScene::SkinItemButton>();
    copy->Get<OutfitShopController>()->Initialize(piece->ItemType(), piece->Skin(),
                                                  entry.Get<Common::ContentItem>()->MainImage());
    if (const auto tag = copy->Get<OutfitShopPurchaseController>()) tag->Initialize(&entry);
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
    return entry.Get<Common::ContentItem>()->MayBeUsed() ? CreateFreeOutfit(entry, placing)
                                                         : CreatePayedOutfit(entry, placing);
}

Item OutfitGenerator::CreateFreeOutfit(Object& entry, const Placing& placing) {
    return CreateFrom(*freeItemTemplate, entry, placing);
}

Item OutfitGenerator::CreatePayedOutfit(Object& entry, const Placing& placing) {
    return CreateFrom(*payedItemTemplate, entry, placing);
}

} // namespace Location
