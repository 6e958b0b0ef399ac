#pragma once

#include "engine/ui/Label.h"
#include "foundation/Interfaces.h"
#include "foundation/economy/AnimatedObjectsFlight.h"
#include "foundation/world/PositionCalculation.h"

namespace Game::Scripts::AnimatedObjectsFlightModule {

/// A game's own counter, into which what was won flies. Its object also carries a `ResourceItemFactory`.
class CollectorCounterView : public Component {
public:
    int Count() const { return count; }
    void SetCount(int to);
    /// Shows so many more, at once.
    void UpdateCount(int value) { SetCount(count + value); }
    /// Lets them fly from a point of the world; the count rises as they arrive. `positionCalculation` turns
    /// the point into the counter's world; without one the counter's own does.
    void PlayCollectAnimation(int count, Vec3 position,
                              Ref<Common::PositionCalculation> positionCalculation = nullptr);

    Event<> OnCompleted; ///< all of one call have arrived

private:
    Ref<Engine::Label> text;
    Ref<Common::PositionCalculation> positionCalculation;
    Ref<Transform> targetPosition; ///< none: this object
    AnimatedObjectsFlight flight;
    int count = 0;
    FIELDS(text, positionCalculation, targetPosition, flight, OnCompleted)
};

/// Shows on a counter what a collector picks up.
class CollectorToViewMediator : public Component {
public:
    /// In place of the one before.
    void SetCollector(Ref<Interfaces::ICollector<>> to);

private:
    void OnCollected(int count, Vec3 position);

    Ref<CollectorCounterView> collectorCounterView;
    Ref<Interfaces::ICollector<>> collector;
    FIELDS(collectorCounterView)
};

} // namespace Game::Scripts::AnimatedObjectsFlightModule
