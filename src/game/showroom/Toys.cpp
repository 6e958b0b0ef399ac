#include "game/showroom/Toys.h"

#include "engine/device/Random.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Body.h"

namespace Showroom {

COMPONENT(BallDropper, Component, Drop)
COMPONENT(HoppingBall, Component)
COMPONENT(TouchBell, Component)
COMPONENT(WanderingLens, Component)
COMPONENT(ChalkBoard, Component)
COMPONENT(ToyTelevision, Component)
COMPONENT(EaseRunner, Component)

constexpr float vanishTime = 0.25f; // s
constexpr float hop = 6;            // units/s, upwards
constexpr float chalkStep = 0.06f;  // units between two points
constexpr size_t longestLine = 400; // points
constexpr float screenPixels = 150; // for each unit of a television

void BallDropper::OnStarted() { CallEvery(0.3f, pause, &BallDropper::Drop); }

void BallDropper::Drop() {
    const Vec3 place = transform->ToWorld({Random::Float(-width, width) / 2, 0});
    Ref<Object> made = CopyAt(*ball, place, object);
    if (!pictures.empty()) made->Get<SpriteRenderer>()->sprite = pictures[next++ % pictures.size()];
    balls.push_back(made);
    if (int(balls.size()) <= most) return;
    if (Ref<Object> oldest = balls.front()) {
        Tween::Scale(oldest->transform, 0, vanishTime);
        Destroy(oldest, vanishTime);
    }
    balls.pop_front();
}

void HoppingBall::OnPointerPressed() {
    Ref<Body> body = Get<Body>();
    body->SetVelocity({body->Velocity().x + Random::Float(-2, 2), hop});
}

void WanderingLens::Wander() {
    if (way.empty()) return;
    Tween::MoveLocal(transform, way[0], 0.8f).Then(this, [this] {
        std::vector<Vec3> round(way.begin() + 1, way.end());
        round.push_back(way[0]);
        Tween::Follow(transform, {.points = round, .local = true}, time).Ease(Ease::Linear).Loop();
    });
}

void WanderingLens::OnBeginDrag(PointerEvent& event) {
    CancelCalls();
    Tween::KillAll(transform);
}

void WanderingLens::OnDrag(PointerEvent& event) {
    const Vec2 to = transform->Parent()->ToLocal(Camera::Main()->ScreenToWorld(event.position));
    transform->SetLocalPosition({std::clamp(to.x, -room.x, room.x), std::clamp(to.y, -room.y, room.y)});
}

void ChalkBoard::OnPointerDown(PointerEvent& event) {
    Ref<Line> line = Copy(*chalk, object);
    line->points.clear();
    if (!colors.empty()) line->colors = {colors[next++ % colors.size()]};
    lines.push_back({event.finger, line});
    if (int(lines.size()) > most) {
        Destroy(lines.front().second->object);
        lines.pop_front();
    }
    OnDrag(event);
}

void ChalkBoard::OnDrag(PointerEvent& event) {
    auto drawn =
        std::find_if(lines.rbegin(), lines.rend(), [&](auto& line) { return line.first == event.finger; });
    if (drawn == lines.rend()) return;
    std::vector<Vec2>& points = drawn->second->points;
    Vec2 at = transform->ToLocal(Camera::Main()->ScreenToWorld(event.position));
    at = {std::clamp(at.x, -room.x, room.x), std::clamp(at.y, -room.y, room.y)};
    if (points.size() < longestLine && (points.empty() || Distance(points.back(), at) > chalkStep))
        points.push_back(at);
}

void ToyTelevision::OnCreated() {
    const Vec2 pixels = size * screenPixels;
    camera->target = Texture::NewTarget(int(pixels.x), int(pixels.y));
    Get<SpriteRenderer>()->sprite =
        Sprite::New(camera->target, {0, 0, pixels.x, pixels.y}, {0.5f, 0.5f}, screenPixels);
}

void EaseRunner::OnStarted() {
    Tween::MoveLocalX(transform, transform->LocalPosition().x + way, time).Ease(ease).BackAndForth();
}

} // namespace Showroom
