#include "minigames/drawing_art/find_the_doll/doll/DollController.h"

#include "minigames/drawing_art/find_the_doll/doll/TriggerObject.h"

namespace ArtClub::FindTheDoll {

COMPONENT(DollController, Component)

constexpr float stepOffTime = 0.3f; // s

bool DollController::TriggerObject(Ref<Transform> place, Animation animation,
                                   const FindTheDoll::TriggerObject& prop, bool flip) {
    if (dollMoving->InTriggerObject) return false;
    if (dollMoving->InMove()) dollMoving->StopRandomMoving();
    dollMoving->InTriggerObject = true;
    Start(StepOn(prop.NearPosition(), place, animation, flip));
    return true;
}

Steps DollController::StepOn(Vec3 near, Ref<Transform> place, Animation animation, bool flip) {
    co_await RealSeconds(dollMoving->MoveToPosition(near));
    object->SetParent(place->object);
    const auto settle = [this, animation, flip] {
        dollMoving->XFlip(flip);
        dollAnimation->SetAnimate(animation);
    };
    dollMoving->MoveToPositionLocal({}, {this, settle});
}

void DollController::FinishTriggered(const Transform& afterPosition) {
    dollMoving->InTriggerObject = false;
    Engine::Tween::Move(transform, afterPosition.Position(), stepOffTime).Then(this, &DollController::Walk);
    dollAnimation->SetAnimate(Animation::Stay);
    object->SetParent(parent.Get());
}

} // namespace ArtClub::FindTheDoll
