#include "location/core/MovableActivity.h"

#include "engine/input/Fingers.h"
#include "location/core/ActivityTaker.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/IsDoll.h"
#include "location/life/sounds/LocationSounds.h"

namespace Location {

using Engine::Tween;

COMPONENT(MovableActivity, Activity)

constexpr float secondsPerUnit = 0.02f; // on the way home
constexpr float hopTime = 0.45f;        // s

// ---- everything movable hears of a touch before anybody else of its scene does ----

static std::vector<Ref<MovableActivity>> movables;

/// Also those that appear meanwhile.
static void TellAll(void (MovableActivity::*operation)()) {
    for (size_t i = 0; i < movables.size(); ++i)
        if (Ref<MovableActivity> one = movables[i]; one && one->IsShown())
            Engine::Guarded(one.Get(), "a touch", [&] { ((*one).*operation)(); });
}
static void TellStart() {
    std::erase(movables, nullptr);
    TellAll(&MovableActivity::OnDragStart);
}
static void TellDrag() { TellAll(&MovableActivity::OnDrag); }
static void TellEnd() { TellAll(&MovableActivity::OnDragEnd); }

void MovableActivity::OnCreated() {
    Activity::OnCreated();
    sortingGroup = Get<Engine::SortingGroup>();
    backLayer = sortingGroup->Layer();
    startDragIndex = indexDarg;
    TouchChecker::startDrag.AddOnce(&TellStart);
    TouchChecker::drag.AddOnce(&TellDrag);
    TouchChecker::endTap.AddOnce(&TellEnd);
}

void MovableActivity::OnShown() {
    if (std::find(movables.begin(), movables.end(), this) == movables.end()) movables.push_back(this);
}

void MovableActivity::OnHidden() {
    std::replace(movables.begin(), movables.end(), Ref<MovableActivity>(this), Ref<MovableActivity>());
}

void MovableActivity::Initialize() {
    startOrder = sortingGroup->Order();
    startPosition = transform->Position();
    startParent = object->Parent();
    startRotation = transform->Angles();
    startDragIndex = indexDarg;
}

// ---- the drag ----

static Ref<ActivityTaker> takenFrom; // the doll who had what this touch carries; none if it was elsewhere
static bool isGoingBack = false;     // to her: as if the finger still held it, so that she keeps her wish

bool MovableActivity::IsAnyHeld() {
    const Ref<Object>& touched = TouchChecker::touchedObject;
    const auto thing = touched ? touched->Get<MovableActivity>() : nullptr;
    return isGoingBack || (thing && thing->isThisObject);
}

void MovableActivity::OnDragStart() {
    if (TouchChecker::touchedObject != object || !IsCanMove) return;
    isThisObject = true;
    hopping.Kill(); // while it still hangs where it has hopped
    PostEventStartDrag();
    takenFrom = IsDoll(currentTaker.Get()) ? currentTaker : nullptr;
    TryToBreakTaker();
    object->SetParent(nullptr);
    ResetRotation();
    UpLayerForDrag();
    Tween::KillAll(transform); // it set out for home when it left its place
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
    transform->SetPosition(DragArea().Clamp(point));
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
    // Children tap what she holds. She may have left the club meanwhile.
    const bool isHers = takenFrom && takenFrom->IsShown() && !Engine::FirstFinger::HasPulled();
    const Ref<ActivityTaker> place = isHers ? takenFrom : TouchChecker::GetObjectToDrop(*this);
    if (!place || !place->IsCanUsed(*this)) {
        TouchChecker::TellRefused(*this);
        return BackOnStart();
    }
    isStandedOnTaker = true;
    isGoingBack = isHers;
    place->SetActivity(*this);
    isGoingBack = false;
}

void MovableActivity::TryToBreakTaker() {
    if (const Ref<ActivityTaker> place = currentTaker) {
        place->BreakAction(this);
        BreakAction(place.Get());
        isStandedOnTaker = false;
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
    isStandedOnTaker = true;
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
