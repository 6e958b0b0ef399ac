/*
 * Lets a diamond fly to a magnet or be taken by a collector that enters its trigger; the collector
 * then counts it, hides it and reports its worth.
 */
#include "minigames/water/slide/bonuses/Diamonds.h"

#include "framework/audio/AudioController.h"

namespace Game::WaterSlide {

COMPONENT(DiamondCollectable, Component)
COMPONENT(Collector, Component)

constexpr float flightTime = 0.5f; // s to the magnet

void DiamondCollectable::Activate(Ref<Transform> magnet) {
    if (object->IsShown()) FlyToMagnet(*this, std::move(magnet), flightTime);
}

void DiamondCollectable::OnEntered(IDiamondCollector& collector, const Engine::Contact&) {
    collector.Collect(*this);
    KOZ::AudioController::PlaySound("SFX_take_crystal");
}

void Collector::Collect(DiamondCollectable& collectable) {
    animationStateMachineHandler->Enter<BonusTakeState>();
    // Added before OnCollected is raised, so a listener that reads TotalCount() finds this diamond
    // already in it.
    totalCount += collectable.count;
    collectable.object->SetActive(false);
    OnCollected.Raise(collectable.count, transform->Position());
}

} // namespace Game::WaterSlide
