#pragma once

#include "engine/draw/Sorted.h"
#include "metagame/minigame_frame/frame/Contestant.h"
#include "minigames/dance_music/dance_battle/dolls/States.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// A dancer: a "MiniGame/Doll" with a sorting group and one of each state.
class Character : public Component, public ::Game::Scripts::StateMachineModule::StateMachine {
public:
    /// Without a skin she only gets her body.
    void InitializeCharacter(const MiniGames::Contestant& who);
    void SetCharacterColor(Color color) { Get<Engine::SkeletonPlayer>()->SetColor(color); }
    Engine::SortingGroup& GetSortingGroup() const { return *Get<Engine::SortingGroup>(); }
    ActionState& GetActionState() const { return *Get<ActionState>(); }

    void OnCreated() override;
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
