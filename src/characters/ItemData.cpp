/*
 * Fills the list of things to wear and switches it between kinds. Init listens to every category
 * button and copies one button for each offered thing into the scroll view. A tap on a thing then
 * runs PutOn, which equips and applies the skin; a tap on a category runs ActivateItems, which
 * shows the matching buttons and hides the others.
 */
#include "characters/ItemData.h"

#include "engine/tween/LookTween.h"
#include "foundation/economy/ContentItem.h"

COMPONENT(ItemData, Component, ActivateItems)

constexpr float scrollTime = 0.2f; // s, back to the first thing

// A second call would add the listeners and the buttons once more.
void ItemData::Init(const std::vector<FittingScene::SkinItem>& offer) {
    for (const auto& category : categories->GetAllBelow<Controllers::CategoryButton>()) {
        category->OnCategoryClick.Add(this, &ItemData::ActivateItems);
        const auto kind =
            std::ranges::find(offer, category->CategoryToShow(), &FittingScene::SkinItem::ItemType);
        // A category without an offer still answers taps; its list is then empty.
        if (kind == offer.end()) continue;
        for (const auto& thing : kind->Variants) MakeButton(*thing);
    }
    ActivateItems(currentItemType);
}

void ItemData::MakeButton(const FittingScene::SkinItemButton& thing) {
    const auto button = Copy(thing, scroll->content->object);
    button->OnSucceededClick.Add(this, &ItemData::PutOn);
    const auto content = button->Get<Common::ContentItem>();
    content->OnSucceededClick.Add(this, [this] { OnSucceededClick.Raise(); });
    // The counter may be missing; the scroll view and the skins controller may not.
    if (counter) content->OnTooDear.Add(counter.Get(), &Game::Scripts::Components::ShakingEffect::Play);
    items.push_back(button);
}

void ItemData::PutOn(ItemType itemType, const std::string& skin) {
    skinsController->Equip(skin, itemType);
    skinsController->ApplySkin();
}

void ItemData::ActivateItems(ItemType itemType) {
    currentItemType = itemType;
    for (const auto& category : categories->GetAllBelow<Controllers::CategoryButton>())
        category->SetSpriteImage(category->CategoryToShow() == itemType ? selectIcon : defaultIcon);
    for (const auto& item : items) item->SetActiveIfNotHidden(item->ItemType() == itemType);
    Engine::LookTween::ScrollY(scroll, 1, scrollTime);
    OnCategoryChanged.Raise(itemType);
}
