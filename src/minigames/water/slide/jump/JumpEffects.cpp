/*
 * Lets the progress of a jump, from 0 to 1, drive two curves: one shifts the racer's collider, the
 * other scales her speed. Both parts follow NormalizedJumpProcess and finish when OnComplete is
 * raised.
 */
#include "minigames/water/slide/jump/JumpEffects.h"

namespace Game::WaterSlide {

COMPONENT(JumpProcessColliderHandler, Component)
COMPONENT(JumpToMovementMediator, Component)

constexpr float landingTime = 0.5f; // s for which the speed of the landing lasts

void JumpProcessColliderHandler::OnCreated() {
    defaultOffset = capsuleCollider->Offset();
    // The curve need not end at the resting offset, as landing puts that back.
    jump->OnComplete.Add(this, [this] { capsuleCollider->SetOffset(defaultOffset); });
    jump->NormalizedJumpProcess.OnChanged.Add(this, [this](float progress) {
        capsuleCollider->SetOffset({capsuleCollider->Offset().x, colliderYOffsetCurve.At(progress)});
    });
}

void JumpToMovementMediator::OnCreated() {
    jump->OnStart.Add(this, [this] {
        // Listening only between start and landing keeps progress from changing her speed at other
        // times.
        jump->NormalizedJumpProcess.OnChanged.Add(this, &JumpToMovementMediator::OnProgress);
    });
    jump->OnComplete.Add(this, &JumpToMovementMediator::OnLanded);
}

void JumpToMovementMediator::OnLanded() {
    jump->NormalizedJumpProcess.OnChanged.Remove(this, &JumpToMovementMediator::OnProgress);
    modifier->Modify(SpeedAt(1), landingTime);
}

float JumpToMovementMediator::SpeedAt(float progress) const {
    return modifier->TargetMultiplierFromModify() * multiplierCurve.At(progress);
}

} // namespace Game::WaterSlide
