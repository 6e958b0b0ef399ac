#pragma once

#include "location/core/ActivityTaker.h"

namespace Location::WaterClub {

/// Floats the big ring out along its path and back, with a doll in it. It waits while something with the tag
/// "Toy" touches its collider.
class MovementLifeBuoyController : public Component {
public:
    /// From the doll's arrival until the ring is back.
    bool Move() const { return move; }
    /// Seconds of a whole trip, without the wait before it and those for toys.
    float Time() const { return 2 * movementTime; }

    /// Begins a trip, unless one is under way.
    void MoveForward(Activity& target);
    /// The way home, with a short cut. There the doll climbs off.
    void MoveBack(Ref<Activity> target);

protected:
    void OnStarted() override;
    void OnContactEnter(const Engine::Contact& contact) override;
    void OnContactExit(const Engine::Contact& contact) override;

private:
    void Arrive(Ref<Activity> target);

    Ref<ActivityTaker> takerComponent;
    Ref<Object> pathHolder; ///< its children are the way out
    float movementTime = 5; ///< s for each way
    FIELDS(takerComponent, pathHolder, movementTime)

    std::vector<Vec3> forwardPath, backPath;
    bool move = false;
    int toysInTheWay = 0;
};

/// The place in the ring. It takes nobody while the ring travels.
class LifeBuoyTaker : public ActivityTaker {
public:
    bool IsCanUsed(const Activity&) override { return !controller->Move(); }
    void Action(Activity& target) override;

private:
    Ref<MovementLifeBuoyController> controller;
    FIELDS(controller)
};

} // namespace Location::WaterClub
