#include "clubs/sport_water/sport/physics_props/PhysicsProps.h"

#include "location/core/ActivityTaker.h"
#include "location/core/doll/IsDoll.h"

namespace Location::SportClub {

COMPONENT(PhysicsProp, MovableActivity)
COMPONENT(SportBallActivity, PhysicsProp)
COMPONENT(TrampolinePillowActivity, PhysicsProp)
COMPONENT(PillowCubeActivity, PhysicsProp)
COMPONENT(PropShadow, Component)

constexpr float halfShadowHeight = 6; // units over the floor at which a shadow has half its size
constexpr float lostDepth = 10;       // units below its area: no finger takes it there
constexpr float hopSpeed = 5;         // units/s; lifts a ball by nearly its height

static bool IsBasket(const ActivityTaker* place) {
    return place && place->takerType == TakerType::BASKET_STAND;
}

void PhysicsProp::OnCreated() {
    MovableActivity::OnCreated();
    body = Get<PropBody>();
    onStartPosition.Add(this, [this] { body->ResetVelocity(); }); // it has been falling all the way
}

void PhysicsProp::OnPhysicsStep() {
    if (object->Parent() != startParent.Get() || transform->LocalPosition().y > posYMin - lostDepth) return;
    body->ResetVelocity();
    transform->SetLocalPosition(topCenterPosition);
}

void PhysicsProp::OnDragStart() {
    MovableActivity::OnDragStart();
    if (!isThisObject) return;
    EnableAllColliders(*object, false);
    body->Freeze();
}

void PhysicsProp::OnDragEnd() {
    if (!isThisObject) return;
    Unfreeze();
    MovableActivity::OnDragEnd();
}

void PhysicsProp::Freeze() {
    body->Freeze();
    EnableAllColliders(*object, false);
    EnableCollider(true);
}

void PhysicsProp::Unfreeze() {
    EnableAllColliders(*object, true);
    body->ChangeRigidBodyType(PropBody::Type::Dynamic);
}

void PhysicsProp::BackOnStart() {
    object->SetParent(startParent.Get());
    CorrectPosition();
}

void PhysicsProp::Hop() { body->Hop(hopSpeed * Get<Engine::Body>()->Mass()); }

void PhysicsProp::CorrectPosition() {
    const Vec3 at = transform->LocalPosition();
    if (at.x > posXMax || at.x < posXMin || at.y < posYMin) MoveOnLocalPosition(topCenterPosition);
}

// ---- the ball ----

void SportBallActivity::Action(ActivityTaker* place) {
    MovableActivity::Action(place);
    if (IsDoll(place)) {
        Freeze();
    } else if (IsBasket(place)) {
        Get<SportBallController>()->StartFalling();
        EnableCollider(false); // the floor still stops it
    }
}

void SportBallActivity::BreakAction(ActivityTaker* place) {
    if (IsBasket(place)) return LeaveBasket();
    if (!IsDoll(place)) return;
    MovableActivity::BreakAction(place);
    body->ResetVelocity();
    Unfreeze();
    object->SetActive(true);
}

void SportBallActivity::LeaveBasket() {
    currentTaker = nullptr;
    object->SetParent(startParent.Get());
    ResetRotation();
    BackHitPriority();
    BackLayer();
    body->ResetVelocity();
    Get<SportBallController>()->AddForceAtStartPosition(startPosition);
    EnableCollider(true);
    CorrectPosition(); // home, if that is another hall's basket
}

// ---- pillows ----

void TrampolinePillowActivity::Action(ActivityTaker* place) {
    if (!IsDoll(place)) return;
    MovableActivity::Action(place);
    CenteredPosition();
    Freeze();
}

void TrampolinePillowActivity::BreakAction(ActivityTaker* place) {
    if (!IsDoll(place)) return;
    MovableActivity::BreakAction(place);
    Unfreeze();
}

void PillowCubeActivity::Action(ActivityTaker* place) {
    MovableActivity::Action(place);
    if (!IsDoll(place)) return;
    Freeze();
    ChangeLayer("OverDefault");
    ChangeSortingOrder(0);
}

void PillowCubeActivity::BreakAction(ActivityTaker* place) {
    if (!place) return;
    MovableActivity::BreakAction(place);
    if (!IsDoll(place)) return;
    Unfreeze();
    BackSortingOrder();
}

// ---- their shadows ----

void PropShadow::OnLateFrame() {
    const bool isSeen = of && !of->isThisObject && !IsDoll(of->currentTaker.Get());
    Get<Engine::SpriteRenderer>()->SetEnabled(isSeen);
    if (!isSeen) return;
    const Vec3 thing = of->transform->Position(), floor = transform->Position();
    transform->SetPosition({thing.x, floor.y, floor.z});
    transform->SetScale(size / (1 + std::abs(thing.y - floor.y) / halfShadowHeight));
}

} // namespace Location::SportClub
