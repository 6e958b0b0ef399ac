#include "characters/dolls/MasterDolls.h"

#include "characters/dolls/CharacterAvailability.h"
#include "characters/dolls/CharacterConfig.h"

namespace Game::Scripts::CharactersModule {

COMPONENT(MasterCharacterPurchasedItem, Component)
COMPONENT(CharacterContentItem, ::Common::ContentItem)
COMPONENT(MasterBuyComponent, Component, Buy, ForceUnlock)
COMPONENT(MastersBackground, Component)

bool CharacterContentItem::IsItemBought() const {
    return CharacterAvailability::IsCharacterUnlocked(character->Character());
}
void CharacterContentItem::SetBoughtState() {
    CharacterAvailability::MarkIsCharacterUnlocked(character->Character());
}

bool MasterBuyComponent::IsUnlocked() const {
    return character == CharactersModule::Character::Avatar ||
           CharacterAvailability::IsCharacterUnlocked(character);
}

void MasterBuyComponent::Initialize(CharactersModule::Character newCharacter) {
    character = newCharacter;
    if (IsUnlocked()) return price->SetActive(false);
    resourceBilling->SetPrice(CharactersSkeletonDataAssetLoader::Find(character).Price);
}

void MasterBuyComponent::Buy() {
    if (IsUnlocked()) return ForceUnlock(); // she is in a ball that is just opening
    if (GameResources::IsScrollingPast()) return;
    const auto own = [this] { CharacterAvailability::MarkIsCharacterUnlocked(character); };
    if (!resourceBilling->PayFor(transform, own)) return;
    ForceUnlock();
    OnUnlocked.Raise();
}

void MasterBuyComponent::ForceUnlock() { price->SetActive(false); }

void MastersBackground::Fill(int mastersCount) {
    const float count = float(mastersCount), spacing = layout->spacing;
    Get<Engine::Rectangle>()->SetWidth(mastersCount ? masterContainerWidth * count + layout->padding.left +
                                                          spacing * count - spacing / 2
                                                    : 0);
}

} // namespace Game::Scripts::CharactersModule
