/*
 * Pulls things to a racer for a limited time. Touching the activator switches on the magnet's
 * collider; whatever the relay reports goes to Attract, which starts a thing's flight and
 * remembers it so that it is not started twice.
 */
#include "minigames/water/slide/bonuses/Magnet.h"

#include "foundation/time/CoroutineExtensions.h"

namespace Game::WaterSlide {

using Scripts::Extensions::CoroutineExtensions;

COMPONENT(FlyableMagnetizableObject, Component)
COMPONENT(Magnet, Component)
COMPONENT(MagnetActivator, Component)

void FlyToMagnet(Component& thing, Ref<Transform> magnet, float seconds) {
    // The start is fixed here, but the magnet's position is read at each call: at part 0.5 the
    // thing is halfway between its start and where the magnet is now.
    const auto fly = [&thing, magnet, start = thing.transform->Position()](float part) {
        thing.transform->SetPosition(Engine::Mix(start, magnet->Position(), part));
    };
    const auto stay = [&thing, fly] {
        // Part 1 is the magnet's own position, so repeating it keeps the thing on a magnet that
        // moves on.
        CoroutineExtensions::RepeatingCall(thing, 0, 0, {&thing, [fly] { fly(1); }});
    };
    CoroutineExtensions::LerpUpdate(thing, seconds, {&thing, fly}, std::identity(), {&thing, stay});
}

void FlyableMagnetizableObject::Activate(Ref<Transform> magnet) {
    if (object->IsShown()) FlyToMagnet(*this, std::move(magnet), flightDuration);
}

void Magnet::Activate() {
    animationStateMachine->Enter<BonusTakeState>();
    collider->SetEnabled(true);
    CoroutineExtensions::DelayedCall(*this, duration, {this, [this] { collider->SetEnabled(false); }});
    OnActivate.Raise();
}

void Magnet::Attract(Engine::Collider& other) {
    const Ref<IMagnetizable> thing = other.Get<IMagnetizable>();
    if (!thing || std::ranges::count(magnetizables, thing) > 0) return;
    thing->Activate(transform);
    magnetizables.push_back(thing);
}

void MagnetActivator::OnEntered(Magnet& magnet, const Engine::Contact&) {
    object->SetActive(false);
    magnet.Activate();
}

} // namespace Game::WaterSlide
