#include "location/core/doll/PersonageActivity.h"

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/CabinetsPositionChecker.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageLooks.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

using Engine::Tween;

COMPONENT(PersonageActivity, MovableActivity)

constexpr float secondsPerUnit = 0.3f;      // of a way on foot
constexpr float nearEnough = 0.1f;          // units: no detour for less
constexpr float fastPull = 9, slowPull = 3; // units/s; in between she goes on as she hangs
constexpr float pullMemory = 0.06f;         // s over which the finger's speed is taken
constexpr float strolledOff = 3.5f;         // units; some of them while a slow finger sets out

void PersonageActivity::Initialize() {
    MovableActivity::Initialize();
    if (auto persons = World::FindObject("Persons")) startParent = persons;
}

// ---- a finger touches her ----

void PersonageActivity::WatchFinger() {
    touchedAt = InView();
    isStroked = false;
}

void PersonageActivity::OnDragStart() {
    WatchFinger();
    if (!IsCanMove) return;
    Hop();
    PlayStartDragSound();
}

void PersonageActivity::OnDrag() {
    if (coll->IsEnabled() && IsCanMove && !isThisObject && WatchPull()) PickUp();
    MovableActivity::OnDrag();
}

/// Not by a thumb from under which she has strolled away, nor by one that has stroked her while she enjoyed
/// her wish, and has not noticed its end.
bool PersonageActivity::WatchPull() {
    isStroked |= personageController->completeIndicatorController->IsShown();
    const bool isPulled = isStroked ? Engine::FirstFinger::HasSlipped() : Engine::FirstFinger::HasPulled();
    if (!isPulled && touchedAt && IsStrolling() && std::abs(*touchedAt - InView()) > strolledOff)
        touchedAt.reset();
    return touchedAt && isPulled;
}

/// Units to the right; the view may follow her, and the finger on it.
float PersonageActivity::InView() const {
    const auto camera = Engine::Camera::Main();
    return transform->Position().x - (camera ? camera->View().Center().x : 0);
}

/// By herself. On a trampoline or a ride she is still where the finger has found her.
bool PersonageActivity::IsStrolling() const {
    return personageController->movementController->isMoving || leg ||
           (currentTaker && currentTaker->takerType == TakerType::WATER_LONG_POOL);
}

/// Whoever is free says that she wishes for something.
void PersonageActivity::OnTapped() {
    PlayEndDragSound();
    PersonageController& doll = *personageController;
    if (wanting || doll.IsOnTaker() || doll.isOnDialog || IsBusy() || !ShowsWish()) return;
    doll.KillAllMovements();
    doll.EnableObstaclesDetectionCollider(true);
    Start(wanting, WantIt());
}

// ---- and takes her ----

void PersonageActivity::PickUp() {
    PersonageController& doll = *personageController;
    const Vec3 from = transform->Position();
    isThisObject = true;
    PostEventStartDrag();
    onStartDrag.Raise(doll);
    doll.KillAllMovements();
    doll.KillAllStates();
    doll.animationController->TakeLastIdleAnimation();
    if (doll.IsOnTaker()) doll.LeaveTaker();
    // She had no time to enjoy it; unless her bar outlasts the place, and still fills.
    if (!doll.completeIndicatorController->IsShown()) doll.OnWishFinished();
    doll.ShowShine(false);
    doll.ShowShadow(true);
    doll.BreakCoroutines();
    if (doll.isOnDialog) doll.BreakCurrentDialog();
    doll.KillAllMovements(); // what leaving the place or the talk has begun
    EnableCollider(false);
    doll.currentPosition = PersonagePosition::STAY;
    doll.EnableObstaclesDetectionCollider(false);
    doll.SetMaskInteraction(Engine::MaskInteraction::None);
    doll.movementController->StopRandomMoving();
    doll.movementController->ResetRotation();
    object->SetParent(nullptr);
    doll.priorityController.UpPriorityIndex();
    takenFrom = doll.cabinetPositionChecker->cabinetTypeIn;
    UpLayerForDrag();
    ClampPosition();
    doll.GlideFrom(from);
    pulledTo = TouchChecker::Pointer().x;
    pull = 0;
    doll.animationController->SetDragAnimation(0);
}

