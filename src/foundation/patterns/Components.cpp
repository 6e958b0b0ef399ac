/*
 * Gathers the components of the patterns in a list for each namespace; RegisterPatterns has to
 * call each list.
 */
#include "engine/objects/Class.h"

namespace CustomComponents {
COMPONENT_LIST(RegisterIds, UniqueID)
}
namespace Game::Scripts::BehaviorTree {
COMPONENT_LIST(RegisterTrees, Tree)
}
namespace Game::Scripts::PoolModule {
COMPONENT_LIST(RegisterPools, ParticlesPool)
}

void RegisterPatterns() {
    CustomComponents::RegisterIds();
    Game::Scripts::BehaviorTree::RegisterTrees();
    Game::Scripts::PoolModule::RegisterPools();
}
