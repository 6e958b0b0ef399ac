#include "minigames/water/snake/snakes/OpponentMoving.h"

#include "minigames/water/snake/pool/Pace.h"
#include "minigames/water/snake/snakes/PlayerMoving.h"

namespace ZudoZizo::Snake {

COMPONENT(OpponentMoving, Component)

constexpr float searchAngle = 90; // degrees

void OpponentMoving::Init() {
    interpolator = Vector2DIrectionInterpolator(Random::InDisc().Normalized());
    ResetTarget();
    isMoving = true;
}

void OpponentMoving::Aim(Ref<Lifebuoy> at) {
    lifebuoy = std::move(at);
    hasTarget = bool(lifebuoy);
}

void OpponentMoving::ResetTarget() { Aim(spawner->GetNearestTransform(transform->Position(), radius)); }

bool OpponentMoving::GetTargetByAngel(float angle) {
    Aim(spawner->GetNearestTransform(transform->Position(), radius, interpolator.Current(), angle));
    return hasTarget;
}

void OpponentMoving::OnFrame() {
    if (!isMoving) return;
    tail->UpdateTail();
    if (hasTarget) FollowTarget();
    AvoidSnakes();
    Swim();
}

void OpponentMoving::FollowTarget() {
    if (lifebuoy && lifebuoy->IsActive())
        GetTargetByAngel(searchAngle);
    else
        ResetTarget();
    const Vec3 point = lifebuoy ? lifebuoy->transform->Position() : Vec3{}; // else to the pool's middle
    direction = Vec2(point - transform->Position()).Normalized();
}

void OpponentMoving::AvoidSnakes() {
    if (caster2Ds.empty()) return;
    const Vec2 heading = interpolator.Current();
    caster2Ds.front()->transform->SetLocalAngles({0, 0, Engine::SignedAngle({0, 1}, heading)});

    for (const auto& caster : caster2Ds) {
        if (caster->HitCount() == 0) hasTarget = true;
        for (int i = 0; i < caster->HitCount(); ++i) {
            const Engine::RayHit hit = caster->GetHit(i);
            if (!hit.collider || !IsOtherSnake(*hit.collider->object)) continue;
            direction = Rotated(direction, distanceToInfluence.At(hit.distance) *
                                               SignedAngle(caster->Direction(), heading));
            Aim(nullptr);
        }
    }
}

bool OpponentMoving::IsOtherSnake(const Object& thing) const {
    if (const auto touched = thing.Get<SnakeTail>()) return touched != tail;
    const auto snake = thing.Get<BasePlayer>();
    return snake && tail->CompareCharacter(*snake);
}

void OpponentMoving::Swim() {
    direction = DirectionInAngle(maxAngle, interpolator.Current(), direction);
    interpolator.SetTarget(direction);
    const Vec2 heading = interpolator.Update(Time::Delta() * rotateSpeed);
    const Vec3 at = transform->Position();
    transform->SetPosition(Mix(at, borders->CheckBordersWithOffset(at + Vec3(heading)), SwimShare(speed)));

    // Its doll is not mirrored in the template, as the player's is.
    if (heading.x > 0)
        animation->SwimLeft();
    else
        animation->SwimRight();
}

} // namespace ZudoZizo::Snake
