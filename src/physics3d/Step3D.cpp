#include "physics3d/Simulation3D.h"

// One physics step. Nothing passes through anything because the step is cut into slices, as thin as the
// fastest two things that are about to meet need them. That also holds for what code moves, and for triggers.
namespace Engine {

constexpr float deepest = 0.5f; // of the way to their middles, that two may run into each other in a slice
constexpr int mostSlices = 100;

namespace {

/// Whether the boxes around two things overlap somewhere on their ways.
bool MayMeet(const Thing3D& a, const Thing3D& b, float seconds) {
    const btBroadphaseProxy &first = *a.rigid->getBroadphaseHandle(),
                            &second = *b.rigid->getBroadphaseHandle();
    const btVector3 way = ToBullet(a.Velocity() - b.Velocity()) * seconds;
    const float swing = (a.RimSpeed() + b.RimSpeed()) * seconds;
    for (int axis = 0; axis < 3; ++axis)
        if (first.m_aabbMin[axis] + std::min(way[axis], 0.f) - swing > second.m_aabbMax[axis] ||
            first.m_aabbMax[axis] + std::max(way[axis], 0.f) + swing < second.m_aabbMin[axis])
            return false;
    return true;
}

} // namespace

void Simulation3D::Run(float seconds) {
    Refresh();
    for (const auto& thing : things) thing->BeginStep();
    for (float left = seconds; left > 0;) {
        for (const auto& thing : things) thing->Launch(left);
        world.dynamics.updateAabbs();
        const float slices = std::ceil(left / std::max(SafeTime(left), seconds / mostSlices));
        const float slice = left / slices;
        left = slices > 1 ? left - slice : 0;

        for (const auto& thing : things) thing->Drive(1 / slices);
        for (const auto& joint : joints) joint->Pull(slice);
        world.dynamics.stepSimulation(slice, 0);
        WriteBack();

        // At once, so that a ball that code sends on its way starts from where it was hit.
        if (!pairs.Find(*world.dynamics.getDispatcher())) continue;
        pairs.TellBegun();
        Refresh();
    }
    pairs.TellEnded();
}

/// How long all may move before Bullet has to look again.
float Simulation3D::SafeTime(float left) const {
    float safe = left;
    for (size_t i = 0; i < things.size(); ++i)
        for (size_t j = 0; j < i; ++j) {
            const Thing3D &a = *things[i], &b = *things[j];
            if (!(a.body || b.body) || !MayMeet(a, b, left) || !BulletWorld::Meet(a, b)) continue;
            const float speed = Distance(a.Velocity(), b.Velocity()) + a.RimSpeed() + b.RimSpeed();
            if (speed > 0) safe = std::min(safe, (a.thinnest + b.thinnest) * deepest / speed);
        }
    return safe;
}

void Simulation3D::WriteBack() {
    for (const auto& thing : things) thing->WriteBack();
    for (const auto& joint : joints) joint->WriteBack();
}

} // namespace Engine
