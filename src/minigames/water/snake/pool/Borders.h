#pragma once

#include "engine/physics/Collider.h"

namespace ZudoZizo::Snake {

/// The pool's rectangle, and a margin inside it that lifebuoys and bots keep.
class Borders : public SettingsAsset {
public:
    float MinX() const { return minX; }
    float MaxX() const { return maxX; }
    float MinY() const { return minY; }
    float MaxY() const { return maxY; }

    /// Within the margin.
    Vec3 GetRandomPosition() const;
    /// The nearest point of the pool.
    Vec3 CheckBorders(Vec3 point) const { return Clamp(point, 0); }
    Vec3 CheckBordersWithOffset(Vec3 point) const { return Clamp(point, offset); }
    /// The point of the pool's edge that is nearest to one in the water.
    Vec3 NearestEdge(Vec3 point) const;
    /// True for a point OUTSIDE.
    bool CheckInBorders(Vec3 point) const { return Vec2(CheckBorders(point)) != Vec2(point); }

    FIELDS(minX, maxX, minY, maxY, offset)

private:
    Vec3 Clamp(Vec3 point, float margin) const;

    float minX = 0, maxX = 0, minY = 0, maxY = 0;
    float offset = 1.5f;
};

/// Keeps the pool's edges harmless until the doll has jumped over them.
class BordersActivator : public Component {
public:
    void Initialize() { Activate(true); }
    void Activate(bool on);

private:
    void OnCreated() override { Activate(false); }

    std::vector<Ref<Engine::Collider>> borderColliders;
    FIELDS(borderColliders)
};

} // namespace ZudoZizo::Snake