void PersonageActivity::ClampPosition() {
    const float z = transform->Position().z;
    Vec3 point = DragArea().Clamp(TouchChecker::Pointer());
    if (posCenter) point.y -= posCenter->LocalPosition().y * transform->Scale().y;
    transform->SetPosition({point.x, point.y, z});
}

void PersonageActivity::OnFrame() {
    if (isThisObject) ShowDragDirection();
}

/// Her legs lag behind the finger.
void PersonageActivity::ShowDragDirection() {
    const float x = TouchChecker::Pointer().x, seconds = Engine::Time::Delta();
    if (seconds <= 0) return;
    pull = Engine::Mix(pull, (x - std::exchange(pulledTo, x)) / seconds, seconds / pullMemory);
    const float speed = std::abs(pull);
    if (speed >= fastPull)
        personageController->animationController->SetDragAnimation(pull > 0 ? 1 : -1);
    else if (speed < slowPull)
        personageController->animationController->SetDragAnimation(0);
}

// ---- and lets her go ----

void PersonageActivity::OnDragEnd() {
    if (TouchChecker::touchedObject == object && touchedAt && !isThisObject) OnTapped();
    if (!isThisObject || !IsCanMove) return;
    isThisObject = false;
    PersonageController& doll = *personageController;
    if (doll.cabinetPositionChecker->inDownPosition) {
        doll.ShowShadow(false);
        doll.ResetActions();
        return doll.Hide();
    }
    const Vec3 from = transform->Position();
    BackLayer();
    PostEventEndDrag();
    onEndDrag.Raise(doll);
    doll.ShowShadow(false);
    doll.movementController->SetOnFreeGround(from);
    doll.currentPosition = PersonagePosition::STAY;
    EnableCollider(true);
    if (!TryToPutOnPlace(from)) {
        TouchChecker::TellRefused(*this);
        MoveFromTaker();
    }
    if (currentTaker && doll.propsController->HasProps(currentTaker->takerType))
        doll.ArriveAtOnce(); // drums, piano or bike are a part of her body there, and would fly along
    else
        doll.GlideFrom(from);
}

/// It lies beyond the floor, and she swims on from where she fell in.
static bool IsWater(TakerType kind) {
    using enum TakerType;
    return kind == WATER_POOL || kind == AEROBIC_POOL || kind == WATER_LONG_POOL;
}

bool PersonageActivity::IsCanBeSet(const Object* taker) {
    const Ref<ActivityTaker> place = taker ? taker->Get<ActivityTaker>() : nullptr;
    if (!place) return false;
    auto& wish = *personageController->wishController;
    if (wish.IsItWishedActivity(*place)) wish.wishCompleted = true;
    return true;
}

bool PersonageActivity::TryToPutOnPlace(Vec2 letGoAt) {
    const PersonageController& doll = *personageController;
    const Ref<ActivityTaker> place = TouchChecker::GetObjectToDrop(*this);
    const bool isTaken = place && place->IsCanUsed(*this) && IsCanBeSet(place->object);
    // In another zone she wishes anew, unless that is where she wanted to go.
    const bool isWished = isTaken && doll.wishController->IsItWishedActivity(*place);
    if (!isWished && doll.cabinetPositionChecker->cabinetTypeIn != takenFrom)
        doll.wishController->StartWish();
    if (!isTaken) return false;
    if (IsWater(place->takerType)) transform->SetPosition(letGoAt);
    place->SetActivity(*this);
    return true;
}

void PersonageActivity::MoveFromTaker() {
    PersonageController& doll = *personageController;
    PlayEndDragSound();
    ResetTaker();
    object->SetParent(startParent.Get());
    doll.ShowShine(true);
    doll.EnableObstaclesDetectionCollider(true);
    if (ShowsWish())
        Start(wanting, WantIt());
    else
        AfterMoveFromTaker();
}

