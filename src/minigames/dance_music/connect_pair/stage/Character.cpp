/*
 * Places a doll on the stage, dresses her and plays her moves. Her states share one skeleton
 * player and differ only in the animations they draw from. Initialize builds the skin setter, so
 * SetSkin has nothing to work with before it.
 */
#include "minigames/dance_music/connect_pair/stage/Character.h"

#include "characters/dolls/CharacterConfig.h"
#include "foundation/patterns/EnumerableExtensions.h"

namespace Game::RurerEdar::ConnectPair {

namespace Dolls = Scripts::CharactersModule;

COMPONENT(Character, Component)

constexpr float comesToRest = 0.5f; // s

// Drawn anew on each Enter, so the same move may come twice running.
void MovingState::Enter() { skeleton->Play(EnumerableExtensions::GetRandomElement(moves), true); }
void MovingState::Exit() { skeleton->GetAnimations().FadeOut(0, comesToRest); }

IdleState::IdleState(Ref<Engine::SkeletonPlayer> skeleton)
    : MovingState(std::move(skeleton), {"idle_1", "idle_2", "idle_3", "idle_4"}) {}

DanceState::DanceState(Ref<Engine::SkeletonPlayer> skeleton)
    : MovingState(std::move(skeleton),
                  {"dancing_1", "dancing_3", "dancing_4", "dancing_5", "dancing_6", "dancing_7"}) {}

void Character::OnCreated() {
    stateMachine.SetStates({std::make_shared<EmptyState>(), std::make_shared<IdleState>(skeletonAnimation),
                            std::make_shared<DanceState>(skeletonAnimation)});
}

void Character::OnDestroyed() {
    // There is no setter if she is destroyed before Initialize.
    if (skinSetter) skinSetter->ReleaseAllSkins();
}

void Character::Initialize(int pairId, const Ref<Transform>& parent) {
    identifier = pairId;
    object->SetParent(parent ? parent->object : nullptr, Keep::Local);
    // Zero relative to the parent, so she stands exactly on it wherever it is.
    transform->SetLocalPosition({});
    // Built once; a further Initialize changes only her number and place.
    if (!skinSetter)
        skinSetter.emplace(skeletonAnimation, Dolls::CharactersSkeletonDataAssetLoader::GetSkinsCatalog(
                                                  Dolls::Character::Avatar));
}

void Character::Answer(bool isPair) {
    skeletonAnimation->Play(isPair ? "joy_1" : "no", false);
    // Queued behind the answer. Both bypass the state machine, which still counts her as being in
    // the state she last entered.
    skeletonAnimation->GetAnimations().Add(0, "idle_1", true);
}

void Character::SetSkin(const Dolls::CharacterSkin& skin) {
    skeletonAnimationInitializer->Initialize(Dolls::Character::Avatar);
    for (const std::string& name : skin.GetAllSkinNames())
        if (name != "null") skinSetter->SetSkin(name);
    skinSetter->ApplySkin();
}

} // namespace Game::RurerEdar::ConnectPair
