#include "location/life/things/outfits/OutfitVariantController.h"

#include "location/life/things/outfits/OutfitVariantGetter.h"

namespace Location {

COMPONENT(OutfitVariantController, Component, ResetVariantOnMannequin)

void MannequinSkinItem::Show(const Ref<Engine::Sprite>& picture) const {
    sprite->sprite = picture;
    if (edge != 0 && picture) sprite->transform->SetLocalPosition({0, -edge * picture->Size().y / 2});
}

void OutfitVariantController::ResetVariantOnMannequin() {
    GenerateRandomOutfit();
    SetVariantOnMannequin();
    GetRandomOutfitsForAvatar();
}

void OutfitVariantController::GenerateRandomOutfit() {
    generatedOutfitsItems.clear();
    const auto getter = OutfitVariantGetter::Instance();
    if (!getter) return Log::Warning(Text(Describe(), ": the club has no OutfitVariantGetter"));
    for (const MannequinSkinItem& slot : mannequinSkinItems)
        if (const auto item = getter->GetRandomOutfit(slot.type)) generatedOutfitsItems.push_back(*item);
}

void OutfitVariantController::SetVariantOnMannequin() {
    for (const MannequinSkinItem& slot : mannequinSkinItems) {
        const auto item = std::ranges::find(generatedOutfitsItems, slot.type, &OutfitVariant::itemType);
        if (item != generatedOutfitsItems.end() && slot.sprite) slot.Show(item->sprite);
    }
}

} // namespace Location
