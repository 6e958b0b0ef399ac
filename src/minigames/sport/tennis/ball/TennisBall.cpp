#include "minigames/sport/tennis/ball/TennisBall.h"

#include "minigames/sport/tennis/rackets/RacketBase.h"

namespace Game::Tennis {

COMPONENT(TennisBall, Component)

void TennisBall::SetPosition(Vec3 position) {
    body->gravityScale = 0;
    body->Halt();
    transform->SetPosition(position);
}

void TennisBall::SetVelocity(Vec3 velocity) {
    body->gravityScale = gravityScale;
    body->spin = {};
    body->velocity = velocity;
}

void TennisBall::OnContactEnter3D(const Engine::Contact3D& contact) {
    if (contact.isTrigger) return TriggerEnter.Raise(contact.collider);
    // The racket first: if this touch ends the point, it must not hit the ball that then waits for the serve.
    if (const Ref<RacketBase> racket = contact.object.Get<RacketBase>()) racket->Meet(*this);
    CollisionEnter.Raise(contact);
}

} // namespace Game::Tennis
