#pragma once

#include "characters/CategoryButton.h"
#include "characters/SkinController.h"
#include "characters/SkinItemButton.h"
#include "engine/ui/ScrollView.h"
#include "foundation/widgets/ShakingEffect.h"

/// What a doll can put on: a button for each kind, and a list with the things of one of them. A tap on a
/// thing dresses her.
class ItemData : public Component {
public:
    Event<ItemType> OnCategoryChanged; ///< another kind is seen
    Event<> OnSucceededClick; ///< on a thing that she may wear, also on the one that she wears already

    /// Makes a button for each thing, for those kinds that have one, and shows the first kind. Once.
    void Init(const std::vector<FittingScene::SkinItem>& offer);
    void ActivateItems(ItemType itemType);
    const std::vector<Ref<FittingScene::SkinItemButton>>& Items() const { return items; }

private:
    void MakeButton(const FittingScene::SkinItemButton& thing);
    void PutOn(ItemType itemType, const std::string& skin);

    Ref<Game::Scripts::CharactersModule::SkinController> skinsController; ///< the doll's
    Ref<Object> categories;                                               ///< holds the kinds' buttons
    Ref<Engine::Sprite> defaultIcon, selectIcon;                          ///< behind them
    Ref<Engine::ScrollView> scroll;
    ItemType currentItemType = ItemType::Dress;
    Ref<Game::Scripts::Components::ShakingEffect> counter; ///< of diamonds; shakes when there are too few
    std::vector<Ref<FittingScene::SkinItemButton>> items;
    FIELDS(skinsController, categories, Engine::As(defaultIcon, "_defaultIcon"),
           Engine::As(selectIcon, "_selectIcon"), Engine::As(scroll, "_scroll"),
           Engine::As(currentItemType, "_currentItemType"), counter, OnCategoryChanged)
};
