#pragma once

#include "minigames/water/snake/pool/Borders.h"
#include "minigames/water/snake/pool/Lifebuoy.h"

namespace ZudoZizo::Snake {

/// Strews lifebuoys over the pool, and lists those that were never taken.
class ObjectSpawner : public Component {
public:
    Event<> CollectAllObjects; ///< the last listed one has been taken

    void Init(int count);
    /// Whether each one that is taken is replaced.
    void IsNeedSwpawn(bool on) { isSpawn = on; }
    const std::vector<Ref<Lifebuoy>>& Lifebuoys() const { return lifebuoys; }

    /// The nearest that is at least `radius` away; the later of equals. May be none.
    Ref<Lifebuoy> GetNearestTransform(Vec3 point, float radius) const;
    /// The nearest within `radius` that lies ahead; at an `angle` of 90 it may lie half a unit behind.
    Ref<Lifebuoy> GetNearestTransform(Vec3 point, float radius, Vec3 direction, float angle) const;

private:
    void CreateObject();
    void RemoveObject(Ref<Lifebuoy> lifebuoy);
    /// `fits` is asked with the way from `point` to each.
    Ref<Lifebuoy> Nearest(Vec3 point, auto fits) const;

    Ref<Borders> borders;
    Ref<Object> parent;
    Ref<Lifebuoy> prefabs;
    std::vector<Ref<Engine::Sprite>> objects;
    std::vector<Ref<Lifebuoy>> lifebuoys;
    bool isSpawn = false;
    FIELDS(borders, parent, prefabs, objects, isSpawn)
};

} // namespace ZudoZizo::Snake
