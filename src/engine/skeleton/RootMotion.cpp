#include "engine/skeleton/RootMotion.h"

namespace Engine {

COMPONENT(RootMotion, Component)

void RootMotion::TakeOver() {
    skeleton = object->Get<SkeletonPlayer>();
    AnimationState& animations = skeleton->GetAnimations();
    animations.carriedBone = skeleton->GetRig().FindBone(bone);
    animations.rootMoved.AddOnce(this, &RootMotion::Carry);
}

void RootMotion::OnHidden() {
    if (skeleton) skeleton->GetAnimations().carriedBone = -1;
}

void RootMotion::Carry(float shift) {
    if (skeleton->GetSkeleton().mirrored) shift = -shift;
    Transform& moved = carried ? *carried : *transform;
    moved.Move(skeleton->ToWorld().Direction({shift * horizontalScale, 0, 0}));
}

} // namespace Engine
