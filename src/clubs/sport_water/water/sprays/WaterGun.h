#pragma once

#include "engine/draw/Particles.h"
#include "location/core/ActivityTaker.h"
#include "location/core/MovableActivity.h"

namespace Location::WaterClub {

/// A gun that sprays to the right while a doll stands at it. Only then a finger can aim it.
class WaterGunController : public Component {
public:
    void EnableGun(bool on);
    /// A finger takes hold of it; from then on it turns as far as the finger goes round it.
    void OnDragStart();
    void OnDrag();

    FIELDS(target, water, minAngle, maxAngle, minLifeTime, maxLifeTime, minXVelosity, maxXVelosity)

private:
    /// Degrees, as seen from the gun.
    float AngleOfFinger() const;

    Ref<Transform> target; ///< what turns
    Ref<Engine::Particles> water;
    float minAngle = 0, maxAngle = 60;            ///< degrees above level
    float minLifeTime = 0.9f, maxLifeTime = 1.9f; ///< s of a drop: the higher the longer
    float minXVelosity = 9, maxXVelosity = 10;    ///< units/s along the barrel: the higher the slower

    Vec2 screenPos;
    float angleOffset = 0; ///< degrees between the finger and the barrel
    bool canMove = false;
};

/// What a finger holds of it. It stays where it is.
class WaterGunActivity : public MovableActivity {
public:
    void OnDragStart() override;
    void OnDrag() override;
    void OnDragEnd() override;

    FIELDS(waterGunController)

private:
    Ref<WaterGunController> waterGunController;
};

/// Where the doll stands.
class WaterGunTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;

    FIELDS(controller)

private:
    Ref<WaterGunController> controller;
};

} // namespace Location::WaterClub
