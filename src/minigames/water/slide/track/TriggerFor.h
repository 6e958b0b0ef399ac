#pragma once

#include "engine/physics/Contact.h"

namespace Game::WaterSlide {

/// A trigger that cares only for colliders whose own object carries a `Visitor`.
template <class Visitor> class TriggerFor : public Component {
public:
    void OnContactEnter(const Engine::Contact& contact) override {
        if (!contact.isTrigger) return;
        if (const Ref<Visitor> visitor = contact.object.Get<Visitor>()) OnEntered(*visitor, contact);
    }

protected:
    virtual void OnEntered(Visitor& visitor, const Engine::Contact& contact) = 0;
};

} // namespace Game::WaterSlide
