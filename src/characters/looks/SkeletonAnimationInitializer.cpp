#include "characters/looks/SkeletonAnimationInitializer.h"

#include "characters/dolls/CharacterConfig.h"

namespace Game::Scripts::CharactersModule {

COMPONENT(SkeletonAnimationInitializer, Component)

void HideShadow(Engine::Skeleton& doll) {
    doll.HideBetween("shadow", "hair_back"); // that one follows in both views
}

void SkeletonAnimationInitializer::Initialize(CharactersModule::Character newCharacter) {
    character = newCharacter;
    Engine::SkeletonPlayer& skeleton = *Get<Engine::SkeletonPlayer>();
    skeleton.data = CharactersSkeletonDataAssetLoader::LoadSkeletonDataAsset(character);
    skeleton.Restart();
    if (hidesShadow) HideShadow(skeleton.GetSkeleton());
}

} // namespace Game::Scripts::CharactersModule
