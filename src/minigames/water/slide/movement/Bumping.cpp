/*
 * Bounces a racer and a floating toy apart with equal strength in opposite, partly random
 * directions, and plays one of two hit sounds.
 */
#include "minigames/water/slide/movement/Bumping.h"

#include "foundation/patterns/EnumerableExtensions.h"
#include "minigames/water/slide/view/FxSoundPlayer.h"

namespace Game::WaterSlide {

COMPONENT(PushableObject, Component)
COMPONENT(CollisionForce, Component)

constexpr std::array hitSounds{"SFX_inflatable_ball_hit_1", "SFX_inflatable_ball_hit_2"};

void PlayHitSound(Vec3 position) {
    FxSoundPlayer::Instance->PlaySound(EnumerableExtensions::GetRandomElement(hitSounds), position);
}

void PushableObject::Push(Vec2 force, ForceMode mode) {
    PlayHitSound(transform->Position());
    if (mode == ForceMode::Impulse)
        body->Push(force);
    else
        body->AddForce(force);
}

void CollisionForce::OnContactEnter(const Engine::Contact& contact) {
    const Ref<PushableObject> pushable = contact.object.Get<PushableObject>();
    if (contact.isTrigger || !pushable) return;
    // Normalized again after the random part is added, so only the direction varies: with a
    // forceAmount of 2 the racer gets a push of length 2 and the toy its exact opposite.
    const Vec2 away =
        ((self->Position() - pushable->Position()).Normalized() + Random::InDisc()).Normalized();
    self->Push(away * forceAmount);
    pushable->Push(-away * forceAmount, ForceMode::Impulse);
}

} // namespace Game::WaterSlide
