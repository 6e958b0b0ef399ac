#include "location/core/doll/PersonageMovementController.h"

#include "characters/looks/SkinController.h"
#include "engine/tween/Tween.h"
#include "location/core/Passage.h"
#include "location/core/doll/PersonageAnimationController.h"

namespace Location {

using Engine::Tween;

COMPONENT(PersonageMovementController, Component)

constexpr float slowest = 0.9f, fastest = 1.5f; // units/s
constexpr float softness = 4;                   // units/s²: how fast she starts and stops
constexpr float turnTime = 0.18f;               // s for turning about
constexpr float narrowest = 60;                 // degrees: flat as she is, nobody sees her edge
constexpr float longestStride = 15;             // units: she goes at least half the club's width, or this
constexpr int mostDraws = 20;                   // for a place that is free and far enough
constexpr float arrived = 0.2f;                 // units, to the sides
constexpr float near = 0.3f;       // the same for a way that somebody takes over before she rests
constexpr float standingMass = 50; // nobody pushes her
constexpr Vec2 hides{1.1f, 3};     // units: nearer to who uses a place, one of them is under no finger

// looking where she goes
constexpr float lookAhead[] = {0.25f, 0.6f}; // units
constexpr float lookFarAhead = 3;            // units, for who will be in her way
constexpr float lookAside = 22.5f;           // degrees, and up to so many times:
constexpr int turnsPastDolls = 4;            // never backwards
constexpr int turnsPastFurniture = 5;        // or she would stick in a corner
constexpr int stridesAhead = 24;             // that she thinks of before she goes round furniture
constexpr float steepest = 0.5f;             // sideways part of her way along the floor's edge
constexpr float stroll = 0.3f;               // of her pace, until somebody is ahead
constexpr int stepsBetweenLooks = 4;         // physics steps

// when something holds her up
constexpr float progress = 0.1f;        // units: less is trembling, not walking
constexpr float patience = 0.6f;        // s until she turns back; who turns round slides on for 0.5
constexpr float wayBack = 5;            // units
constexpr float shortestWayBack = 0.5f; // units
constexpr float shortestSqueeze = 1;    // s
constexpr float longestDetour = 6;      // s in which she comes no nearer to her point
constexpr float wayOut = 1.5f;          // units: nearer, she would be hemmed in again

void PersonageMovementController::Initialize() {
    if (std::exchange(initialized, true)) return;
    speed = Random::Float(slowest, fastest);
    floor = {*Get<Engine::Body>(), *ground};
    Rotate(false);
}

// ---- walking about ----

bool PersonageMovementController::IsPassing() const {
    const bool isInSomebody = isMoving && squeeze > 0;
    const bool stays =
        personageController->IsOnTaker() || (!isMoving && personageController->isStartActivity);
    return !stays && (isInSomebody || Passage::IsAt(transform->Position().x));
}

void PersonageMovementController::Head(Vec3 to) {
    pointToMove = {to.x, to.y};
    isMoving = true;
    side = dodge = 0;
    heldUp = 0;
    nearest = Distance(transform->Position(), pointToMove);
    detour = 0;
    Get<Engine::Body>()->SetMass(1);
    Rotate(to);
    way = Way();
}

void PersonageMovementController::StartRandomMoving(Vec3 toPoint) {
    if (initialized && isCanMove) Head(toPoint);
}

void PersonageMovementController::StartRandomMoving() {
    if (!initialized || !isCanMove) return;
    hasTurnedBack = false;
    const Area area = LocationController::PersonageArea();
    const float x = transform->Position().x;
    const float far = std::min((area.xMAX - area.xMIN) / 2, longestStride);
    const auto isGood = [&](Vec3 to) {
        return std::abs(to.x - x) >= far && floor.IsFree(to, Footing::walking) && !Passage::IsAt(to.x);
    };
    Vec3 to = area.RandomPoint();
    for (int draws = 1; draws < mostDraws && !isGood(to); ++draws) to = area.RandomPoint();
    if (std::abs(to.x - x) < far) to.x = x - area.xMIN > area.xMAX - x ? area.xMIN : area.xMAX;
    Head(to);
}

void PersonageMovementController::StopRandomMoving() {
    isMoving = false;
    velocity = {};
    Get<Engine::Body>()->Halt();
    Get<Engine::Body>()->SetMass(standingMass);
}

bool PersonageMovementController::IsNear(Vec3 point) const {
    return std::abs(point.x - transform->Position().x) < near;
}

/// Something holds her up: turns back, to where there is more room. If that is no way out either, she makes
/// herself thin.
void PersonageMovementController::ReStartRandomMoving() {
    heldUp = 0;
    const Area area = LocationController::PersonageArea();
    const Vec3 at = transform->Position();
    const float back = pointToMove.x > at.x ? -wayBack : wayBack;
    const Vec3 to =
        area.Clamp({at.x + back, at.y + (area.yMAX - at.y > at.y - area.yMIN ? wayBack : -wayBack)});
    // With her back to the wall she would be there at once, rest, and try the same again.
    const bool isCornered = std::abs(to.x - at.x) < shortestWayBack;
    if (std::exchange(hasTurnedBack, true) || isCornered) return Squeeze();
    Head(to);
}

void PersonageMovementController::Squeeze() {
    hemmedIn = transform->Position();
    dodge = 0;
    SqueezeFor(shortestSqueeze);
}

void PersonageMovementController::SqueezeFor(float seconds) {
    squeeze = seconds;
    personageController->EnableObstaclesDetectionCollider(seconds <= 0);
}

/// There she would stand in somebody, or no finger would find her or who uses a place. Who does is no
/// obstacle to those who walk.
bool PersonageMovementController::IsInSomebody(Vec2 there, const Dolls& dolls) const {
    const Area area = LocationController::PersonageArea();
    return std::ranges::any_of(dolls, [&](const auto& other) {
        if (other == personageController || other->IsOnDraging()) return false;
        const Vec2 at = other->transform->Position(), away = there - at;
        if (other->IsOnTaker() && std::abs(away.x) < hides.x && std::abs(away.y) < hides.y) return true;
        const bool stands = other->currentPosition == PersonagePosition::STAY && Vec2(area.Clamp(at)) == at;
        return stands && floor.DoFeetMeet(there, at);
    });
}

void PersonageMovementController::Rest(int shortest, int longest) {
    isMoving = false;
    personageController->currentPosition = PersonagePosition::STAY;
    personageController->animationController->SetIdleAnimation();
    personageController->ActivateMoving(shortest, longest);
}

bool PersonageMovementController::IsRoomToRest() const {
    return !IsPassing() && !IsInSomebody(transform->Position(), World::FindAll<PersonageController>());
}

bool PersonageMovementController::StandsIn(PersonageController& other) const {
    return !isMoving && !personageController->IsOnDraging() &&
           IsInSomebody(transform->Position(), {Ref(&other)});
}

void PersonageMovementController::OnPhysicsStep() {
    if (!IsWalking() && velocity == Vec2()) return;
    const float seconds = Engine::Time::stepLength;
    const Vec2 at = transform->Position();
    const bool wantsToGo = IsWalking() && !IsTurning();
    heldUp += seconds;
    if (!wantsToGo || Distance(lastProgress, at) > progress) {
        lastProgress = at;
        heldUp = 0;
    }
    detour += seconds;
    if (const float left = Distance(Vec2(pointToMove), at); !wantsToGo || left < nearest - progress) {
        nearest = left;
        detour = 0;
    }
    if (wantsToGo && ++stepsSinceLook >= stepsBetweenLooks) {
        stepsSinceLook = 0;
        way = Way();
    }
    const Vec2 change = (wantsToGo ? way * speed : Vec2()) - velocity;
    velocity += change.Normalized() * std::min(change.Length(), softness * seconds);
    Get<Engine::Body>()->SetVelocity(velocity);
}

void PersonageMovementController::OnFrame() {
    TurnBody();
    if (!IsWalking()) return;
    const Vec3 at = transform->Position(), inside = LocationController::PersonageArea().Clamp(at);
    if (squeeze > 0) SqueezeFor(std::max(squeeze - Engine::Time::Delta(), floor.IsFree(at) ? 0 : 0.01f));
    if (inside != at) transform->SetPosition(inside);
    if (inside.x != at.x) StartRandomMoving();
    if (heldUp > patience) ReStartRandomMoving();
    if (detour > longestDetour) {
        StartRandomMoving(); // where she wants to go may be inside furniture
        Squeeze();
    }
    if (std::abs(pointToMove.x - transform->Position().x) >= arrived) return;
    if (Random::Int(0, 2) || !IsRoomToRest())
        StartRandomMoving();
    else
        Rest(2, 4);
}

// ---- past others and furniture ----

/// As little to that side as she can, beginning with `way` itself; nothing if none is good.
static Vec2 LeastAside(Vec2 way, float side, int mostTurns, const std::function<bool(Vec2)>& isGood) {
    for (int turns = 0; turns <= mostTurns; ++turns) {
        const float angle = Engine::Radians(lookAside) * float(turns) * side;
        const Vec2 turned{way.x * std::cos(angle) - way.y * std::sin(angle),
                          way.x * std::sin(angle) + way.y * std::cos(angle)};
        if (isGood(turned)) return turned;
    }
    return {};
}

/// No furniture is there, nor the floor's edge. Next to that she may head a little over it, and so comes to
/// walk along it.
bool PersonageMovementController::IsOpen(Vec2 at, Vec2 to) const {
    const Area area = LocationController::PersonageArea();
    return std::ranges::all_of(lookAhead, [&](float distance) {
        const Vec2 point = at + to * distance, inside = area.Clamp(point);
        const bool isAlongEdge = distance > lookAhead[0] && point.x == inside.x && std::abs(to.x) > steepest;
        return (point == inside || isAlongEdge) && !floor.Furniture(inside, Footing::walking);
    });
}

/// From there to her point, with furniture on the other side of her; nothing in a dead end.
Vec2 PersonageMovementController::OpenWay(Vec2 at, float onSide) const {
    const Vec2 straight = (Vec2(pointToMove) - at).Normalized();
    return LeastAside(straight, onSide, turnsPastFurniture, [&](Vec2 way) { return IsOpen(at, way); });
}

/// On which side of furniture she comes farther. On the other may be a dead end.
float PersonageMovementController::OpenSide() const {
    const auto left = [this](float onSide) {
        Vec2 at = transform->Position();
        for (int strides = 0; strides < stridesAhead; ++strides) at += OpenWay(at, onSide) * lookAhead[0];
        return Distance(Vec2(pointToMove), at);
    };
    return left(1) <= left(-1) ? 1 : -1;
}

/// She keeps to the side that she has chosen until she is past.
Vec2 PersonageMovementController::RoundFurniture() {
    const Vec2 at = transform->Position(), straight = (Vec2(pointToMove) - at).Normalized();
    if (IsOpen(at, straight)) {
        side = 0;
        return straight;
    }
    if (side == 0) side = OpenSide();
    const Vec2 way = OpenWay(at, side);
    if (way != Vec2()) return way;
    side = 0;
    // Where she made herself thin she is shut in, and goes straight through the furniture. Farther off she
    // has only come past a doll into a dead end: there she stops, and soon turns back.
    return squeeze > 0 && Distance(at, hemmedIn) < wayOut ? straight : Vec2();
}

static bool GoesAlong(const Engine::Collider& doll, Vec2 way) {
    return Dot(doll.GetBody()->Velocity(), way) > 0;
}

/// They will get into each other if she goes that way, and the other on as she does now.
bool PersonageMovementController::WillMeet(const Engine::Collider& doll, Vec2 way) const {
    const Engine::Body& other = *doll.GetBody();
    const Vec2 apart = other.Position() - Vec2(transform->Position());
    const Vec2 nearing = way * speed - other.Velocity();
    // Until they are nearest; not a number, and so not above 0, for two who go alike.
    const float seconds = Dot(apart, nearing) / nearing.LengthSquared();
    return seconds > 0 && floor.DoFeetMeet(nearing * seconds, apart, Footing::walking);
}

/// Whom she will meet is seen from farther off, so that both have time to dodge.
Ref<Engine::Collider> PersonageMovementController::DollAhead(Vec2 way) const {
    const Vec2 at = transform->Position();
    if (const auto near = floor.Doll(at + way * lookAhead[1], Footing::walking)) return near;
    const auto far = floor.Doll(at + way * lookFarAhead, Footing::walking);
    return far && WillMeet(*far, way) ? far : nullptr;
}

/// On which side she passes another doll: above her if she is higher, else below. So two who meet choose
/// different ones, and needn't change places first.
float PersonageMovementController::NearerSide(const Engine::Collider& doll, Vec2 ahead) const {
    const float higher = ground->transform->Position().y - doll.transform->Position().y;
    return higher * ahead.x < 0 ? -1 : 1;
}

/// Beside her, or behind her while she goes the same way. Without room for both she makes herself thin.
Vec2 PersonageMovementController::PastDoll(const Ref<Engine::Collider>& doll, Vec2 way) {
    const Vec2 at = transform->Position();
    const auto aside = [&] {
        return LeastAside(way, dodge, turnsPastDolls,
                          [&](Vec2 to) { return IsOpen(at, to) && !DollAhead(to) && !WillMeet(*doll, to); });
    };
    if (dodge == 0) {
        dodge = NearerSide(*doll, way);
        if (aside() == Vec2()) dodge = -dodge;
    }
    // Never on the other side later: who walks dodges, too, and the two would only meet again, and before
    // somebody who stands she would go to and fro.
    if (const Vec2 free = aside(); free != Vec2()) return free;
    if (!floor.Doll(at + way * lookAhead[1], Footing::walking)) return way; // there is time yet
    if (GoesAlong(*doll, way)) return way * stroll;
    if (floor.Doll(at + way * lookAhead[0], Footing::walking)) Squeeze();
    return way;
}

/// Where she goes now: round furniture, and on that way past dolls, or through them while she is thin.
Vec2 PersonageMovementController::Way() {
    const Vec2 at = transform->Position();
    const auto met = floor.Doll(at);
    if (floor.Furniture(at) || (met && squeeze <= 0)) return (WayOut(at) - at).Normalized();
    const Vec2 way = RoundFurniture();
    // Two who walk the same way at the same pace would stay in one another.
    if (squeeze > 0) return met && GoesAlong(*met, way) ? way * stroll : way;
    if (const auto doll = DollAhead(way); doll && way != Vec2()) return PastDoll(doll, way);
    dodge = 0;
    return way;
}

void PersonageMovementController::OnContactStay(const Engine::Contact& contact) {
    if (isMoving || contact.isTrigger) return;
    Get<Engine::Body>()->Halt(); // whoever pushes her has to go round
    // Two who come to stand on the same spot shove each other apart, but not off the floor.
    if (!personageController->IsOnTaker()) SetOnPosition(transform->Position());
}

// ---- being led ----

float PersonageMovementController::StartMovingTo(Vec3 toPoint, Callback<> then) {
    if (!initialized) return 0;
    const float seconds = Distance(transform->Position(), toPoint) * speed / 2;
    Rotate(toPoint);
    personageController->animationController->SetWalkAnimation();
    StopRandomMoving();
    Tween::Move(transform, LocationController::PersonageArea().Clamp(toPoint), seconds)
        .Ease(Engine::Ease::Linear)
        .Then(std::move(then));
    return seconds;
}

void PersonageMovementController::StopMovingTo() { Tween::KillAll(transform); }

// ---- where she is and looks ----

void PersonageMovementController::Rotate(bool toRight) {
    direction = toRight ? 1 : -1;
    if (toRight)
        personageController->skinsController->Flip();
    else
        personageController->skinsController->ResetFlip();
}

void PersonageMovementController::TurnBody() {
    if (!IsTurning()) return;
    turn = Engine::MoveTowards(turn, direction == 1 ? 180 : 0, 180 * Engine::Time::Delta() / turnTime);
    ShowTurn();
}

void PersonageMovementController::EndTurn() {
    turn = direction == 1 ? 180 : 0;
    ShowTurn();
}

void PersonageMovementController::ShowTurn() {
    const float shown = turn < 90 ? turn * narrowest / 90 : 180 - (180 - turn) * narrowest / 90;
    if (skeletonBody) skeletonBody->SetLocalAngles({0, shown, 0});
}

void PersonageMovementController::SetOnPosition(Vec3 point) {
    transform->SetPosition(Vec2(LocationController::PersonageArea().Clamp(point)));
}

void PersonageMovementController::SetOnFreeGround(Vec3 point) {
    const Dolls dolls = World::FindAll<PersonageController>();
    transform->SetPosition(
        Footing::Nearest(LocationController::PersonageArea().Clamp(point),
                         [&](Vec2 there) { return floor.IsFree(there) && !IsInSomebody(there, dolls); }));
}

/// Out of the thing that she is in: the shortest way. Who squeezes would only be hemmed in again there, and
/// passes through dolls.
Vec2 PersonageMovementController::WayOut(Vec2 at) const {
    if (squeeze <= 0) return Footing::Nearest(at, [this](Vec2 point) { return floor.IsFree(point); });
    return Footing::Nearest(at, [this](Vec2 point) {
        return Distance(point, hemmedIn) >= wayOut && !floor.Furniture(point, Footing::walking);
    });
}

} // namespace Location
