#include "minigames/water/snake/casters/Caster2D.h"

namespace ZudoZizo::Snake {

COMPONENT(Caster2D, Component)

void Caster2D::OnCreated() {
    hits.resize(size_t(std::max(MaxHitCount(), 0)));
    LateAwake();
}

Engine::RayHit Caster2D::GetHit(int index) const {
    return index >= 0 && index < hitCount ? hits[size_t(index)] : Engine::RayHit{};
}

bool Caster2D::IsCastedThisFrame() const {
    return lastCastTime >= (castOptions == UpdateType::PhysicsStep ? Time::Physics() : Time::Now());
}

void Caster2D::Beat(UpdateType kind) {
    if (kind != castOptions) return;
    Cast();
    CallChecks();
}

void Caster2D::Cast() {
    const auto turn = Engine::Quaternion::FromAngles({0, 0, transform->Angles().z});
    hitCount = CastCommand(Engine::Matrix::Of(transform->Position(), turn, {1, 1, 1}), hits);
    if (isSortedByDistance)
        std::ranges::sort(std::span(hits).first(size_t(hitCount)), {}, &Engine::RayHit::distance);
    lastCastTime = Time::Now();
}

void Caster2D::CallChecks() {
    for (IRaycast2DCheck* check : checks)
        if (!check->Execute(std::span(hits).first(size_t(hitCount)))) return;
}

} // namespace ZudoZizo::Snake
