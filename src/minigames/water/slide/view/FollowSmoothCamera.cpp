#include "minigames/water/slide/view/FollowSmoothCamera.h"

#include "engine/draw/DrawnPlace.h"

namespace Game::WaterSlide {

COMPONENT(FollowSmoothCamera, Component)

void FollowSmoothCamera::OnCreated() {
    // It moves in physics steps, as the racers do, and must be drawn between two steps like them.
    Engine::Smoothing::onRenew.Add(this, [this] {
        if (camera) Engine::Smoothing::Set(*camera->transform, lastMove * (Time::StepPart() - 1), 0);
    });
}

void FollowSmoothCamera::OnPhysicsStep() {
    const Vec3 from = camera->transform->Position();
    const Vec3 to = target ? Engine::Mix(from, target->Position() + offset, smoothSpeed) : from;
    camera->transform->SetPosition(to);
    lastMove = to - from;
}

} // namespace Game::WaterSlide
