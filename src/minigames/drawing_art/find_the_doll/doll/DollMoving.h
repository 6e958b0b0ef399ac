#pragma once

#include "engine/tween/Tween.h"
#include "minigames/drawing_art/find_the_doll/doll/StayPoints.h"

namespace ArtClub::FindTheDoll {

class DollAnimation;

/// Turns a doll round. Unturned she faces left.
class DollFlipper : public Component {
public:
    void Flip(bool value);
    bool IsFlipped() const { return isFlipped; }

private:
    bool isFlipped = false;
};

/// Walks a doll from one stay point to the next, with a rest at each.
class DollMoving : public Component {
public:
    bool InTriggerObject = false; ///< she is busy with a prop, and does not set out by herself

    void SetPointsList(Ref<StayPoints> points) { stayPointsList = std::move(points); }
    void StartRandomMove();
    /// Her rest begins anew.
    void StopRandomMoving();
    void KillMoving() { moveRoutine.Kill(); }
    /// Returns how long it takes; only the way sideways counts.
    float MoveToPosition(Vec3 point, Callback<> action = {});
    /// Keeps the point for her walk and her rest.
    void MoveToPosition(StayPoint& point, Callback<> action);
    /// A short step; returns how long it takes.
    float MoveToPositionLocal(Vec3 point, Callback<> action);
    void InFinalPosition();
    void XFlip(bool flip) { flipper->Flip(flip); }
    /// Sideways. Also turns her to the point.
    float Distance(Vec3 point);
    float FixedSpeed(float distance) const { return distance / perSpeed; }
    bool InMove() const { return inMove; }

protected:
    void OnCreated() override { timeToNextMove = secToResetMove; }
    void OnStarted() override;
    void OnFrame() override;

private:
    void Run(Engine::Tween move, Callback<> action);
    void BeginRest();

    Ref<DollAnimation> dollAnimation;
    Ref<DollFlipper> flipper;
    float secToResetMove = 3; ///< s of rest between two walks
    float perSpeed = 1.25f;   ///< units/s; of the slowest, until each has drawn her own
    Ref<StayPoints> stayPointsList;
    float timeToNextMove = 0;
    Engine::Tween moveRoutine;
    bool inMove = false;
    FIELDS(dollAnimation, flipper, secToResetMove, perSpeed)
};

} // namespace ArtClub::FindTheDoll
