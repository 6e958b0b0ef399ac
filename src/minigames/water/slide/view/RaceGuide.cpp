#include "minigames/water/slide/view/RaceGuide.h"

#include "engine/physics/Physics.h"
#include "minigames/water/slide/bonuses/Diamonds.h"

namespace Game::WaterSlide {

COMPONENT(RaceGuide, Component)

constexpr float leastTime = 1.6f; // s in which the hand can show a push

// Units from her.
constexpr float jumpFrom = 7;               // farther off, she would land on what she jumps over
constexpr float ringRadius = 0.6f;          // what is so near to her way hits her
constexpr float nearest = 2, farthest = 12; // she can still steer to a diamond; she sees it
constexpr float taken = 1.2f, beside = 6;   // she comes by it anyway; it is on this part of the slide

void RaceGuide::Guide(Ref<Rigidbody2DVelocityMovement> racer) {
    this->racer = std::move(racer);
    hint->Choose = [this] { return Choose(); };
    hint->IsInVain = [this](const Engine::Finger&) {
        return !joystick->IsPressed() && !jumpButton->IsPressed();
    };
    hint->SetEnabled(true);
}

IdleHint::Move RaceGuide::Choose() {
    const bool isSteering = joystick->Direction() != Vec2{};
    if (isSteering || !racer->isMovementAllowed) return {};
    const bool mustJump = IsObstacleAhead();
    if (!mustJump && Time::Now() < nextChange) return hint->Shown();
    const IdleHint::Move wanted =
        mustJump ? IdleHint::Move{jumpButton->transform, {}, "slide_jump"} : Steering();
    if (wanted != hint->Shown()) nextChange = Time::Now() + leastTime;
    return wanted;
}

IdleHint::Move RaceGuide::Steering() const {
    const Ref<Transform> diamond = DiamondBeside();
    if (!diamond) return {};
    return {joystick->transform, ArrowTowards(diamond->Position()), "slide_steer"};
}

bool RaceGuide::IsObstacleAhead() const {
    std::array<Engine::RayHit, 1> hits;
    return Engine::Physics::CastCircle(racer->transform->Position(), ringRadius, racer->movementDirection,
                                       jumpFrom, hits, Engine::LayerMask::Of({"WaterSlide_Obstacle"})) > 0;
}

Ref<Transform> RaceGuide::DiamondBeside() const {
    Ref<Transform> best;
    float way = farthest;
    const Ref<Object> level = racer->object->Parent();
    for (const auto& diamond :
         level ? level->GetAllBelow<DiamondCollectable>() : World::FindAll<DiamondCollectable>()) {
        const Vec2 seen = racer->Seen(diamond->transform->Position());
        const float aside = std::abs(seen.y);
        if (seen.x < nearest || seen.x > way || aside < taken || aside > beside) continue;
        best = diamond->transform;
        way = seen.x;
    }
    return best;
}

Ref<Transform> RaceGuide::ArrowTowards(Vec2 point) const {
    const Vec2 push = racer->PushTowards(point);
    return *std::ranges::max_element(
        arrows, {}, [push](const Ref<Transform>& arrow) { return Dot(Vec2(arrow->LocalPosition()), push); });
}

} // namespace Game::WaterSlide
