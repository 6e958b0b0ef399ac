#pragma once

#include "engine/physics/Contact.h"

namespace Game::Scripts::Common {

/// Tells others when something enters a trigger of its object.
class TriggerEnterRelay : public Component {
public:
    Event<Engine::Collider&> OnEnter; ///< with the other one

    void OnContactEnter(const Engine::Contact& contact) override;
    FIELDS(OnEnter)
};

/// Tells others when something bumps into its object.
class CollisionEnterRelay : public Component {
public:
    Event<const Engine::Contact&> OnEnter;

    void OnContactEnter(const Engine::Contact& contact) override;
    FIELDS(OnEnter)
};

} // namespace Game::Scripts::Common
