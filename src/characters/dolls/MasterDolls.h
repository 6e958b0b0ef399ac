#pragma once

#include "characters/dolls/Character.h"
#include "engine/input/Pointer.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Layout.h"
#include "foundation/economy/ContentItem.h"

namespace Game::Scripts::CharactersModule {

/// Says which doll a template in a club's list of things to win stands for.
class MasterCharacterPurchasedItem : public Component {
public:
    CharactersModule::Character Character() const { return character; }

private:
    CharactersModule::Character character = CharactersModule::Character::NONE;
    FIELDS(character)
};

/// A doll as something to have: it is bought exactly when she may be played with.
class CharacterContentItem : public ::Common::ContentItem {
public:
    bool IsItemBought() const override;
    void SetBoughtState() override;

private:
    Ref<MasterCharacterPurchasedItem> character;
    FIELDS(character)
};

/// The price on a master's button in the dolls' panel. Until she has been bought or won, she stays there.
class MasterBuyComponent : public Component {
public:
    Event<> OnUnlocked; ///< she has just been bought

    bool IsUnlocked() const;
    void Initialize(CharactersModule::Character character);
    /// For the price's button. Too few diamonds buy nothing.
    void Buy();
    /// Shows her as free to play with; keeps nothing.
    void ForceUnlock();

private:
    Ref<GameResources::ResourceBilling> resourceBilling;
    Ref<Object> price;
    CharactersModule::Character character = CharactersModule::Character::Avatar;
    FIELDS(resourceBilling, price, character, OnUnlocked)
};

/// The backdrop behind the masters in the dolls' panel, as wide as they are.
class MastersBackground : public Component {
public:
    void Fill(int mastersCount);

private:
    Ref<Engine::HorizontalLayout> layout; ///< in which they stand
    float masterContainerWidth = 0;
    FIELDS(layout, masterContainerWidth)
};

} // namespace Game::Scripts::CharactersModule
