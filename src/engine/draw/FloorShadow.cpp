#include "engine/draw/FloorShadow.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"

namespace Engine {

COMPONENT(FloorShadow, Renderer)

constexpr float lift = 0.01f; // above the floor, or the two would flicker

void FloorShadow::OnCreated() {
    if (!sprite) sprite = Resources::Load<Sprite>("effects/shadow");
}

Rect FloorShadow::Bounds() const { return {transform->ToWorld(below).x - width / 2, floor, width, lift}; }

void FloorShadow::Draw(DrawList& list) {
    const Vec3 from = DrawnPlace(*transform) * below;
    if (!sprite || from.y < floor - lift || !on.Contains({from.x, from.z})) return;
    const Matrix lying{.up = {0, 0, 1}, .forward = {0, -1, 0}, .at = {from.x, floor + lift, from.z}};
    list.AddStretched(*sprite, lying, {-width / 2, -width / 2, width, width},
                      Color().WithAlpha(InverseLerp(reach, 0, from.y - floor)));
}

} // namespace Engine
