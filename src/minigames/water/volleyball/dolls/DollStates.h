#pragma once

#include "engine/skeleton/SkeletonPlayer.h"
#include "foundation/patterns/StateMachine.h"

namespace Game::WaterClub::Volleyball::Scripts {

using ::Game::Scripts::StateMachineModule::IState;
using ::Game::Scripts::StateMachineModule::IStateMachineHandler;
using ::Game::Scripts::StateMachineModule::Lent;
using ::Game::Scripts::StateMachineModule::StateMachine;

/// A state that is a component, and is played by a doll's skeleton.
class DollState : public Component, public IState {
public:
    /// The machine through which it leads to other states.
    void Initialize(Ref<IStateMachineHandler> owner) { machine = owner; }

protected:
    Ref<Engine::SkeletonPlayer> skeletonAnimation;
    Ref<IStateMachineHandler> machine;
    Connections listening; ///< dropped when the state is left
    FIELDS(skeletonAnimation)
};

} // namespace Game::WaterClub::Volleyball::Scripts
