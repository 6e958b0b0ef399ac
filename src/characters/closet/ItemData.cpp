/*
 * Fills a list with buttons for things to wear, shows one kind at a time and dresses the doll when
 * a thing is tapped. Buttons come in two ways: copied from the templates in `offer` when their
 * kind is first asked for, or adopted where they already stand. Both ways end in `items` and pass
 * through `Listen`, which ties the clicks to the doll and to the events of this class. `Init`
 * stores the offer and enters each kind that has a button into `items`; without such an entry
 * `Items` makes nothing for a kind.
 */
#include "characters/closet/ItemData.h"

#include "characters/closet/FittingAniamtions.h"
#include "engine/tween/LookTween.h"
#include "foundation/economy/ContentItem.h"
#include "framework/audio/AudioController.h"

#include <set>

using FittingScene::SkinItem, FittingScene::SkinItemButton;

COMPONENT(ItemData, Component, InitFromHolder, ActivateItems, ActivateCategory)

constexpr float scrollTime = 0.2f; // s, back to the first thing

/// Skins that were bought in a closet and never put on. Who goes without her new dress comes back for it.
static std::set<std::string> neverWorn;

// The offer has to be stored first, because `ActivateItems` at the end already makes buttons out
// of it.
void ItemData::Init(std::vector<SkinItem> newOffer) {
    offer = std::move(newOffer);
    for (const auto& category : categories->GetAllBelow<Controllers::CategoryButton>()) {
        category->OnCategoryClick.Add(this, &ItemData::ActivateItems);
        // Merely naming the key enters an empty list, which lets `Items` make this kind's buttons
        // later. A list that `Adopt` has filled before stays as it is.
        items[category->CategoryToShow()];
    }
    ActivateItems(currentItemType);
}

const ItemData::Buttons& ItemData::Items(ItemType itemType) {
    // The method returns a reference, so the empty answer has to outlive the call.
    static const Buttons none;
    const auto found = items.find(itemType);
    if (found == items.end()) return none;
    const auto kind = std::ranges::find(offer, itemType, &SkinItem::ItemType);
    // An empty list counts as not made yet. Once it is filled, later calls give the same buttons
    // and copy nothing.
    if (found->second.empty() && kind != offer.end())
        for (const auto& thing : kind->Variants) found->second.push_back(MakeButton(*thing));
    return found->second;
}

Ref<SkinItemButton> ItemData::MakeButton(const SkinItemButton& thing) {
    const auto button = Copy(thing, scroll->content->object);
    // A kind can be made while another one is seen, for `HideItems` and outside callers ask for it
    // too. Such copies have to start unseen.
    button->object->SetActive(thing.ItemType() == currentItemType);
    Listen(*button);
    return button;
}

void ItemData::Listen(SkinItemButton& button) {
    button.OnSucceededClick.Add(this, &ItemData::PutOn);
    const auto content = button.Get<Common::ContentItem>();
    // Without a content item a tap still dresses her through `PutOn`, but this class raises no
    // event for it and she shows no reaction.
    if (!content) return;
    const auto doll = skinsController->Get<FittingScene::FittingAniamtions>();
    content->OnSucceededClick.Add(this, [this, doll, &button] {
        // `erase` gives 1 only if the skin was still in the set, so she is delighted just the
        // first time. It stands before the test for the doll, so the skin leaves the set even
        // without one.
        if (neverWorn.erase(button.Skin()) && doll)
            doll->SetDelightedAnimation(); // other reactions now only make her hop
        // One tap settles the whole kind: if dresses A and B were bought and A is put on, both
        // leave `unworn`. B stays in `neverWorn`, though, and can still delight her later.
        std::erase_if(unworn, [&](const auto& other) { return other->ItemType() == button.ItemType(); });
        OnSucceededClick.Raise();
    });
    content->OnBought.Add(this, [this, &button] {
        unworn.push_back(&button);
        neverWorn.insert(button.Skin());
        // The set is static and outlives this closet, so it has to be emptied expressly; else
        // skins of an earlier run of the world would still count as new.
        World::onQuit.AddOnce(+[] { neverWorn.clear(); });
        OnBought.Raise();
    });
    if (doll) content->OnBought.Add(doll.Get(), &FittingScene::FittingAniamtions::SetProudAnimation);
}

void ItemData::Adopt(SkinItemButton& button) {
    // Called for what it does, not for its answer: after the next line the list is no longer
    // empty, and `Items` would never make the offer's buttons for it.
    Items(button.ItemType()); // those of the offer come first
    items[button.ItemType()].push_back(&button);
    Listen(button);
}

