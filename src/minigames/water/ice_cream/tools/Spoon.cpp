/*
 * Fills a spoon at a tub and empties it at the stand, each as a timed sequence with the spoon's
 * collider off. A tub passes its position and ball index to an empty spoon that touches it.
 * `iceCreamTaken` and `memoriedBallIndex` record the load together, from the first contact until
 * the ball has shrunk.
 */
#include "minigames/water/ice_cream/tools/Spoon.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/tween/Tween.h"

namespace IceCream {

using Engine::Tween;

COMPONENT(SpoonController, Component, OnStandCollisionAction)
COMPONENT(SpoonDragController, DragObjectController)
COMPONENT(IceCreamHolderController, Component)
COMPONENT(IceCreamHolderCollisionChecker, Component)

constexpr Vec2 overTub{0, 1.5f};

void SpoonController::OnIceCreamHolderCollisionAction(const Transform& iceHolderTransform,
                                                      int iceCreamIndex) {
    memoriedBallIndex = iceCreamIndex;
    // Set before the sequence starts, so the tubs' checker turns away further contacts while the
    // spoon is still moving.
    iceCreamTaken = true;
    Start(Scoop(Vec2(iceHolderTransform.Position())));
}

Steps SpoonController::Scoop(Vec2 tub) {
    const int index = memoriedBallIndex;
    EnableCollider(false);
    // A tub at (2, 1) brings the spoon to (2, 2.5); the ball starts to grow only once it is there.
    co_await Tween::Move(transform, tub + overTub, ballToCenterMovementSpeed);
    IncreaseBall(index);
    co_await Seconds(ballIncreaseSpeed);
    EnableCollider(true);
}

void SpoonController::OnStandCollisionAction() {
    if (memoriedBallIndex != noBall && iceCreamTaken) Start(PutDown());
}

Steps SpoonController::PutDown() {
    EnableCollider(false);
    ShrinkBall();
    co_await Seconds(ballIncreaseSpeed);
    EnableCollider(true);
    // Cleared last, because `ShrinkBall` and `GetIceCreamSprite` need the index while the ball is
    // still to be seen.
    iceCreamTaken = false;
    memoriedBallIndex = noBall;
}

void SpoonController::IncreaseBall(int index) {
    Tween::Scale(balls.at(size_t(index))->transform, 1, ballIncreaseSpeed);
}

void SpoonController::ShrinkBall() {
    if (memoriedBallIndex != noBall)
        Tween::Scale(balls.at(size_t(memoriedBallIndex))->transform, 0, ballIncreaseSpeed);
}

Ref<Engine::Sprite> SpoonController::GetIceCreamSprite() const {
    if (memoriedBallIndex == noBall) return nullptr;
    const auto picture = balls.at(size_t(memoriedBallIndex))->Get<Engine::SpriteRenderer>();
    return picture ? picture->sprite : nullptr;
}

void IceCreamHolderCollisionChecker::OnContactEnter(const Engine::Contact& contact) {
    const auto spoon = contact.object.Get<SpoonController>();
    if (spoon && !spoon->IceCreamTaken())
        spoon->OnIceCreamHolderCollisionAction(*iceCreamHolderController->transform,
                                               iceCreamHolderController->Index());
}

} // namespace IceCream
