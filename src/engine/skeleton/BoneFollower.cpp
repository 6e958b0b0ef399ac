#include "engine/skeleton/BoneFollower.h"

namespace Engine {

COMPONENT(BoneFollower, Component, Follow)

void BoneFollower::Follow() {
    if (!skeleton) skeleton = GetAbove<SkeletonPlayer>(true);
    if (!skeleton) return;
    int number = skeleton->GetRig().FindBone(bone);
    if (number < 0) return;
    const Skeleton& posed = skeleton->Posed();
    const BonePlace& place = posed.PlaceOf(number);
    Matrix world = skeleton->ToWorld();

    Vec3 at = world * Vec3(place.at);
    if (!followDepth) at.z = transform->Position().z;
    transform->SetPosition(at);

    Vec3 right = world.Direction(Vec3(place.right)), up = world.Direction(Vec3(place.up));
    bool flipped = Cross(right, up).z < 0; // seen from behind, or drawn mirrored
    if (followTurn) {
        float turn = Degrees(std::atan2(right.y, flipped ? -right.x : right.x));
        transform->SetAngles(flipped && followFlip ? Vec3{0, 180, turn} : Vec3{0, 0, flipped ? -turn : turn});
    } else if (followFlip) {
        transform->SetAngles({0, flipped ? 180.f : 0.f, 0});
    }
    if (followScale) transform->SetScale({place.right.Length(), place.up.Length(), 1});
}

} // namespace Engine
