#pragma once

#include "clubs/sport_water/water/river/ALongPoolObject.h"
#include "engine/draw/Animator.h"
#include "engine/draw/Particles.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Colliders.h"
#include "location/core/Places.h"

namespace Location::WaterClub {

/// A free life buoy as a rider of the river, and how it looks. It rocks while it lies on something with the
/// tag "WorkSpace".
class LifeBuoyController : public ALongPoolObject {
public:
    Ref<Engine::Sprite> BackPart() const { return backPart->sprite; }
    Ref<Engine::Sprite> FrontPart() const { return frontPart->sprite; }

    void EnableCollisionCollider(bool enable) { collisionCollider->SetEnabled(enable); }
    void EnableShadow(bool enable) { shadow->SetEnabled(enable); }
    void EnableOnWaterParticles(bool enable);

    FIELDS(collisionCollider, anim, backPart, frontPart, shadow, waterRingsParticle)

protected:
    void OnContactEnter(const Engine::Contact& contact) override { Trigger(contact, "Water"); }
    void OnContactExit(const Engine::Contact& contact) override { Trigger(contact, "Land"); }

private:
    void Trigger(const Engine::Contact& contact, const std::string& clip);

    Ref<Engine::CircleCollider> collisionCollider; ///< where it touches the ground
    Ref<Engine::Animator> anim;                    ///< may be none
    Ref<Engine::SpriteRenderer> backPart, frontPart, shadow;
    Ref<Engine::Particles> waterRingsParticle;
};

class LifeBuoyStartTakerInitializator : public AStartTakerInializator {
public:
    void SetTaker() { SetOnTaker(); }
};

/// A life buoy that lies about: it stays wherever it is dropped, and floats down the river. When a doll lets
/// go of it, it flies to where a finger last picked it up.
class LifeBuoyActivity : public MovableActivity {
public:
    void OnDragStart() override;
    void OnDragEnd() override;
    void BackOnStart() override;
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

    FIELDS(controller, startTakerInitializator)

protected:
    void OnStarted() override;
    void PlayStartDragSound() override;

private:
    void FloatOn(ActivityTaker& river);

    Ref<LifeBuoyController> controller;
    Ref<LifeBuoyStartTakerInitializator> startTakerInitializator;
    Vec3 firstStartPosition;
};

} // namespace Location::WaterClub
