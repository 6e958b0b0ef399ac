#pragma once

#include "clubs/sport_water/water/river/ALongPoolObject.h"
#include "engine/draw/Animator.h"
#include "engine/draw/Particles.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Colliders.h"
#include "location/core/Places.h"

// What life buoys and water balls have in common.

namespace Location::WaterClub {

/// A thing that floats, as a rider of the river, and how it looks. It rocks while it lies on something with
/// the tag "WorkSpace".
class AFloatController : public ALongPoolObject {
public:
    void EnableCollisionCollider(bool enable) { collisionCollider->SetEnabled(enable); }
    void EnableShadow(bool enable) { shadow->SetEnabled(enable); }
    void EnableOnWaterParticles(bool enable);
    void SetAnimation(const std::string& clip);

    FIELDS(collisionCollider, anim, shadow, waterRingsParticle)

protected:
    void OnContactEnter(const Engine::Contact& contact) override { Trigger(contact, "Water"); }
    void OnContactExit(const Engine::Contact& contact) override { Trigger(contact, "Land"); }

private:
    void Trigger(const Engine::Contact& contact, const std::string& clip);

    Ref<Engine::CircleCollider> collisionCollider; ///< where it touches the ground
    Ref<Engine::Animator> anim;                    ///< may be none
    Ref<Engine::SpriteRenderer> shadow;
    Ref<Engine::Particles> waterRingsParticle;
};

/// It stays wherever it is dropped, and floats down the river. When a doll lets go of it, it flies to where a
/// finger last picked it up.
class AFloatActivity : public MovableActivity {
public:
    void OnDragStart() override;
    void OnDragEnd() override;
    void BackOnStart() override;
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

    FIELDS(controller, startTakerInitializator)

protected:
    /// Above these heights it lies beyond the far rim of the pool in that part of the club.
    struct PoolBacks {
        float left, middle, right;
    };

    explicit AFloatActivity(PoolBacks backs) : backs(backs) {}
    void OnStarted() override;
    void PlayStartDragSound() override;
    /// It hangs on a doll now.
    virtual void OnGiven() = 0;

    Ref<AFloatController> controller;

private:
    bool IsBehindPool(Vec2 at) const;
    void FloatOn(ActivityTaker& river);

    Ref<AStartTakerInializator> startTakerInitializator;
    PoolBacks backs;
    Vec3 firstStartPosition;
};

} // namespace Location::WaterClub
