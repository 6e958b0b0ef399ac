/*
 * Gives a skeleton the data of a character, restarts it and then runs the listed
 * post-initializers. ShadowDisabler is one of them and hides a range of slots. It asks
 * SkeletonAnimationInitializer for the character, which is therefore stored before the steps run.
 */
#include "characters/looks/SkeletonAnimationInitializer.h"

#include "characters/dolls/CharacterConfig.h"

namespace Game::Scripts::CharactersModule {

COMPONENT(SkeletonPostInitializer, Component)
COMPONENT(ShadowDisabler, SkeletonPostInitializer)
COMPONENT(SkeletonAnimationInitializer, Component)

void HideShadow(Engine::Skeleton& doll) {
    doll.HideBetween("shadow", "hair_back"); // that one follows in both views
}

void ShadowDisabler::Initialize() {
    Engine::Skeleton& doll = Get<Engine::SkeletonPlayer>()->GetSkeleton();
    // Names of its own count for Avatar alone, and there have to be exactly two. One or three
    // names hide nothing and are logged.
    if (avatarParts.empty() || Get<SkeletonAnimationInitializer>()->Character() != Character::Avatar)
        HideShadow(doll);
    else if (avatarParts.size() == 2)
        doll.HideBetween(avatarParts[0], avatarParts[1]);
    else
        Log::Warning(Text(object->name, ": \"_avatarParts\" has to name two slots; the shadow stays"));
}

void SkeletonAnimationInitializer::Initialize(CharactersModule::Character newCharacter) {
    character = newCharacter;
    Engine::SkeletonPlayer& skeleton = *Get<Engine::SkeletonPlayer>();
    skeleton.data = CharactersSkeletonDataAssetLoader::LoadSkeletonDataAsset(character);
    skeleton.Restart();
    // Entries left empty are passed over.
    for (const auto& step : postInitializers)
        if (step) step->Initialize();
}

} // namespace Game::Scripts::CharactersModule
