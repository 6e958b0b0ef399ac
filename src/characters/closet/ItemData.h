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

    /// Offers these things, and shows the first kind. Once.
    void Init(std::vector<FittingScene::SkinItem> offer);
    void ActivateItems(ItemType itemType);
    /// One for each thing of that kind, in the order of the offer; none when the kind itself has no button.
    /// They are made when somebody needs them first: all at once would hold up the game.
    const Buttons& Items(ItemType itemType);

private:
    Ref<FittingScene::SkinItemButton> MakeButton(const FittingScene::SkinItemButton& thing);
    void PutOn(ItemType itemType, const std::string& skin);

    Ref<Game::Scripts::CharactersModule::SkinController> skinsController; ///< the doll's
    Ref<Object> categories;                                               ///< holds the kinds' buttons
    Ref<Engine::Sprite> defaultIcon, selectIcon;                          ///< behind them
    Ref<Engine::ScrollView> scroll;
    ItemType currentItemType = ItemType::Dress;
    std::vector<FittingScene::SkinItem> offer;
    std::map<ItemType, Buttons> items;
    FIELDS(skinsController, categories, Engine::As(defaultIcon, "_defaultIcon"),
           Engine::As(selectIcon, "_selectIcon"), Engine::As(scroll, "_scroll"),
           Engine::As(currentItemType, "_currentItemType"), OnCategoryChanged)
};
