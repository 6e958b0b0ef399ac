#include "minigames/sport/tennis/rackets/HitManager.h"

#include "engine/tween/Tween.h"

namespace Game::Tennis {

COMPONENT(HitManager, Component)
COMPONENT(TargetMoving, Component)

constexpr float glideTime = 0.2f; // s

static Serve AnyOf(const std::vector<Serve>& serves) {
    return serves.at(size_t(Random::Int(0, int(serves.size()))));
}

Serve HitManager::GetRandomFirstServe() const { return AnyOf(firstHitServes); }
Serve HitManager::GetRandomHitServe() const { return AnyOf(hitServes); }

Vec3 HitManager::FirstHitVelocity(Vec3 direction) const {
    const Serve serve = GetRandomFirstServe();
    return direction * serve.Force - Vec3(0, serve.Duration);
}

Vec3 HitManager::HitVelocity(Vec3 direction) const {
    const Serve serve = GetRandomHitServe();
    return direction * serve.Force + Vec3(0, serve.Duration);
}

void TargetMoving::RandomMoving() { Engine::Tween::MoveX(transform, Random::Float(minX, maxX), glideTime); }

} // namespace Game::Tennis
