#pragma once

#include "minigames/water/snake/casters/Caster2D.h"

namespace ZudoZizo::Snake {

/// `from` and `direction` count in the caster's own space.
struct Raycast2DSettings {
    Vec3 from;
    Vec2 direction{0, 1};
    float distance = 1;
    int maxHits = 1;
    Engine::LayerMask layerMask;
    FIELDS(from, direction, distance, maxHits, layerMask)
};

struct Circlecast2DSettings : Raycast2DSettings {
    float radius = 0; ///< 0 or less: the smallest that physics knows
    FIELDS(from, direction, distance, radius, maxHits, layerMask)
};

class Raycaster2D : public Caster2D {
public:
    Vec2 Direction() const override { return settings.direction; }
    void SetDirection(Vec2 to) override { settings.direction = to.Normalized(); }
    int MaxHitCount() const override { return settings.maxHits; }

private:
    int CastCommand(const Engine::Matrix& pose, std::span<Engine::RayHit> into) const override;

    Raycast2DSettings settings;
    FIELDS(Engine::As(settings, "m_settings"))
};

class Circlecaster2D : public Caster2D {
public:
    Vec2 Direction() const override { return settings.direction; }
    void SetDirection(Vec2 to) override { settings.direction = to.Normalized(); }
    int MaxHitCount() const override { return settings.maxHits; }

private:
    int CastCommand(const Engine::Matrix& pose, std::span<Engine::RayHit> into) const override;

    Circlecast2DSettings settings;
    FIELDS(Engine::As(settings, "m_settings"))
};

} // namespace ZudoZizo::Snake
