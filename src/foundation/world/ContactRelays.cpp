#include "foundation/world/ContactRelays.h"

#include "engine/physics/Collider.h"

namespace Game::Scripts::Common {

COMPONENT(TriggerEnterRelay, Component)
COMPONENT(CollisionEnterRelay, Component)

void TriggerEnterRelay::OnContactEnter(const Engine::Contact& contact) {
    if (contact.isTrigger) OnEnter.Raise(contact.collider);
}

void CollisionEnterRelay::OnContactEnter(const Engine::Contact& contact) {
    if (!contact.isTrigger) OnEnter.Raise(contact);
}

} // namespace Game::Scripts::Common
