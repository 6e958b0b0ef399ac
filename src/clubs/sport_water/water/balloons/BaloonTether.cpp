#include "clubs/sport_water/water/balloons/BaloonTether.h"

#include <numbers>

namespace Location::WaterClub {

COMPONENT(BaloonTether, Component)

constexpr float followRate = 6;                     // 1/s: how quickly one end comes after the other
constexpr float swayWidth = 0.15f, swayRate = 1.7f; // units, radians/s
constexpr float leanFromDoll = 1.15f;               // units; the string must not cross her face
constexpr float tiltPerUnit = 14;  // degrees for each unit that it is beside the string's end
constexpr float greatestTilt = 40; // degrees
constexpr float curl = 0.06f;      // units
constexpr int stringPoints = 12;

static void Approach(Transform& what, Vec2 to) {
    const float part = 1 - std::exp(-followRate * Engine::Time::Delta());
    const Vec2 at = what.Position();
    what.SetPosition(at + (to - at) * part);
}

void BaloonTether::OnCreated() { balloon->filled.Add(this, &BaloonTether::Tie); }

void BaloonTether::Tie(ActivityTaker& tank) {
    const Vec2 rail = (tank.nearPosition ? *tank.nearPosition : *tank.transform).Position();
    end->transform->SetPosition(FreePointOf(rail));
    bow->SetActive(true);
    isFull = true;
}

/// The farthest from what is tied there already, so that a finger finds each of them.
Vec2 BaloonTether::FreePointOf(Vec2 rail) const {
    const auto room = [](Vec2 point) {
        float nearest = std::numeric_limits<float>::max();
        for (const auto& other : World::FindAll<BaloonTether>())
            if (other->isFull)
                nearest = std::min(nearest, Distance(point, Vec2(other->end->transform->Position())));
        return nearest;
    };
    const Vec2 side{tieSpread, 0};
    return std::ranges::max({rail - side, rail - side / 3, rail + side / 3, rail + side}, {}, room);
}

void BaloonTether::OnLateFrame() {
    body->SetVelocity({0, std::clamp(body->Velocity().y, -topSpeed, topSpeed)});
    if (!isFull) return LieOnFloor();
    age += Engine::Time::Delta();
    // a finger that takes it from a doll holds it fast, though she has let it fly
    if (end->IsFlying() && !body->IsKinematic())
        TrailEnd();
    else
        FloatOverEnd();
    DrawString();
}

void BaloonTether::LieOnFloor() {
    if (body->Position().y > floorY) return;
    body->SetKinematic(true);
    body->Halt();
}

void BaloonTether::FloatOverEnd() {
    const Vec2 held = end->transform->Position();
    Vec2 top = held + Vec2{swayWidth * std::sin(age * swayRate), length};
    if (end->IsOnPersonage())
        top.x += std::copysign(leanFromDoll, held.x - object->Parent()->transform->Position().x);
    if (body->Position().y >= top.y) body->Halt();
    Approach(*body->transform, top);
}

void BaloonTether::TrailEnd() {
    const Vec2 neck = body->Position();
    Approach(*end->transform, {neck.x, end->transform->Position().y});
    end->transform->SetPosition(Vec2{end->transform->Position().x, neck.y - length});
}

void BaloonTether::DrawString() {
    const Vec2 from = end->transform->Position(), to = body->Position();
    body->SetRotation(std::clamp((from.x - to.x) * tiltPerUnit, -greatestTilt, greatestTilt));
    line->points.clear();
    for (int i = 0; i <= stringPoints; ++i) {
        const float part = float(i) / stringPoints;
        const float wave = curl * std::sin(part * 2 * std::numbers::pi_v<float>) * std::cos(age * swayRate);
        line->points.push_back(line->transform->ToLocal(from + (to - from) * part + Vec2{wave, 0}));
    }
}

} // namespace Location::WaterClub
