#pragma once

#include "engine/tween/Tween.h"
#include "foundation/economy/ResourceItemFactory.h"

namespace Game::Scripts::AnimatedObjectsFlightModule {

/// A burst of things that fly to a counter or away from it, each for its part of a number.
struct AnimatedObjectsFlight {
    int maxCount = 10; ///< more never fly, whatever the number
    /// First they burst apart, so far at most: world units, or hundreds of units of a canvas over all
    /// cameras.
    float dropRadius = 1;
    float dropDuration = 0.3f;      ///< s
    float pathDuration = 1;         ///< s for the way from there
    float delayBetweenItems = 0.1f; ///< s
    /// When one leaves and when it arrives; silent while much else sounds.
    std::string audioNameOnSpawn = "counter0", audioNameOnCollected = "Collect";

    using Landing = std::function<void(int part)>;
    /// `onSpawn` and `onCollected` get the part of each thing when it leaves and when it arrives. Add `Then`
    /// for the end of all. It ends without a word when `owner` goes.
    Engine::Tween Play(Component& owner,
                       GameResources::AnimatedAccrualConsumption::ResourceItemFactory& items, int count,
                       Vec3 from, Vec3 to, Landing onSpawn, Landing onCollected) const;

    FIELDS(maxCount, dropRadius, dropDuration, pathDuration, delayBetweenItems, audioNameOnSpawn,
           audioNameOnCollected)
};

} // namespace Game::Scripts::AnimatedObjectsFlightModule
