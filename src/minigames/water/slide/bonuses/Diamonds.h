#pragma once

#include "foundation/Interfaces.h"
#include "minigames/water/slide/bonuses/Magnet.h"

namespace Game::WaterSlide {

class DiamondCollectable;
using IDiamondCollector = Scripts::Interfaces::ICollector<DiamondCollectable>;

/// A diamond on the slide. It stays where it is for a racer without a collector.
class DiamondCollectable : public TriggerFor<IDiamondCollector>, public IMagnetizable {
public:
    int count = 5; ///< what it is worth

    void Activate(Ref<Transform> magnet) override;
    FIELDS(count)

private:
    void OnEntered(IDiamondCollector& collector, const Engine::Contact&) override;
};

/// Picks up and counts the player's diamonds.
class Collector : public Component, public IDiamondCollector {
public:
    void Initialize(Ref<IStateMachineHandler> handler) { animationStateMachineHandler = std::move(handler); }
    void Collect(DiamondCollectable& collectable) override;
    int TotalCount() const override { return totalCount; }

private:
    Ref<IStateMachineHandler> animationStateMachineHandler;
    int totalCount = 0;
};

} // namespace Game::WaterSlide
