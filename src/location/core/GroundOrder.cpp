#include "location/core/GroundOrder.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Colliders.h"
#include "location/core/MovableActivity.h"

namespace Location {

COMPONENT(GroundOrder, Component)

constexpr float stepsPerUnit = 20;
constexpr int overParts = 10000;  // nearer than any part of what it stands on
constexpr float footWidth = 0.8f; // of the picture
constexpr float footDepth = 0.5f; // units

void GroundOrder::OnCreated() {
    const auto picture = GetBelow<Engine::SpriteRenderer>();
    const float width = picture ? picture->Bounds().width * footWidth : 0;
    if (!solid || width <= 0 || Get<MovableActivity>()) return;
    const auto foot = Object::New<Engine::CapsuleCollider>("Foot", object);
    const Vec3 scale = transform->WorldScale();
    foot->SetSize({width / scale.x, std::min(footDepth, width) / scale.y});
    foot->SetOffset({0, footDepth / 4});
}

void GroundOrder::OnShown() { seen = 0; }

void GroundOrder::Update() {
    if (std::exchange(seen, transform->Version()) == transform->Version()) return;
    const Object* parent = object->Parent();
    const bool isOnOther = parent && parent->GetAbove<Engine::SortingGroup>();
    const int byFoot = -int(std::lround((transform->Position().y + farther) * stepsPerUnit));
    Get<Engine::SortingGroup>()->SetNearness(isOnOther ? overParts + byFoot : byFoot);
}

} // namespace Location
