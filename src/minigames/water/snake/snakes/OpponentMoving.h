#pragma once

#include "foundation/curves/Vector2DIrectionInterpolator.h"
#include "minigames/water/snake/casters/Caster2D.h"
#include "minigames/water/snake/pool/ObjectSpawner.h"
#include "minigames/water/snake/snakes/BasePlayer.h"
#include "minigames/water/snake/snakes/PlayerAnimation.h"

namespace ZudoZizo::Snake {

/// A bot: swims from lifebuoy to lifebuoy, bends away from snakes that its feelers touch, and keeps off the
/// pool's edge.
class OpponentMoving : public Component, public IMoveble {
public:
    /// Before `Init`.
    void SetLinkForObjectSpawn(Ref<ObjectSpawner> to) { spawner = std::move(to); }
    void Init() override;
    void Stop() override { isMoving = false; }

    /// Aims at the nearest lifebuoy beyond its radius.
    void ResetTarget();
    /// Aims at the nearest one ahead within its radius; false, and no aim, when there is none.
    bool GetTargetByAngel(float angle);

private:
    void OnFrame() override;
    void Aim(Ref<Lifebuoy> at);
    void FollowTarget();
    void AvoidSnakes();
    bool IsOtherSnake(const Object& thing) const;
    void Swim();

    Ref<PlayerAnimation> animation;
    Ref<SnakeTail> tail;
    Ref<Borders> borders;
    float rotateSpeed = 5;
    float speed = 0.98f; ///< lower is faster, as for the player
    float radius = 5;
    float maxAngle = 90;                  ///< degrees
    std::vector<Ref<Caster2D>> caster2Ds; ///< the first is turned with the heading
    Curve distanceToInfluence;

    Ref<ObjectSpawner> spawner;
    bool isMoving = false;
    bool hasTarget = false; ///< also: it is free to look for one
    Ref<Lifebuoy> lifebuoy;
    Vec2 direction{-1, 0}; ///< where it wants to go
    Vector2DIrectionInterpolator interpolator{{}};
    FIELDS(animation, tail, borders, rotateSpeed, speed, radius, maxAngle, caster2Ds, distanceToInfluence)
};

} // namespace ZudoZizo::Snake
