#pragma once

#include "minigames/sport/bowling/lane/Arrow.h"
#include "minigames/sport/bowling/lane/SkittleSpawnController.h"
#include "physics3d/Body3D.h"
#include "physics3d/Contact3D.h"

namespace Game::Bowling {

/// The one ball of both bowlers. It rolls along z until it drops off the lane, and then is back, unseen.
class BowlingBall : public Component, public Engine::IContact3D {
public:
    Event<> ThrowBall;
    Event<> FirstContact; ///< once after each `SetPosition`
    Event<> InHole;       ///< it has gone, or has lain still on the lane for a while

    void SetPosition(float x);
    void Show(bool isPlayer);
    void Hide() { SetSeen(false); }
    /// With the force of the last throw.
    void Push();
    void SetForce(float force);

    void OnContactEnter3D(const Engine::Contact3D&) override;

protected:
    void OnCreated() override;
    void OnFrame() override;
    void OnPhysicsStep() override;

private:
    void Launch();
    void Return();
    void SetSeen(bool seen);

    float throwForce = 50;
    float deviation = 0;       ///< the most that a throw goes sideways, as a part of its force
    float minimalY = -1;       ///< below it the ball has left the lane
    float timeToResetBall = 1; ///< s from there until it is back; longer while a pin rocks
    Vec3 defaultPosition;
    Ref<SkittleSpawnController> pins;
    Paint player, opponent;
    Ref<Engine::Body3D> body;
    float timeGone = 0, timeAtRest = 0; ///< s
    bool isPushed = false, isRolling = false, tellsContact = false;
    FIELDS(throwForce, deviation, minimalY, timeToResetBall, defaultPosition, pins, player, opponent)
};

} // namespace Game::Bowling
