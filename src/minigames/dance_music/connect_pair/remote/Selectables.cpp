/*
 * Passes a selection on to several parts, and dresses the doll shown on a button. OnCreated builds
 * the skin setter, which Initialize uses and so must come after it.
 */
#include "minigames/dance_music/connect_pair/remote/Selectables.h"

#include "characters/dolls/CharacterConfig.h"

namespace Game::RurerEdar::ConnectPair {

namespace Dolls = Scripts::CharactersModule;

COMPONENT(SpriteChangeSelectable, Component)
COMPONENT(SpriteSelectable, Component)
COMPONENT(ColorChangeSelectable, Component)
COMPONENT(CompositeSelectable, Component)
COMPONENT(CharacterSkinSelectable, Component)

void CompositeSelectable::Select() {
    for (const auto& part : selectableComponents) part->Select();
}

void CompositeSelectable::DeSelect() {
    for (const auto& part : selectableComponents) part->DeSelect();
}

void CharacterSkinSelectable::OnCreated() {
    skinSetter.emplace(skeletonAnimation,
                       Dolls::CharactersSkeletonDataAssetLoader::GetSkinsCatalog(Dolls::Character::Avatar));
    skeletonAnimationInitializer->Initialize(Dolls::Character::Avatar);
}

void CharacterSkinSelectable::Initialize(const Dolls::CharacterSkin& skin) {
    // Clears the last doll's skins, so that a repeated call does not add to them.
    skinSetter->ReleaseAllSkins();
    // A slot needs both a skin name and a place in visibleSlots; with that list empty, no skin is
    // set.
    for (const Dolls::SkinSlot& slot : skin.SkinSlots())
        if (slot.SkinName != "null" && std::ranges::count(visibleSlots, slot.Slot()))
            skinSetter->SetSkin(slot.SkinName);
    skinSetter->ApplySkin();
    DeSelect();
}

} // namespace Game::RurerEdar::ConnectPair
