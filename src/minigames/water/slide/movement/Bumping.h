#pragma once

#include "engine/physics/Body.h"
#include "engine/physics/Contact.h"

namespace Game::WaterSlide {

enum class ForceMode { Force, Impulse };

/// A toy that floats on the slide and stays there, however often it is bumped.
class PushableObject : public Component {
public:
    Vec2 Position() const { return body->Position(); }
    void Push(Vec2 force, ForceMode mode);

private:
    Ref<Engine::Body> body;
    FIELDS(body)
};

/// Lets a racer and the toy that she bumps into bounce apart.
class CollisionForce : public Component {
public:
    void OnContactEnter(const Engine::Contact& contact) override;

private:
    Ref<Engine::Body> self;
    float forceAmount = 2;
    FIELDS(self, forceAmount)
};

/// One of the sounds of something blown up that is hit.
void PlayHitSound(Vec3 position);

} // namespace Game::WaterSlide
