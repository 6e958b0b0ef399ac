/*
 * Registers the rope components in two lists, one for each namespace, behind the single call
 * `RegisterRopes`.
 */
#include "engine/objects/Class.h"

COMPONENT_LIST(RegisterRopeParts, RopeScript, ThrowHook, LineThroughNodes, RopeLine, Rope2dLine, HookFollow,
               Tail)

namespace Location::SportClub {
COMPONENT_LIST(RegisterWireHandle, FollowWireDown)
}

void RegisterRopes() {
    RegisterRopeParts();
    Location::SportClub::RegisterWireHandle();
}
