#pragma once

#include "minigames/water/gun/Target.h"

namespace Game::WaterClub::WaterGun::Scripts {

/// One turn of targets on the range. It can be activated again when it has completed.
class TargetsLevel : public Component {
public:
    Event<> OnCompleted;

    virtual void Initialize(Ref<TargetsFactory> factory, Ref<IHittableDestroyHandler> handler);
    virtual void ActivateLevel() = 0;

protected:
    virtual void CompleteLevel() { OnCompleted.Raise(); }
    /// A target of one of the point's kinds, `offset` away from it.
    Target& Spawn(const TargetSpawnInfo& point, Vec3 offset = {});
    /// Completes the level when so many parts have called `CountOne`; never, when there are none.
    void Expect(size_t parts) { partsLeft = parts; }
    void CountOne();

private:
    Ref<TargetsFactory> targetsFactory;
    Ref<IHittableDestroyHandler> hittableDestroyHandler;
    size_t partsLeft = 0;
};

/// Its targets bob across the range, one behind the other.
class GlidingTargetsLevel : public TargetsLevel {
protected:
    Target& Launch(const TargetSpawnInfo& point);

    float spawnDelay = 1; ///< s

private:
    Ref<Transform> endPoint;   ///< only its x counts
    float targetMoveSpeed = 3; ///< units/s
    FIELDS(endPoint, spawnDelay, targetMoveSpeed)
};

/// One target for each point; complete when all are gone.
class LineMovementTargetsLevel : public GlidingTargetsLevel {
public:
    void ActivateLevel() override;

private:
    Steps LaunchAll();

    std::vector<Ref<TargetSpawnInfo>> targetSpawnInfos;
    FIELDS(targetSpawnInfos)
};

/// Never completes: no level after it is played.
class EndlessLineMovementTargetsLevel : public GlidingTargetsLevel {
public:
    void ActivateLevel() override { Start(LaunchForEver()); }

private:
    Steps LaunchForEver();

    Ref<TargetSpawnInfo> targetSpawnInfo;
    FIELDS(targetSpawnInfo)
};

/// Its targets rise one after the other, and all sink together.
class LineNoMovementTargetsLevel : public TargetsLevel {
public:
    void ActivateLevel() override;

private:
    std::vector<Ref<TargetSpawnInfo>> targetSpawnInfos;
    float timeToDestroy = 3;     ///< s from the activation; each target takes a quarter of a second to rise
    Vec3 spawnPosDiff{0, -3, 0}; ///< where they wait
    FIELDS(targetSpawnInfos, timeToDestroy, spawnPosDiff)
};

/// Several levels at once; complete when all of them are.
class MultipleParallelTargetsLevel : public TargetsLevel {
public:
    void Initialize(Ref<TargetsFactory> factory, Ref<IHittableDestroyHandler> handler) override;
    void ActivateLevel() override;

private:
    void CompleteLevel() override;

    std::vector<Ref<TargetsLevel>> targetsLevels;
    FIELDS(targetsLevels)

    Connections links; ///< to its levels, while it is active
};

} // namespace Game::WaterClub::WaterGun::Scripts
