#include "game/showroom/ToyAlley.h"

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"

namespace Showroom {

COMPONENT(ToyAlley, Component)

constexpr float ownSpread = 0.35f; // units beside the first pin, when it rolls by itself
constexpr float widestAim = 3;     // units beside it, for a finger

void ToyAlley::OnStarted() {
    std::vector<Ref<Body3D>> bodies = pins->GetAllBelow<Body3D>();
    bodies.push_back(ball);
    for (const Ref<Body3D>& body : bodies) starts.emplace_back(body, body->transform->Position());
    Start(Bowl());
}

void ToyAlley::OnFrame() {
    if (!FirstFinger::IsPressed()) return;
    const Matrix& atPins = pins->transform->World();
    const float x = Camera::Main()->ScreenToPlane(FirstFinger::Position(), atPins).x;
    aim = atPins.at + Vec3(std::clamp(x - atPins.at.x, -widestAim, widestAim), 0);
}

Steps ToyAlley::Bowl() {
    for (;;) {
        SetUp();
        const double due = Time::Now() + patience;
        while (!aim && Time::Now() < due) co_await NextFrame();
        const Vec3 to =
            aim.value_or(pins->transform->Position() + Vec3(Random::Float(-ownSpread, ownSpread), 0));
        const Vec3 way = to - ball->transform->Position();
        ball->velocity = Vec3(way.x, 0, way.z).Normalized() * speed;
        co_await Seconds(rollTime);
    }
}

void ToyAlley::SetUp() {
    aim.reset();
    for (const auto& [body, at] : starts) {
        body->Halt();
        body->transform->SetPosition(at);
        body->transform->SetTurn({});
    }
}

} // namespace Showroom