bool PersonageActivity::ShowsWish() const {
    return personageController->wishController->IsHasWish() && personageController->IsWishCloudShowed();
}

/// That was not what she wished for.
Steps PersonageActivity::WantIt() {
    PersonageAnimationController& body = *personageController->animationController;
    body.PropsTransitionToIdleAnimation(ActionsTypes::WANT_IT, 0);
    co_await Seconds(body.GetAnimationDuration());
    AfterMoveFromTaker();
}

void PersonageActivity::AfterMoveFromTaker() {
    PersonageController& doll = *personageController;
    doll.currentPosition = PersonagePosition::STAY;
    doll.animationController->SetLastIdleAnimation();
    if (!IsBusy()) doll.ActivateMoving(2, 4);
}

bool PersonageActivity::IsBusy() const {
    return personageController->isStartActivity && !IsPlayingExceptionForMovingActivity();
}

/// Life buoys don't keep her from walking.
bool PersonageActivity::IsPlayingExceptionForMovingActivity() const {
    const auto item = personageController->takerComponent->TryToFindActivity();
    return item && item->activityType == ActivityType::LIFE_BUOY;
}

void PersonageActivity::PlayStartDragSound() {
    LocationSounds::PlayActionSound(ActionsTypes::DOLL_START_DRAG);
}
void PersonageActivity::PlayEndDragSound() { LocationSounds::PlayActionSound(ActionsTypes::DOLL_PUT_ON); }

// ---- places ----

/// She stays where she is until the place's state moves her.
void PersonageActivity::Action(ActivityTaker* place) {
    currentTaker = place;
    if (place->activityPosition) object->SetParent(place->activityPosition->object);
    personageController->PlayReactionsOnTaker(*place);
    onSetOnTaker.Raise(place->takerType, *personageController);
    // Who stays there with her thing makes room.
    for (const auto& other : World::FindAll<PersonageController>())
        if (other->StandsWithThing() && other->movementController->StandsIn(*personageController))
            other->StepAside();
}

void PersonageActivity::BreakAction(ActivityTaker* place) {
    BackLayer();
    EnableCollider(true);
    const Ref<ActivityTaker> left = place ? Ref(place) : currentTaker;
    if (!left) return;
    personageController->BreakReactionsOnTaker(*left);
    onBreakTaker.Raise(left->takerType, *personageController);
    if (place) ResetTaker(); // it has let go of her by itself
}

void PersonageActivity::FreeTaker() {
    if (!currentTaker) return;
    BackLayer();
    EnableCollider(true);
    currentTaker->BreakAction(this);
    object->SetParent(startParent.Get());
}

void PersonageActivity::ResetTaker() {
    personageController->SetOnTaker(false);
    currentTaker = nullptr;
}

void PersonageActivity::ResetParent() {
    object->SetParent(startParent.Get());
    personageController->SetOnTaker(false);
}

void PersonageActivity::KillAllMovements() {
    StopSteps();
    leg.Kill();
}

// ---- onto places and off them ----

static Vec3 At(Vec3 point, const Transform& doll) { return {point.x, point.y, doll.Position().z}; }

void PersonageActivity::GoStand(std::optional<Vec3> point) {
    if (currentTaker && currentTaker->activityPosition)
        Settle(point.value_or(currentTaker->activityPosition->Position()), PersonagePosition::STAY,
               TakerType::CHAIR);
}

void PersonageActivity::GoSit(TakerType chair) {
    if (currentTaker && currentTaker->activityPosition)
        Settle(currentTaker->activityPosition->Position(), PersonagePosition::SIT, chair);
}

void PersonageActivity::Settle(Vec3 point, PersonagePosition position, TakerType chair) {
    PersonageController& doll = *personageController;
    transform->SetPosition(At(point, *transform));
    doll.SetOnTaker(true);
    doll.movementController->Rotate(currentTaker->toRightRotation);
    doll.currentPosition = position;
    doll.animationController->SetIdleAnimation(position, chair);
}

