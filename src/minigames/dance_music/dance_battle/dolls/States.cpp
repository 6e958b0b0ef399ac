#include "minigames/dance_music/dance_battle/dolls/States.h"

#include "framework/Utils.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

COMPONENT(CharacterState, Component)
COMPONENT(IdleState, CharacterState)
COMPONENT(ActionState, CharacterState)
COMPONENT(OneShotState, CharacterState)
COMPONENT(NoState, OneShotState)
COMPONENT(FunState, OneShotState)
COMPONENT(SadState, OneShotState)
COMPONENT(DanceState, OneShotState)

void CharacterState::ReturnToIdle() { stateMachineHandler->Enter<IdleState>(); }

void IdleState::Enter() { Skeleton().Play(KOZ::Utils::GetRandomElement(idleAnimations), true); }

Steps ActionState::Dance() {
    while (!animations.empty()) {
        Skeleton().Play(animations.front(), false);
        animations.pop();
        co_await Seconds(actionDuration);
    }
    ReturnToIdle();
}

void ActionState::Exit() {
    Engine::Stop(actionsRoutine);
    animations = {};
}

void OneShotState::Enter() { Start(playing, PlayOnce()); }

Steps OneShotState::PlayOnce() {
    co_await Skeleton().Play(animationName, false)->Ended();
    ReturnToIdle();
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
