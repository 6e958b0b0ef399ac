#include "engine/skeleton/WorldSkeleton.h"

#include "engine/draw/DrawnPlace.h"

namespace Engine {

COMPONENT(WorldSkeleton, Renderer)

void WorldSkeleton::OnCreated() {
    Renderer::OnCreated();
    GetSkeleton();
}

void WorldSkeleton::OnFrame() {
    if (!frozen) Advance(Time::Delta());
}

void WorldSkeleton::Draw(DrawList& list) { DrawParts(list, DrawnPlace(*transform), color, material); }

Rect WorldSkeleton::Bounds() const {
    // Being asked brings the pose up to date, which changes nothing that can be seen from outside.
    return BoundsOf(const_cast<WorldSkeleton*>(this)->PosedBounds(), transform->World());
}

} // namespace Engine
