/*
 * Plays what a doll's legs do on the skeleton's track 0: waiting, running and reacting to a point.
 * CharacterStateMachine owns the choice, and the states lead back to IdleState through it when a
 * way is blocked or a reaction ends. Listeners on a running animation are dropped on leaving, so
 * an old one cannot change the state later.
 */
#include "minigames/water/volleyball/dolls/MovementStates.h"

#include "foundation/patterns/EnumerableExtensions.h"
#include "minigames/water/volleyball/dolls/CharacterBorderCheck.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(IdleState, DollState)
COMPONENT(RunState, DollState)
COMPONENT(RunForwardState, RunState)
COMPONENT(RunBackwardState, RunState)
COMPONENT(ReactionState, DollState)
COMPONENT(FunState, ReactionState)
COMPONENT(SadState, ReactionState)
COMPONENT(CharacterStateMachine, Component)

constexpr float idleFade = 0.2f, moveFade = 0.1f; // s

void IdleState::Enter() {
    const auto entry = skeletonAnimation->Play(EnumerableExtensions::GetRandomElement(animationNames), false);
    entry->completed.Add(&listening, [this](auto&) {
        // The state enters itself anew without the machine, so Exit and its fade are skipped. The
        // finished move's listener goes first, and just the next one's is held.
        listening.Drop();
        Enter();
    });
}

void IdleState::Exit() {
    // Otherwise an idle move that ends during the fade would start another over the run.
    listening.Drop();
    skeletonAnimation->GetAnimations().FadeOut(0, idleFade);
}

void RunState::Run(std::string_view animationName, bool isWayFree) {
    // A doll without a border check always counts as having a free way.
    if (isWayFree)
        skeletonAnimation->Play(animationName, true);
    else
        machine->Enter<IdleState>();
}

void RunState::Exit() { skeletonAnimation->GetAnimations().FadeOut(0, moveFade); }

void RunForwardState::Enter() {
    Run("voleyball_run_forward", !characterBorderCheck || characterBorderCheck->IsCanGoForward());
}

void RunBackwardState::Enter() {
    Run("voleyball_run_backward", !characterBorderCheck || characterBorderCheck->IsCanGoBackward());
}

void ReactionState::React(std::string_view animationName) {
    // Played once; its end brings her back to waiting.
    skeletonAnimation->Play(animationName, false)->completed.Add(&listening, [this](auto&) {
        machine->Enter<IdleState>();
    });
}

void ReactionState::Exit() {
    // When a run interrupts the reaction, its end must no longer send her to IdleState.
    listening.Drop();
    skeletonAnimation->GetAnimations().FadeOut(0, moveFade);
}

void CharacterStateMachine::OnCreated() {
    std::vector<std::shared_ptr<IState>> states;
    const Ref<DollState> all[] = {idleState, runForwardState, runBackwardState, funState, sadState};
    for (const auto& state : all) {
        // Each state needs its machine before it can be entered, as a blocked run or a finished
        // reaction calls on it.
        state->Initialize(Ref(this));
        states.push_back(Lent(*state));
    }
    SetStates(std::move(states));
}

} // namespace Game::WaterClub::Volleyball::Scripts
