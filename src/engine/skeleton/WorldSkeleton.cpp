#include "engine/skeleton/WorldSkeleton.h"

namespace Engine {

COMPONENT(WorldSkeleton, Component)

void WorldSkeleton::OnFrame() {
    if (!frozen) Advance(Time::Delta());
}

} // namespace Engine
