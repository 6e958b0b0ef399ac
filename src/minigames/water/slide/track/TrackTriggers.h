#pragma once

// What changes for a racer where the slide turns back or crosses itself. It stays so until another trigger.

#include "engine/draw/Particles.h"
#include "engine/physics/Collider.h"
#include "minigames/water/slide/track/TriggerFor.h"

namespace Game::WaterSlide {

class IParentSettable {
public:
    virtual ~IParentSettable() = default;
    virtual void SetParent(Ref<Transform> parent) = 0;
};

/// Lets triggers hang its object elsewhere; it stays where it is in the world.
class ComponentParentSettable : public Component, public IParentSettable {
public:
    void SetParent(Ref<Transform> parent) override { object->SetParent(parent ? parent->object : nullptr); }
};

class ParentSetTrigger : public TriggerFor<IParentSettable> {
    void OnEntered(IParentSettable& settable, const Engine::Contact&) override { settable.SetParent(parent); }

    Ref<Transform> parent;
    FIELDS(parent)
};

class IFlippable {
public:
    virtual ~IFlippable() = default;
    virtual void Flip() = 0;
};

/// Turns the doll round, behind a splash.
class CharacterFlip : public Component, public IFlippable {
public:
    void Flip() override;

private:
    Ref<Transform> flipPart;
    Ref<Engine::Particles> flipParticle;
    FIELDS(flipPart, flipParticle)
};

class FlipTrigger : public TriggerFor<IFlippable> {
    void OnEntered(IFlippable& flippable, const Engine::Contact&) override { flippable.Flip(); }
};

/// Marks those for whom a `CollisionSettingsTrigger` works.
class CollisionSettingsAllowed : public Component {};

/// Lets the one who enters pass through some walls, and no longer through others.
class CollisionSettingsTrigger : public TriggerFor<CollisionSettingsAllowed> {
    void OnEntered(CollisionSettingsAllowed&, const Engine::Contact& contact) override;

    std::vector<Ref<Engine::Collider>> disableCollisions, enableCollisions; ///< what stands in both is passed
    FIELDS(disableCollisions, enableCollisions)
};

} // namespace Game::WaterSlide
