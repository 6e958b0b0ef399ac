/*
 * Watches one zone for the ball and reports its speed, either on entry or from the next OnFrame.
 */
#include "minigames/water/volleyball/hitting/BallInTriggerChecker.h"

#include "engine/physics/Contact.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(BallInTriggerChecker, Component)

void BallInTriggerChecker::OnContactEnter(const Engine::Contact& contact) {
    const Ref<Ball> entered = contact.object.Get<Ball>();
    if (!entered) return;
    // Kept before the report, as listeners may ask for the ball at once.
    ball = entered;
    if (!checkWithNegativeVelocity || ball->Velocity().y <= 0) Report();
}

void BallInTriggerChecker::OnContactExit(const Engine::Contact& contact) {
    // Other objects leaving the zone do not end the ball's visit.
    if (!ball || ball->object != &contact.object) return;
    isCalled = false;
    ball = nullptr;
}

void BallInTriggerChecker::OnFrame() {
    if (ball && !isCalled) Report();
}

void BallInTriggerChecker::Report() {
    // Keeps OnFrame from reporting the same visit again.
    isCalled = true;
    BallEntered.Raise(ball->Velocity().Length());
}

} // namespace Game::WaterClub::Volleyball::Scripts
