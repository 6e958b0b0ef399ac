#include "location/life/things/outfits/OutfitVariantGetter.h"

#include "characters/closet/SkinItemButton.h"
#include "foundation/economy/ContentItem.h"
#include "foundation/economy/PurchasedItemsGetter.h"

namespace Location {

using Common::PurchasedItemsGetter;

COMPONENT(OutfitVariantGetter, Component)

void OutfitVariantGetter::OnCreated() {
    if (instance)
        DestroyNow(this);
    else
        instance = this;
}

std::optional<OutfitVariant> OutfitVariantGetter::GetRandomOutfit(ItemType typeItem) {
    const auto round = variants.find(typeItem);
    if (round == variants.end()) {
        Log::Warning("Mannequins wear only dresses, shoes, earrings, glasses and hats");
        return {};
    }
    const auto content = PurchasedItemsGetter::GetPurchasedOrFreeContentList(typeItem);
    PurchasedItemsGetter::ClearData();

    std::vector<std::string>& used = round->second;
    if (used.size() >= content.size()) used.clear();
    for (const auto& thing : content) {
        const auto button = thing ? thing->Get<FittingScene::SkinItemButton>() : nullptr;
        if (!button || std::ranges::count(used, button->Skin())) continue;
        used.push_back(button->Skin());
        return OutfitVariant{button->ItemType(), button->Skin(),
                             thing->Get<Common::ContentItem>()->MainImage()};
    }
    return {};
}

} // namespace Location
