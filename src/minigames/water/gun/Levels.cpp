/*
 * Brings targets onto the range in several patterns and reports when a pattern is over. A level
 * calls Expect with the number of its parts, and each part that ends calls CountOne; the last one
 * leads to CompleteLevel and so to OnCompleted. Parts are targets, or whole levels in
 * MultipleParallelTargetsLevel. Initialize must come before ActivateLevel, because Spawn needs the
 * factory and hands the handler to each target.
 */
#include "minigames/water/gun/Levels.h"

#include "engine/tween/Timeline.h"
#include "foundation/patterns/EnumerableExtensions.h"

namespace Game::WaterClub::WaterGun::Scripts {

using Engine::Ease, Engine::Tween;

COMPONENT(TargetsLevel, Component)
COMPONENT(GlidingTargetsLevel, TargetsLevel)
COMPONENT(LineMovementTargetsLevel, GlidingTargetsLevel)
COMPONENT(EndlessLineMovementTargetsLevel, GlidingTargetsLevel)
COMPONENT(LineNoMovementTargetsLevel, TargetsLevel)
COMPONENT(MultipleParallelTargetsLevel, TargetsLevel)

constexpr float leastBob = 0.15f, deepestBob = 0.3f;    // units
constexpr float quickestBob = 0.75f, slowestBob = 0.9f; // s for one way
constexpr float riseTime = 0.25f;                       // s

void TargetsLevel::Initialize(Ref<TargetsFactory> factory, Ref<IHittableDestroyHandler> handler) {
    targetsFactory = std::move(factory);
    hittableDestroyHandler = std::move(handler);
}

Target& TargetsLevel::Spawn(const TargetSpawnInfo& point, Vec3 offset) {
    Target& target =
        *targetsFactory->CreateTarget(EnumerableExtensions::GetRandomElement(point.possibleTargets));
    target.Initialize(point.sortingOrder, point.transform->Position() + offset, hittableDestroyHandler);
    return target;
}

void TargetsLevel::CountOne() {
    // Three parts go 3, 2, 1, 0 and complete at 0; a further call changes nothing, where an
    // unsigned count would wrap round. The count is 0 before CompleteLevel runs, so a listener may
    // activate the level again at once.
    if (partsLeft > 0 && --partsLeft == 0) CompleteLevel();
}

Target& GlidingTargetsLevel::Launch(const TargetSpawnInfo& point) {
    Target& target = Spawn(point);
    const float low = target.transform->Position().y - Random::Float(leastBob, deepestBob);
    Tween::MoveY(target.transform, low, Random::Float(quickestBob, slowestBob))
        .Ease(Ease::Linear)
        .BackAndForth();
    // BySpeed makes the last number a speed: 12 units at 3 units/s take 4 s. A target that gets to
    // the end leaves by the same Destroy as one that was hit, so both are counted.
    Tween::MoveX(target.transform, endPoint->Position().x, targetMoveSpeed)
        .BySpeed()
        .Ease(Ease::Linear)
        .Then(&target, &Target::Destroy);
    return target;
}

void LineMovementTargetsLevel::ActivateLevel() {
    // All points are counted before the first launch. Otherwise a target that is gone early could
    // complete the level while others are still to come.
    Expect(targetSpawnInfos.size());
    Start(LaunchAll());
}

Steps LineMovementTargetsLevel::LaunchAll() {
    for (const auto& point : targetSpawnInfos) {
        Launch(*point).onDestroyed.Add(this, [this] { CountOne(); });
        co_await Engine::PhysicsSeconds(spawnDelay);
    }
}

Steps EndlessLineMovementTargetsLevel::LaunchForEver() {
    while (true) {
        // Nothing is counted here, so a MultipleParallelTargetsLevel that holds this level doesn't
        // complete either.
        Launch(*targetSpawnInfo);
        co_await Engine::PhysicsSeconds(spawnDelay);
    }
}

void LineNoMovementTargetsLevel::ActivateLevel() {
    Expect(targetSpawnInfos.size());
    float delay = 0;
    for (const auto& point : targetSpawnInfos) {
        Target* target = &Spawn(*point, spawnPosDiff);
        // Can't be hit until it is up. The delays add up: of four targets, the last starts after
        // 0.75 s and can be hit after 1 s.
        target->isCanHit = false;
        target->onDestroyed.Add(this, [this] { CountOne(); });
        // For a target that was hit before, this second Destroy does nothing.
        Engine::Timeline(target).CallAt(timeToDestroy, target, &Target::Destroy).PhysicsTime();
        Tween::Move(target->transform, point->transform->Position(), riseTime)
            .Delay(delay)
            .Then(target, [target] { target->isCanHit = true; });
        delay += riseTime;
    }
}

void MultipleParallelTargetsLevel::Initialize(Ref<TargetsFactory> factory,
                                              Ref<IHittableDestroyHandler> handler) {
    // Passed on as copies, not moved, because the loop below still needs both.
    TargetsLevel::Initialize(factory, handler);
    for (const auto& level : targetsLevels) level->Initialize(factory, handler);
}

void MultipleParallelTargetsLevel::ActivateLevel() {
    Expect(targetsLevels.size());
    for (const auto& level : targetsLevels) {
        level->OnCompleted.Add(&links, [this] { CountOne(); });
        level->ActivateLevel();
    }
}

void MultipleParallelTargetsLevel::CompleteLevel() {
    // Before the event, since a listener may activate this level again at once: links dropped
    // afterwards would include the new ones, and links never dropped would count each part twice.
    links.Drop();
    TargetsLevel::CompleteLevel();
}

} // namespace Game::WaterClub::WaterGun::Scripts
