/*
 * Creates lifebuoys at random places in the pool and keeps a list of them. Each reports through
 * `Hitted` that it was taken and leaves the list; an empty list is announced, and with spawning on
 * a new one is made. The searches go over this list alone, so they do not find lifebuoys that a
 * tail has let go.
 */
#include "minigames/water/snake/pool/ObjectSpawner.h"

#include "foundation/patterns/EnumerableExtensions.h"

namespace ZudoZizo::Snake {

COMPONENT(ObjectSpawner, Component)

void ObjectSpawner::Init(int count) {
    for (; count > 0; --count) CreateObject();
}

void ObjectSpawner::CreateObject() {
    const auto lifebuoy = Engine::CopyAt(*prefabs, borders->GetRandomPosition(), parent.Get());
    lifebuoy->SetImage(EnumerableExtensions::GetRandomElement(objects));
    lifebuoy->Hitted.Add(this, &ObjectSpawner::RemoveObject);
    lifebuoys.push_back(lifebuoy);
}

void ObjectSpawner::RemoveObject(Ref<Lifebuoy> lifebuoy) {
    if (std::erase(lifebuoys, lifebuoy) == 0) return; // it came out of a tail
    if (lifebuoys.empty()) CollectAllObjects.Raise();
    if (isSpawn) CreateObject();
}

Ref<Lifebuoy> ObjectSpawner::Nearest(Vec3 point, auto fits) const {
    Ref<Lifebuoy> nearest;
    float best = std::numeric_limits<float>::max();
    for (const auto& lifebuoy : lifebuoys) {
        const Vec3 way = lifebuoy->transform->Position() - point;
        if (way.LengthSquared() > best || !fits(way)) continue;
        nearest = lifebuoy;
        best = way.LengthSquared();
    }
    return nearest;
}

Ref<Lifebuoy> ObjectSpawner::GetNearestTransform(Vec3 point, float radius) const {
    return Nearest(point, [&](Vec3 way) { return way.LengthSquared() >= radius * radius; });
}

Ref<Lifebuoy> ObjectSpawner::GetNearestTransform(Vec3 point, float radius, Vec3 direction,
                                                 float angle) const {
    // The angle becomes a distance ahead, since `way` is not normalized. With a `direction` of
    // length 1, 90 gives -0.5, 180 gives 0 and 360 gives 1, so a larger angle is stricter.
    const float leastAhead = std::clamp(angle, 0.f, 360.f) / 180 - 1;
    return Nearest(point, [&](Vec3 way) {
        return way.LengthSquared() <= radius * radius && Dot(direction, way) >= leastAhead;
    });
}

} // namespace ZudoZizo::Snake
