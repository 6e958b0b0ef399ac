#include "minigames/drawing_art/find_the_doll/crowd/DollSkinSetter.h"

#include "characters/dolls/CharacterConfig.h"

namespace ArtClub::FindTheDoll {

using namespace Game::Scripts::CharactersModule;

COMPONENT(DollSkinSetter, Component)

Dresser::Dresser(SkeletonAnimationInitializer& initializer)
    : skinSetter(initializer.Get<Engine::SkeletonPlayer>(),
                 CharactersSkeletonDataAssetLoader::GetSkinsCatalog(Character::Avatar)) {
    initializer.Initialize(Character::Avatar);
}

void Dresser::Dress(const CharacterSkin& skin) {
    skinSetter.ReleaseAllSkins();
    for (const SkinSlot& slot : skin.SkinSlots()) skinSetter.SetSkin(slot.SkinName);
    skinSetter.ApplySkin();
}

void DollSkinSetter::EquipNewSkin(CharacterSkin& skin) {
    id = skin.ID();
    dresser->Dress(ChangeStandingTo(skin, standingPose));
}

} // namespace ArtClub::FindTheDoll
