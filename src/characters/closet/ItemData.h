#pragma once

#include "characters/closet/CategoryButton.h"
#include "characters/closet/SkinItemButton.h"
#include "characters/looks/SkinController.h"
#include "engine/ui/ScrollView.h"

#include <map>

/// What a doll can put on: a button for each kind, and a list with the things of one of them. A tap on a
/// thing dresses her.
class ItemData : public Component {
public:
    using Buttons = std::vector<Ref<FittingScene::SkinItemButton>>;

    Event<ItemType> OnCategoryChanged; ///< another kind is seen
    Event<> OnSucceededClick; ///< on a thing that she may wear, also on the one that she wears already
    Event<> OnBought;         ///< the next tap on it puts it on

    /// Offers these things, and shows the first kind. Once.
    void Init(std::vector<FittingScene::SkinItem> offer);
    /// In place of `Init`: offers the buttons that stand below `_itemsHolder`.
    void InitFromHolder();
    /// Offers these buttons as well, where they stand. Of hats only those that `HideItems` has left.
    void EventContentItemsLoaderOnSpawned(const std::vector<Ref<Object>>& spawned);
    /// Takes the things of that kind out of the offer for good, but for those with the skins `keys`. As many
    /// keys as there are things of all kinds mean that everything stays.
    void HideItems(ItemType itemType, const std::vector<std::string>& keys);

    void ActivateItems(ItemType itemType);
    /// As if that kind's button had been tapped; nothing for a kind without one.
    void ActivateCategory(ItemType itemType);
    /// None for a kind without one.
    Ref<Controllers::CategoryButton> ButtonOf(ItemType itemType) const;
    /// True also for what takes off, while there is nothing to take off.
    bool IsWorn(const FittingScene::SkinItemButton& thing) const;
    /// What she has bought, with nothing of its kind put on since; of several the latest.
    Ref<FittingScene::SkinItemButton> Unworn() const { return unworn.empty() ? nullptr : unworn.back(); }
    /// Of the kind that is seen: what she may put on, and doesn't wear yet.
    Ref<FittingScene::SkinItemButton> SomethingToTryOn() const;
    /// What to tap to get at it: itself, now in view, or its kind's button while another kind is seen.
    Ref<Transform> WayTo(const FittingScene::SkinItemButton& thing) const;
    /// One for each thing of that kind, in the order of the offer; none when the kind itself has no button.
    /// They are made when somebody needs them first: all at once would hold up the game.
    const Buttons& Items(ItemType itemType);

private:
    Ref<FittingScene::SkinItemButton> MakeButton(const FittingScene::SkinItemButton& thing);
    void Listen(FittingScene::SkinItemButton& button);
    void Adopt(FittingScene::SkinItemButton& button);
    size_t CountThings() const;
    void PutOn(ItemType itemType, const std::string& skin);

    Ref<Game::Scripts::CharactersModule::SkinController> skinsController; ///< the doll's
    Ref<Object> categories;                                               ///< holds the kinds' buttons
    Ref<Engine::Sprite> defaultIcon, selectIcon;                          ///< behind them
    Ref<Engine::ScrollView> scroll;
    Ref<Object> itemsHolder;
    ItemType currentItemType = ItemType::Dress;
    std::vector<FittingScene::SkinItem> offer;
    std::map<ItemType, Buttons> items;
    Buttons unworn;
    std::vector<std::string> hatsList; ///< the skins that hats may have when they come later
    FIELDS(skinsController, categories, defaultIcon, selectIcon, scroll, itemsHolder, currentItemType,
           OnCategoryChanged)
};
