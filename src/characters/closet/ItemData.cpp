#include "characters/closet/ItemData.h"

#include "engine/tween/LookTween.h"
#include "foundation/economy/ContentItem.h"
#include "framework/audio/AudioController.h"

using FittingScene::SkinItem, FittingScene::SkinItemButton;

COMPONENT(ItemData, Component, ActivateItems)

constexpr float scrollTime = 0.2f; // s, back to the first thing

void ItemData::Init(std::vector<SkinItem> newOffer) {
    offer = std::move(newOffer);
    for (const auto& category : categories->GetAllBelow<Controllers::CategoryButton>()) {
        category->OnCategoryClick.Add(this, &ItemData::ActivateItems);
        items[category->CategoryToShow()];
    }
    ActivateItems(currentItemType);
}

const ItemData::Buttons& ItemData::Items(ItemType itemType) {
    static const Buttons none;
    const auto found = items.find(itemType);
    if (found == items.end()) return none;
    const auto kind = std::ranges::find(offer, itemType, &SkinItem::ItemType);
    if (found->second.empty() && kind != offer.end())
        for (const auto& thing : kind->Variants) found->second.push_back(MakeButton(*thing));
    return found->second;
}

Ref<SkinItemButton> ItemData::MakeButton(const SkinItemButton& thing) {
    const auto button = Copy(thing, scroll->content->object);
    button->object->SetActive(thing.ItemType() == currentItemType);
    button->OnSucceededClick.Add(this, &ItemData::PutOn);
    const auto content = button->Get<Common::ContentItem>();
    content->OnSucceededClick.Add(this, [this] { OnSucceededClick.Raise(); });
    return button;
}

void ItemData::PutOn(ItemType itemType, const std::string& skin) {
    skinsController->Equip(skin, itemType);
    skinsController->ApplySkin();
    KOZ::AudioController::PlaySound("SFX_cloth_on");
}

void ItemData::ActivateItems(ItemType itemType) {
    currentItemType = itemType;
    Items(itemType);
    for (const auto& [kind, buttons] : items)
        for (const auto& button : buttons) button->SetActiveIfNotHidden(kind == itemType);
    for (const auto& category : categories->GetAllBelow<Controllers::CategoryButton>())
        category->SetSpriteImage(category->CategoryToShow() == itemType ? selectIcon : defaultIcon);
    Engine::LookTween::ScrollY(scroll, 1, scrollTime);
    OnCategoryChanged.Raise(itemType);
}
