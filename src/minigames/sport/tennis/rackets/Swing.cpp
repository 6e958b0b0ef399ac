#include "minigames/sport/tennis/rackets/Swing.h"

namespace Game::Tennis {

COMPONENT(Swing, Component)

constexpr float never = 1000; // s

void Swing::OnCreated() { rest = picture->transform->LocalAngles(); }

void Swing::OnHit(bool byPlayer) {
    if (byPlayer != Get<RacketBase>()->IsPlayer()) return;
    lastHit = Time::Now();
    sparks->Play();
    squash.Play(leather);
}

float Swing::Moment() const {
    const auto sinceHit = float(Time::Now() - lastHit);
    if (sinceHit < lean.End()) return sinceHit;
    const Vec3 way = transform->Position() - ball->transform->Position();
    const float untilHit = ball->velocity.z == 0 ? -1 : way.z / ball->velocity.z;
    return untilHit < 0 || std::abs(way.x) > reach ? never : -untilHit;
}

void Swing::OnLateFrame() {
    const float degrees = lean.At(Moment()), away = Get<RacketBase>()->IsPlayer() ? 1 : -1;
    picture->transform->SetLocalAngles(rest + Vec3(degrees * away, 0, 0));
    picture->color.a = 1 - seeThrough * std::abs(degrees) / 90;
}

} // namespace Game::Tennis
