#include "minigames/water/volleyball/hitting/Lunge.h"

#include "engine/draw/Camera.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(Lunge, Component)

constexpr float returnTime = 0.5f; // s
constexpr float halfHer = 1.6f;    // units: so far from the picture's left edge she is seen as a whole

Steps Lunge::ReachAndReturn(Ref<Ball> ball, Ref<Engine::TrackEntry> hit, float strikeTime) {
    const Vec2 start = gone;
    for (float part = 0; part < 1; co_await NextFrame()) {
        if (!ball || !hit) break;
        part = std::min(hit->Time() / strikeTime, 1.f);
        Set(Engine::Mix(start, WayTo(*ball), part * part));
    }
    co_await Engine::Tween::To(
        this, [this] { return gone; }, &Lunge::Set, Vec2(), returnTime)
        .Ease(Engine::Ease::InOutSine);
}

Vec2 Lunge::WayTo(const Ball& ball) const {
    const Engine::BonePlace& palm =
        skeletonAnimation->Posed().PlaceOf(skeletonAnimation->GetRig().FindBone(hand));
    const Vec2 from = Vec2(skeletonAnimation->ToWorld() * Vec3(palm.at)) - gone;
    const float facing = figure->WorldScale().x < 0 ? 1 : -1;
    const Vec2 way = Vec2(ball.transform->Position()) + Vec2(behindBall.x * facing, behindBall.y) - from;
    const float toEdge = Engine::Camera::Main()->View().Min().x + halfHer - (figure->Position().x - gone.x);
    return {std::clamp(way.x, std::clamp(toEdge, -farthest.x, 0.f), farthest.x),
            std::clamp(way.y, -farthest.y, farthest.y)};
}

void Lunge::Set(Vec2 to) {
    const Vec2 step = to - gone;
    gone = to;
    figure->Move(Vec3(step));
    for (const Ref<Transform>& part : wake) part->Move({step.x, 0, 0});
}

} // namespace Game::WaterClub::Volleyball::Scripts
