#include "characters/looks/ChangeAvatarVisualComponent.h"

#include "characters/dolls/CharacterConfig.h"
#include "characters/looks/SkeletonAnimationInitializer.h"
#include "characters/looks/SkinIcon.h"
#include "characters/looks/SkinSetter.h"

namespace Game::Scripts::CharactersModule {

COMPONENT(ChangeAvatarVisualComponent, Component, DefaultVisual)

void ChangeAvatarVisualComponent::SetParams(Character type, std::shared_ptr<const CharacterSkin> skin) {
    std::vector<Slot> head{Slot::Head, Slot::Hair, Slot::Eyes, Slot::Lips, Slot::Brows};
    const bool isMaster = type != Character::Avatar;
    if (isMaster) skin = CharactersSkeletonDataAssetLoader::GetInitialSkin(type);
    if (isMaster || showsAccessories) head.insert(head.end(), {Slot::Hat, Slot::Glasses, Slot::Earring});
    if (!skin) return;
    HideShadow(skeletonGraphic->GetSkeleton());
    SkinSetter setter(skeletonGraphic, CharactersSkeletonDataAssetLoader::GetSkinsCatalog(type));
    setter.ReleaseAllSkins();
    for (const Slot slot : head) setter.SetSkin(skin->GetSkinNameInSlot(slot));
    setter.ApplySkin();
    FillWith(*skeletonGraphic, 10);
}

void ChangeAvatarVisualComponent::DefaultVisual() {
    HideShadow(skeletonGraphic->GetSkeleton());
    skeletonGraphic->SetSkin("null");
}

} // namespace Game::Scripts::CharactersModule
