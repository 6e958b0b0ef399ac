#include "minigames/water/snake/snakes/SwimGuide.h"

namespace ZudoZizo::Snake {

COMPONENT(SwimGuide, Component)

constexpr float helpTime = 20;        // s in which no edge puts out whoever lets go
constexpr float edgeReach = 5.2f;     // units; a turn from there ends before the edge's warning comes up
constexpr float pushReach = 3;        // units that a push of the hand leaves her
constexpr float turnSpeed = 80;       // degrees/s
constexpr float settleTime = 0.3f;    // s; she lags behind the joystick, which is let go only then
constexpr float leastSlant = 0.02f;   // towards an edge
constexpr float pauseOfHand = 4;      // s after the child has steered, unless she nears an edge
constexpr float straightBack = -0.8f; // there is her tail
constexpr float leastTime = 1.6f;     // s in which the hand can show a push

void SwimGuide::Guide(Ref<PlayerMoving> swimmer) {
    this->swimmer = std::move(swimmer);
    at = this->swimmer->transform->Position();
    hint->Choose = [this] { return Choose(); };
    hint->IsInVain = [this](const Engine::Finger&) { return !joystick->IsPressed(); };
    hint->SetEnabled(true);
}

void SwimGuide::OnFrame() {
    if (!swimmer) return;
    const Vec2 moved = Vec2(swimmer->transform->Position()) - at;
    at += moved;
    isSwimming = moved != Vec2{};
    if (isSwimming) swum += Time::Delta();
    heading = swimmer->Way().Normalized();
    if (joystick->IsPressed())
        rested = Time::Now() + pauseOfHand;
    else
        TurnFromEdge();
}

void SwimGuide::TurnFromEdge() {
    const bool mustTurn = isSwimming && swum < helpTime && IsEdgeAhead(heading, edgeReach);
    if (mustTurn) turned = Time::Now() + settleTime;
    // Towards the pool's middle: by a corner the other way leads to the next edge.
    const float side = Engine::SignedAngle(heading, -at) < 0 ? -turnSpeed : turnSpeed;
    const float turn = mustTurn ? side * Time::Delta() : 0;
    joystick->Push(Time::Now() < turned ? Engine::Rotated(heading, turn) : Vec2{});
}

bool SwimGuide::IsEdgeAhead(Vec2 way, float reach) const {
    const auto ahead = [reach](float slant) {
        return std::abs(slant) < leastSlant ? 0 : std::copysign(reach, slant);
    };
    return borders->CheckInBorders(at + Vec2(ahead(way.x), ahead(way.y)));
}

SwimGuide::Move SwimGuide::Choose() {
    const bool mayRest = Time::Now() < rested && !IsEdgeAhead(heading, edgeReach);
    const bool isSteering = joystick->IsPressed() && joystick->Direction() != Vec2{};
    if (!isSwimming || isSteering || mayRest) return {};
    if (Time::Now() < nextChange) return hint->Shown();
    const Move wanted{joystick->transform, ArrowToLifebuoy()};
    if (wanted != hint->Shown()) nextChange = Time::Now() + leastTime;
    return wanted;
}

Ref<Transform> SwimGuide::ArrowToLifebuoy() const {
    const auto nearest = objectSpawner->GetNearestTransform(at, 0);
    const Vec2 wanted = nearest ? Vec2(nearest->transform->Position()) - at : heading;
    const auto fitness = [&](const Ref<Transform>& arrow) {
        const Vec2 way = Vec2(arrow->LocalPosition()).Normalized();
        const bool isSafe = Dot(way, heading) > straightBack && !IsEdgeAhead(way, pushReach);
        return std::pair(isSafe, Dot(way, wanted));
    };
    return *std::ranges::max_element(arrows, {}, fitness);
}

} // namespace ZudoZizo::Snake
