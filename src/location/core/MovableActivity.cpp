#include "location/core/MovableActivity.h"

#include "engine/input/Fingers.h"
#include "location/core/ActivityTaker.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/IsDoll.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

using Engine::Tween;

COMPONENT(MovableActivity, Activity)

constexpr float secondsPerUnit = 0.02f; // on the way home
constexpr float hopTime = 0.45f;        // s
constexpr float catchUp = 0.15f;        // s from a doll's hand to under the finger

// ---- the touched thing hears of its touch before anybody else of its scene does ----

static Ref<MovableActivity> told;
static Ref<PersonageActivity> holder;
static bool isInHands = false; // of a doll: it hears of the touch once the finger pulls

static Ref<MovableActivity> Touched() {
    const Ref<Object>& touched = TouchChecker::touchedObject;
    return touched ? touched->Get<MovableActivity>() : nullptr;
}

static void Tell(void (MovableActivity::*operation)()) {
    if (const auto one = told; one && one->IsShown())
        Engine::Guarded(one.Get(), "a touch", [&] { ((*one).*operation)(); });
}

void MovableActivity::TellStart() {
    told = Touched();
    holder = told && told->currentTaker ? told->currentTaker->Get<PersonageActivity>() : nullptr;
    isInHands = bool(holder);
    if (!isInHands) return Tell(&MovableActivity::OnDragStart);
    holder->WatchFinger();
    if (told->IsCanMove) told->PlayStartDragSound();
}

/// What she has let go of since comes along, too.
void MovableActivity::TellDrag() {
    if (isInHands) {
        if (!(holder ? holder->WatchPull() : Engine::FirstFinger::HasPulled())) return;
        Tell(&MovableActivity::OnDragStart);
        isInHands = false;
    }
    Tell(&MovableActivity::OnDrag);
}

static void TellEnd() {
    if (!isInHands) Tell(&MovableActivity::OnDragEnd);
}

void MovableActivity::OnCreated() {
    Activity::OnCreated();
    sortingGroup = Get<Engine::SortingGroup>();
    backLayer = sortingGroup->Layer();
    startDragIndex = indexDarg;
    TouchChecker::startDrag.AddOnce(&TellStart);
    TouchChecker::drag.AddOnce(&TellDrag);
    TouchChecker::endTap.AddOnce(&TellEnd);
}

void MovableActivity::Initialize() {
    startOrder = sortingGroup->Order();
    startPosition = transform->Position();
    startParent = object->Parent();
    startRotation = transform->Angles();
    startDragIndex = indexDarg;
}

// ---- the drag ----

bool MovableActivity::IsAnyHeld() {
    const auto thing = Touched();
    return thing && thing->isThisObject;
}

Ref<MovableActivity> MovableActivity::Carried() {
    return IsAnyHeld() && Engine::FirstFinger::HasPulled() ? Touched() : nullptr;
}

void MovableActivity::OnDragStart() {
    if (!IsCanMove) return;
    isThisObject = true;
    hopping.Kill(); // while it still hangs where it has hopped
    PostEventStartDrag();
    TryToBreakTaker();
    object->SetParent(nullptr);
    ResetRotation();
    UpLayerForDrag();
    Tween::KillAll(transform); // it set out for home when it left its place
    if (isInHands)             // it was heard at the touch, and the finger is ahead
        takenAt = transform->Position(), takenTime = Time::Now();
    else
        PlayStartDragSound();
}

void MovableActivity::OnDrag() {
    if (isThisObject && IsCanMove) ClampPosition();
}

void MovableActivity::OnDragEnd() {
    if (!isThisObject || !IsCanMove) return;
    PostEventEndDrag();
    isThisObject = false;
    BackLayer();
    TryToSetTaker();
    if (Engine::FirstFinger::IsTap()) Hop();
    PlayEndDragSound();
}

void MovableActivity::ClampPosition() {
    Vec3 point = TouchChecker::Pointer();
    if (posCenter) point.y -= posCenter->LocalPosition().y;
    point.z = transform->Position().z;
    const bool isLetGo = !Engine::FirstFinger::IsHeld(); // it stays there, wherever it has been on the way
    const double part = isLetGo ? 1 : std::min(1.0, (Time::Now() - takenTime) / catchUp);
    transform->SetPosition(Engine::Mix(takenAt, DragArea().Clamp(point), float(part)));
}

void MovableActivity::ChangeXmaxForTutorial(float x) {
    ownArea = DragArea();
    ownArea->xMAX = x;
}

void MovableActivity::PostEventStartDrag() {
    startDrag.Raise(*this);
    onStartDrag.Raise();
}

void MovableActivity::PlayStartDragSound() { LocationSounds::PlayActionSound(ActionsTypes::START_DRAG_ITEM); }
void MovableActivity::PlayEndDragSound() { LocationSounds::PlayActionSound(ActionsTypes::START_DRAG_ITEM); }

// ---- places ----

void MovableActivity::TryToSetTaker() {
    const Ref<ActivityTaker> place = TouchChecker::GetObjectToDrop(*this);
    if (!place || !place->IsCanUsed(*this)) {
        TouchChecker::TellRefused(*this);
        return BackOnStart();
    }
    place->SetActivity(*this);
}

void MovableActivity::TryToBreakTaker() {
    if (const Ref<ActivityTaker> place = currentTaker) {
        place->BreakAction(this);
        BreakAction(place.Get());
    }
}

void MovableActivity::TryToBreakActivity() {
    if (auto place = Get<ActivityTaker>())
        if (auto held = place->TryToFindActivity()) place->Release(*held);
}

void MovableActivity::Action(ActivityTaker* place) {
    currentTaker = place;
    if (!place || !place->activityPosition) return;
    object->SetParent(place->activityPosition->object);
    transform->SetLocalPosition({});
    transform->SetLocalAngles({});
}

void MovableActivity::BreakAction(ActivityTaker*) {
    currentTaker = nullptr;
    MoveOnPosition(startPosition);
    object->SetParent(startParent.Get());
    BackHitPriority();
    ResetRotation();
    BackLayer();
}

void MovableActivity::BackOnStart() {
    object->SetParent(startParent.Get());
    MoveOnPosition(startPosition);
    if (!startTaker) return;
    startTaker->SetActivity(*this);
    Action(startTaker.Get()); // also where the place has no room, or rules of its own
}

// ---- moves ----

void MovableActivity::MoveOnPosition(Vec3 position) {
    Tween::Move(transform, position, Distance(transform->Position(), position) * secondsPerUnit)
        .Then(this, [this] { onStartPosition.Raise(); });
}

void MovableActivity::MoveOnLocalPosition(Vec3 position) {
    Tween::MoveLocal(transform, position, Distance(transform->LocalPosition(), position) * secondsPerUnit)
        .Then(this, [this] { onStartPosition.Raise(); });
}

void MovableActivity::Hop() {
    if (isThisObject || IsDoll(currentTaker.Get())) return;
    hopping.Kill();
    const Vec3 size = transform->Scale();
    hopping = Tween::Wobble(transform, size * hopStretch, hopTime);
    hopping.OnEnd(this, [this, size] { transform->SetScale(size); });
}

void MovableActivity::CenteredPosition() {
    if (!posCenter) return;
    const Vec3 at = transform->LocalPosition();
    transform->SetLocalPosition({at.x, at.y - posCenter->LocalPosition().y * transform->Scale().y});
}

} // namespace Location
