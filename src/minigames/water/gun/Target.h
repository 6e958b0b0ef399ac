#pragma once

#include "engine/draw/Sorted.h"

namespace Game::WaterClub::WaterGun::Scripts {

enum class TargetType { Default = 0, Bomb = 1 };

/// What the water can hit.
class IHittable {
public:
    virtual ~IHittable() = default;
    virtual void OnHit() = 0;
};

/// Is told of each target that was hit, once.
class IHittableDestroyHandler {
public:
    virtual ~IHittableDestroyHandler() = default;
    virtual void Handle(Vec3 position, TargetType targetType) = 0;
};

/// A figure on a stick, or a bomb. Its position is the foot of the stick.
class Target : public Component, public IHittable {
public:
    TargetType targetType = TargetType::Default;
    bool isCanHit = true;
    Ref<Transform> head; ///< what one aims at
    Event<> onHit;       ///< for its own show
    Event<> onDestroyed; ///< it has shrunk away, hit or not

    void Initialize(int sortingOrder, Vec3 position, Ref<IHittableDestroyHandler> handler);
    void OnHit() override;
    /// Shrinks away. One that was not hit can still be hit meanwhile.
    void Destroy();
    bool IsLeaving() const { return isDestroying; }

private:
    Ref<Engine::SortingGroup> sortingGroup;
    FIELDS(sortingGroup, targetType, head, onHit)

    Ref<IHittableDestroyHandler> hittableDestroyHandler;
    bool isDestroying = false;
};

/// A point of the range at which targets appear.
class TargetSpawnInfo : public Component {
public:
    std::vector<TargetType> possibleTargets; ///< one is drawn each time; none: always an ordinary target
    int sortingOrder = 0;

    FIELDS(possibleTargets, sortingOrder)
};

class TargetsFactory : public Component {
public:
    /// Any of the templates of that kind. Throws when there is none.
    Ref<Target> CreateTarget(TargetType targetType) const;

private:
    std::vector<Ref<Target>> targetPrefabs;
    FIELDS(targetPrefabs)
};

} // namespace Game::WaterClub::WaterGun::Scripts
