#pragma once

#include "physics3d/Body3D.h"
#include "physics3d/Contact3D.h"

namespace Game::Tennis {

/// It hovers where it is put, and falls once it has been hit.
class TennisBall : public Component, public Engine::IContact3D {
public:
    Event<const Engine::Contact3D&> CollisionEnter; ///< with a racket: when that has sent it on its way
    Event<const Engine::Collider3D&> TriggerEnter;

    void SetPosition(Vec3 position);
    void SetVelocity(Vec3 velocity);

    void OnContactEnter3D(const Engine::Contact3D& contact) override;

protected:
    void OnCreated() override { body = Get<Engine::Body3D>(); }

private:
    float gravityScale = 1; ///< in flight
    Ref<Engine::Body3D> body;
    FIELDS(gravityScale)
};

} // namespace Game::Tennis
