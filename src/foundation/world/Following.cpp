#include "foundation/world/Following.h"

namespace Game::Scripts::Common {

COMPONENT(CameraFollow, Component)
COMPONENT(Shadow, Component)
COMPONENT(ShadowMovable, Component)

void CameraFollow::OnLateFrame() {
    const Vec2 goal = Target->Position() - Offset;
    if (isFollowX) transform->SetX(goal.x);
    if (isFollowY) transform->SetY(goal.y);
}

void Shadow::OnFrame() {
    const float nearness =
        Engine::InverseLerp(TrackingTargetMaxY, TrackingTargetMinY, Target->LocalPosition().y);
    transform->SetScale({Engine::Mix(MinSize, MaxSize, nearness), 1});
}

void ShadowMovable::OnFrame() {
    const Vec3 above = Target->Position();
    transform->SetPosition({above.x + Offset.x, GroundPositionY + Offset.y, above.z + Offset.z});
}

} // namespace Game::Scripts::Common