// Adopts before `Init`, so that `ActivateItems` at its end already shows or hides these buttons.
// The offer stays empty, as nothing has to be copied.
void ItemData::InitFromHolder() {
    if (itemsHolder)
        for (const auto& button : itemsHolder->GetAllBelow<SkinItemButton>(true)) Adopt(*button);
    Init({});
}

void ItemData::EventContentItemsLoaderOnSpawned(const std::vector<Ref<Object>>& spawned) {
    for (const Ref<Object>& thing : spawned) {
        const auto button = thing->Get<SkinItemButton>();
        if (!button) {
            Log::Warning(Text("\"", thing->name, "\" is nothing to wear; left out"));
            continue;
        }
        Adopt(*button);
        // No `ActivateItems` follows here, so each late button is fitted to the kind that is seen
        // at once.
        button->SetActiveIfNotHidden(button->ItemType() == currentItemType);
        if (button->ItemType() != ItemType::Hat || std::ranges::count(hatsList, button->Skin())) continue;
        Log::Message(button->Skin());
        button->SetHiddenState();
    }
}

/// Also those whose buttons have not been made yet.
size_t ItemData::CountThings() const {
    // A kind counts its buttons, or the offer's templates while it has none: 3 dresses already
    // made and 4 pairs of shoes only on offer give 7. Counting this way makes no buttons.
    size_t count = 0;
    for (const auto& [itemType, buttons] : items) {
        const auto kind = std::ranges::find(offer, itemType, &SkinItem::ItemType);
        count += buttons.empty() && kind != offer.end() ? kind->Variants.size() : buttons.size();
    }
    return count;
}

void ItemData::HideItems(ItemType itemType, const std::vector<std::string>& keys) {
    if (keys.size() == CountThings()) return;
    // `Items` makes missing buttons first, because being hidden is a state of the button and can't
    // be noted on the offer.
    for (const auto& button : Items(itemType))
        if (!std::ranges::count(keys, button->Skin())) button->SetHiddenState();
    hatsList = keys;
}

void ItemData::PutOn(ItemType itemType, const std::string& skin) {
    skinsController->Equip(skin, itemType);
    skinsController->ApplySkin();
    KOZ::AudioController::PlaySound("SFX_cloth_on");
}

bool ItemData::IsWorn(const SkinItemButton& thing) const {
    return std::ranges::count(skinsController->Skin()->GetAllSkinNames(), thing.Skin()) > 0;
}

// What takes off is passed over, since it would undress her; it is moved to the front of the list
// when shown and could otherwise be the first answer.
Ref<SkinItemButton> ItemData::SomethingToTryOn() const {
    for (const auto& thing : object->GetAllBelow<SkinItemButton>())
        if (thing->Get<Common::ContentItem>()->MayBeUsed() && !thing->TakesOff() && !IsWorn(*thing))
            return thing;
    return nullptr;
}

Ref<Transform> ItemData::WayTo(const SkinItemButton& thing) const {
    if (!thing.object->IsShown()) return ButtonOf(thing.ItemType())->transform;
    scroll->Reveal(*Engine::Rectangle::Of(*thing.object));
    return thing.transform;
}

/// While nothing is for sale, a price would be a thing that doesn't answer.
static bool MayBeTapped(const SkinItemButton& button) {
    const auto content = button.Get<Common::ContentItem>();
    return !GameResources::NothingForSale::Holds() || !content || content->MayBeUsed();
}

void ItemData::ActivateItems(ItemType itemType) {
    // Set before the buttons are made, because `MakeButton` compares with it to decide whether a
    // copy is seen.
    currentItemType = itemType;
    // Makes the buttons if need be; the loop below walks `items` itself and would find an empty
    // list.
    Items(itemType);
    for (const auto& [kind, buttons] : items)
        for (const auto& button : buttons)
            button->SetActiveIfNotHidden(kind == itemType && MayBeTapped(*button));
    for (const auto& category : categories->GetAllBelow<Controllers::CategoryButton>())
        category->SetSpriteImage(category->CategoryToShow() == itemType ? selectIcon : defaultIcon);
    Engine::LookTween::ScrollY(scroll, 1, scrollTime);
    // Raised last, so that listeners find the list and the icons already changed to the new kind.
    OnCategoryChanged.Raise(itemType);
}

void ItemData::ActivateCategory(ItemType itemType) {
    if (const auto category = ButtonOf(itemType)) category->SetCategoryItems();
}

Ref<Controllers::CategoryButton> ItemData::ButtonOf(ItemType itemType) const {
    for (const auto& category : categories->GetAllBelow<Controllers::CategoryButton>())
        if (category->CategoryToShow() == itemType) return category;
    return nullptr;
}
