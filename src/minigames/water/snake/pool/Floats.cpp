/*
 * Marks a doll as saved or pushes a ball; a saved doll's collider becomes a trigger, which reports
 * touches without blocking, and her lifebuoy shows.
 */
#include "minigames/water/snake/pool/Floats.h"

namespace ZudoZizo::Snake {

COMPONENT(Doll, Component)
COMPONENT(Ball, Component)

void Doll::SetIndex(int to) {
    index = to;
    boxCollider->SetTrigger(isSaved);
}

void Doll::Saving(bool saved) {
    isSaved = saved;
    boxCollider->SetTrigger(saved);
    lifebuoy->SetActive(saved);
}

void Ball::Impulse(Vec2 direction) {
    ballRb->Push(direction * force);
    Log::Message(Text(force));
}

} // namespace ZudoZizo::Snake
