#pragma once

#include "engine/draw/Sorted.h"
#include "engine/input/Pointer.h"
#include "metagame/minigame_frame/frame/Contestant.h"
#include "minigames/dance_music/dance_battle/dolls/States.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// A dancer: a "MiniGame/Doll" with a sorting group, one of each state, and a collider, since she is glad of
/// a tap.
class Character : public Component,
                  public ::Game::Scripts::StateMachineModule::StateMachine,
                  public Engine::IPointerDown {
public:
    /// Without a skin she only gets her body.
    void InitializeCharacter(const MiniGames::Contestant& who);
    void SetCharacterColor(Color color) { Get<Engine::SkeletonPlayer>()->SetColor(color); }
    Engine::SortingGroup& GetSortingGroup() const { return *Get<Engine::SortingGroup>(); }
    ActionState& GetActionState() const { return *Get<ActionState>(); }

    void OnCreated() override;
    /// Unless she is busy.
    void OnPointerDown(Engine::PointerEvent& event) override;
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
