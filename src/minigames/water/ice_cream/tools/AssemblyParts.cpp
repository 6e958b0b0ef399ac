/*
 * Tilts a syrup bottle according to its distance from the pouring place, and turns it back when it
 * is let go.
 */
#include "minigames/water/ice_cream/tools/AssemblyParts.h"

#include "engine/tween/Tween.h"

namespace IceCream {

COMPONENT(AAssemblyPart, Component)
COMPONENT(TrayAssemblyPart, AAssemblyPart)
COMPONENT(BottleAssemblyPart, AAssemblyPart)

void BottleAssemblyPart::OnCreated() {
    startRotation = transform->LocalAngles();
    maxDistance = DistanceToFinish();
}

float BottleAssemblyPart::DistanceToFinish() const {
    return Distance(Vec2(transform->Position()), Vec2(finishPosition->Position()));
}

void BottleAssemblyPart::ChekRotation() {
    if (!canRotate || transform->Position().x <= 0) return;
    // 1 at the starting distance, 0 at the finish. With a `maxDistance` of 4 and 1 left it is
    // 0.25: a quarter of the way back to the start rotation.
    const float away = Engine::InverseLerp(0, maxDistance, DistanceToFinish());
    transform->SetLocalTurn(
        Mix(finishPosition->LocalTurn(), Engine::Quaternion::FromAngles(startRotation), away));
}

void BottleAssemblyPart::BackRotation() {
    canRotate = false;
    if (shower) shower->Stop();
    Engine::Tween::Turn(transform, startRotation, rotationSpeed);
}

} // namespace IceCream
