#include "minigames/sport/soccer/dolls/Zones.h"

#include "minigames/sport/soccer/dolls/SoccerPlayer.h"

namespace Game::SportClub::Soccer::Scripts {

COMPONENT(EntityChecker, Component)
COMPONENT(KickZone, Component)
COMPONENT(HeadKickZone, Component)

void EntityChecker::OnContactEnter(const Engine::Contact& contact) {
    if (EntityOf(contact.object) == checkableEntity) ++inside;
}

void EntityChecker::OnContactExit(const Engine::Contact& contact) {
    if (EntityOf(contact.object) == checkableEntity && inside > 0) --inside;
}

void KickZone::OnContactEnter(const Engine::Contact& contact) {
    if (const auto other = contact.object.Get<IKickable>()) kickable = other;
}

void KickZone::OnContactExit(const Engine::Contact& contact) {
    if (contact.object.Get<IKickable>() == kickable) kickable = nullptr;
}

void KickZone::Kick(Vec2 power) {
    if (over)
        kickable->KickOver(over, power);
    else
        kickable->Kick(power);
}

void HeadKickZone::OnContactEnter(const Engine::Contact& contact) {
    if (const auto other = contact.object.Get<Ball>()) ball = other;
}

void HeadKickZone::OnContactExit(const Engine::Contact& contact) {
    if (contact.object.Get<Ball>() == ball) ball = nullptr;
}

void HeadKickZone::OnPhysicsStep() {
    if (!ball || !soccerPlayer->IsInJump()) return;
    const float middle = transform->Position().x + capsuleCollider->Offset().x;
    const float reach = capsuleCollider->Size().x / 2;
    const float along = Engine::InverseLerp(middle - reach, middle + reach, ball->Position().x);
    ball->Kick(Engine::Mix(kickForceLeft, kickForceRight, along));
    ball = nullptr;
}

} // namespace Game::SportClub::Soccer::Scripts
