#include "minigames/dance_music/dance_battle/dolls/Character.h"

#include "characters/looks/SkeletonAnimationInitializer.h"
#include "framework/audio/AudioController.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

COMPONENT(Character, Component)

void Character::OnCreated() {
    std::vector<std::shared_ptr<::Game::Scripts::StateMachineModule::IState>> all;
    for (const Ref<CharacterState>& state : object->GetAll<CharacterState>()) {
        state->SetStateMachine(*this);
        all.emplace_back(state.Get(), [](auto*) {}); // the object owns them
    }
    SetStates(std::move(all));
}

void Character::InitializeCharacter(const MiniGames::Contestant& who) {
    if (who.skin)
        who.Dress(*object);
    else
        Get<::Game::Scripts::CharactersModule::SkeletonAnimationInitializer>()->Initialize(who.character);
}

void Character::OnPointerDown(Engine::PointerEvent&) {
    if (!IsIn<IdleState>()) return;
    KOZ::AudioController::PlaySound("ex_pleasure_3");
    Enter<FunState>();
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
