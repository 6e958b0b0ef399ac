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
namespace Additions::Pool {
COMPONENT_LIST(RegisterPooled, ComponentPoolObject, PushOverLifetimeComponent)
}

void RegisterPatterns() {
    CustomComponents::RegisterIds();
    Game::Scripts::BehaviorTree::RegisterTrees();
    Game::Scripts::PoolModule::RegisterPools();
    Additions::Pool::RegisterPooled();
}
