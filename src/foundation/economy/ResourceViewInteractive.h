#pragma once

#include "foundation/economy/AnimatedObjectsFlight.h"
#include "foundation/economy/ResourceView.h"
#include "foundation/economy/ShowHideState.h"
#include "foundation/widgets/pulses/HeadShake.h"
#include "foundation/world/PositionCalculation.h"

namespace GameResources::AnimatedAccrualConsumption {

/// The counter on the screen. It slides into view when something is earned or spent, lets it fly in or out,
/// and slides away again. It only shows: the count is changed before.
///
/// On its object: a `ResourceView` whose `updateTextByEvent` is off, a `ShowHideState` and a
/// `ResourceItemFactory`.
class ResourceViewInteractive : public Component {
public:
    /// Flies `count` of them from a point of the world into the counter. Nothing when there is none.
    static void Accrue(int count, ResourceType resourceType, Vec3 spawnPosition) {
        OnCallAccrue.Raise(count, resourceType, spawnPosition);
    }
    /// Flies them out of it to what was bought.
    static void Consume(int count, ResourceType resourceType, Vec3 target) {
        OnCallConsume.Raise(count, resourceType, target);
    }

    /// Shakes it softly: there are too few of them.
    static void Refuse(ResourceType resourceType) { OnCallRefuse.Raise(resourceType); }

    static inline Event<int, ResourceType, Vec3> OnCallAccrue, OnCallConsume;
    static inline Event<ResourceType> OnCallRefuse;

    Event<> OnAnimationStart, OnAnimationComplete; ///< of each flight, in or out, also one of nothing
    Event<> OnResourceSpawn, OnResourceCollected;  ///< one of its icons leaves, or arrives

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    struct Operation {
        int count;
        Vec3 position;
    };

    void AddAccrue(int count, ResourceType type, Vec3 position) {
        Add(accrueOperations, count, type, position);
    }
    void AddConsume(int count, ResourceType type, Vec3 position) {
        Add(consumeOperations, count, type, position);
    }
    void ShakeHead(ResourceType type);
    void ComeIntoView();
    void Add(std::vector<Operation>& operations, int count, ResourceType type, Vec3 position);
    void OnStateChanged(ShowHideState::State state);
    void PlayOperations();
    void Fly(const Operation& operation, bool isEarned);
    void Count(int change);
    void EndFlight();

    Ref<Game::Scripts::Common::PositionCalculation>
        positionCalculation;          ///< from the world to the counter's own
    bool ignoreShowHideState = false; ///< it stands in view all the time
    float timeoutForHide = 1.25f;     ///< s after the last call
    Ref<Transform> icon;              ///< where they fly to and from
    Game::Scripts::AnimatedObjectsFlightModule::AnimatedObjectsFlight flight;
    FIELDS(positionCalculation, ignoreShowHideState, timeoutForHide, icon, flight, OnAnimationStart,
           OnAnimationComplete, OnResourceSpawn, OnResourceCollected)

    std::vector<Operation> accrueOperations, consumeOperations;
    Engine::Tween hopping;
    Game::Scripts::Components::HeadShake refusal;
    int flights = 0;
};

} // namespace GameResources::AnimatedAccrualConsumption