void PersonageActivity::GoEndStand(Callback<> then, std::optional<Vec3> point) {
    if (!currentTaker || !currentTaker->nearPosition) return;
    const Vec3 from = transform->Position();
    object->SetParent(startParent.Get());
    transform->SetPosition(At(point.value_or(currentTaker->nearPosition->Position()), *transform));
    personageController->StepAside();
    personageController->GlideFrom(from);
    personageController->SetOnTaker(false);
    personageController->currentPosition = PersonagePosition::STAY;
    then();
}

float PersonageActivity::Go(Vec3 to) {
    to = At(to, *transform);
    const float seconds = Distance(transform->Position(), to) * secondsPerUnit;
    leg = Tween::Move(transform, to, seconds).Ease(Engine::Ease::Linear);
    return seconds;
}

void PersonageActivity::StartStandRoutine(std::optional<Vec3> point) {
    if (currentTaker && (point || currentTaker->activityPosition)) Start(StandOnFoot(point));
}

Steps PersonageActivity::StandOnFoot(std::optional<Vec3> point) {
    PersonageController& doll = *personageController;
    const Ref<ActivityTaker> place = currentTaker;
    const Vec3 stand = point ? *point : place->activityPosition->Position();
    doll.SetOnTaker(true);
    if (place->nearPosition) {
        const Vec3 beside = place->nearPosition->Position();
        doll.movementController->Rotate(beside);
        if (!point && Distance(Vec2(beside), Vec2(stand)) > nearEnough) {
            doll.animationController->SetWalkAnimation();
            co_await Seconds(Go(beside));
        }
    }
    doll.movementController->Rotate(stand);
    doll.animationController->SetWalkAnimation();
    co_await Seconds(Go(stand));
    if (place) doll.movementController->Rotate(place->toRightRotation);
    doll.currentPosition = PersonagePosition::STAY;
    doll.animationController->SetIdleAnimation();
    onStandPosition.Raise(doll);
}

void PersonageActivity::StartSitRoutine(TakerType chair) {
    if (currentTaker && currentTaker->nearPosition && currentTaker->activityPosition)
        Start(sittingDown, SitOnFoot(chair));
    else
        GoSit(chair);
}

Steps PersonageActivity::SitOnFoot(TakerType chair) {
    PersonageController& doll = *personageController;
    const Ref<ActivityTaker> place = currentTaker;
    doll.SetOnTaker(true);
    doll.movementController->Rotate(place->nearPosition->Position());
    doll.animationController->SetWalkAnimation();
    co_await Seconds(Go(place->nearPosition->Position()));
    doll.movementController->Rotate(place->toRightRotation);
    co_await Seconds(Go(place->activityPosition->Position()));
    doll.currentPosition = PersonagePosition::SIT;
    doll.animationController->SetIdleAnimation(PersonagePosition::SIT, chair);
    LocationSounds::PlayAt(*this, chair);
}

void PersonageActivity::EndStandRoutine(ActivityTaker& place, Callback<> then) {
    personageController->animationController->SetWalkAnimation();
    Start(LeaveOnFoot(&place, std::move(then)));
}

void PersonageActivity::EndSitRoutine(ActivityTaker& place, Callback<> then) {
    personageController->currentPosition = PersonagePosition::STAY;
    then();
    Start(LeaveOnFoot(&place, {}));
}

Steps PersonageActivity::LeaveOnFoot(Ref<ActivityTaker> place, Callback<> then) {
    if (place->nearPosition) co_await Seconds(Go(place->nearPosition->Position()));
    personageController->currentPosition = PersonagePosition::STAY;
    then();
    object->SetParent(startParent.Get());
    personageController->StepAside();
    co_await NextFrame();
    personageController->SetOnTaker(false);
}

} // namespace Location
