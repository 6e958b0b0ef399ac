#include "minigames/dance_music/dance_battle/dolls/Character.h"

#include "characters/looks/SkeletonAnimationInitializer.h"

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

} // namespace Game::RurerEdar::DanceBattle::Scripts
