#pragma once

#include "engine/physics/Collider.h"
#include "foundation/world/ContactRelays.h"
#include "minigames/water/slide/animation/AnimationStateMachine.h"
#include "minigames/water/slide/track/TriggerFor.h"

namespace Game::WaterSlide {

class IMagnetizable {
public:
    virtual ~IMagnetizable() = default;
    virtual void Activate(Ref<Transform> magnet) = 0;
};

/// Lets an object fly to the magnet, wherever that goes meanwhile, and stay with it until it is taken: who
/// jumps takes nothing before she lands.
void FlyToMagnet(Component& thing, Ref<Transform> magnet, float seconds);

class FlyableMagnetizableObject : public Component, public IMagnetizable {
public:
    void Activate(Ref<Transform> magnet) override;

private:
    float flightDuration = 0.5f; ///< s
    FIELDS(flightDuration)
};

/// Pulls what is near to the racer for a while, each thing once in a race.
class Magnet : public Component {
public:
    Event<> OnActivate;

    /// While it is on, a second call does not make it last longer.
    void Activate();
    float Duration() const { return duration; }

    void OnCreated() override { relay->OnEnter.Add(this, &Magnet::Attract); }

private:
    void Attract(Engine::Collider& other);

    Ref<Scripts::Common::TriggerEnterRelay> relay;
    Ref<Engine::Collider> collider; ///< how far it reaches; off at first
    float duration = 5;             ///< s
    Ref<AnimationStateMachine> animationStateMachine;
    std::vector<Ref<IMagnetizable>> magnetizables;
    FIELDS(relay, collider, duration, animationStateMachine, OnActivate)
};

/// The magnet that lies on the slide.
class MagnetActivator : public TriggerFor<Magnet> {
    void OnEntered(Magnet& magnet, const Engine::Contact&) override;
};

} // namespace Game::WaterSlide
