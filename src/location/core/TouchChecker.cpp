#include "location/core/TouchChecker.h"

#include "engine/draw/Camera.h"
#include "engine/input/PointerDispatcher.h"
#include "engine/input/TapSeries.h"
#include "engine/physics/Physics.h"
#include "foundation/world/FingerInWorld.h"
#include "location/core/ActivityTaker.h"
#include "location/core/MovableActivity.h"

namespace Location {

using Engine::Gesture;
using Engine::Gestures;
using Engine::PointerDispatcher;
using Engine::TapSeries;
namespace FirstFinger = Engine::FirstFinger;

COMPONENT(TouchChecker, Component, Activate)

constexpr int lowest = std::numeric_limits<int>::min();
constexpr float longestSlip = 1; // units on the screen: a small child's tap is no stitch

static std::vector<Ref<ActivityTaker>> PlacesAmong(const std::vector<Ref<Object>>& hits) {
    std::vector<Ref<ActivityTaker>> places;
    for (const auto& hit : hits)
        if (auto place = hit->Get<ActivityTaker>()) places.push_back(place);
    return places;
}

/// A finger carries something, or is on a doll who will come along once it pulls.
static bool IsCarrying() {
    const Ref<Object>& touched = TouchChecker::touchedObject;
    const auto thing = touched ? touched->Get<MovableActivity>() : nullptr;
    return thing && (thing->isThisObject || thing->IsCanMove);
}

static Ref<ActivityTaker> BestOf(const std::vector<Ref<ActivityTaker>>& places, const Activity& dropped) {
    Ref<ActivityTaker> chosen;
    int best = lowest;
    for (const auto& place : places)
        if (place && place->indexDrop > best && place->object != dropped.object &&
            place->IsCanBeStanded(dropped))
            best = place->indexDrop, chosen = place;
    return chosen;
}

Vec3 TouchChecker::Pointer() {
    if (FirstFinger::IsReleased() && lastStep) return *lastStep;
    const Ref<Engine::Camera> camera = Engine::Camera::Main();
    return camera ? Vec3(FingerInWorld(*camera)) : Vec3();
}

void TouchChecker::OnShown() {
    Gestures::onStart.Add(&links, [this](const Gesture& touch) { OnTouchStart(touch); });
    Gestures::onDown.Add(&links, [this](const Gesture& touch) { OnTouchDown(touch); });
    Gestures::onUp.Add(&links, [this](const Gesture& touch) { OnTouchUp(touch); });
    const auto two = [this](Gestures::Told& told, bool& isOn, Event<>& event) {
        told.Add(&links, [&](const Gesture& touch) {
            if (touch.touchCount < 2) return;
            isOn = true;
            event.Raise();
        });
    };
    const auto end = [this](Gestures::Told& told, bool& isOn, Event<>& event) {
        told.Add(&links, [&](const Gesture&) {
            if (std::exchange(isOn, false)) event.Raise();
        });
    };
    two(Gestures::onTwist, isTwist, twist);
    two(Gestures::onPinchIn, isPinch, pinchIn);
    two(Gestures::onPinchOut, isPinch, pinchOut);
    end(Gestures::onTwistEnd, isTwist, twistEnd);
    end(Gestures::onPinchEnd, isPinch, pinchEnd);
}

void TouchChecker::OnHidden() {
    links.Drop();
    lastStep.reset();
    touchedObject = nullptr;
    goesOn = false;
}

void TouchChecker::OnTouchStart(const Gesture& touch) {
    isFromUi = touch.IsOverUi();
    startTapPosition = touch.position;
    startTapPoint = Pointer();
    isMeant = TapSeries::Press(touch.position, [checker = Ref(this)](Vec2 place) {
        const auto camera = Engine::Camera::Main();
        const bool isInWorld = checker && camera && !PointerDispatcher::IsOverUi(place);
        return isInWorld ? checker->ThingAt(camera->ScreenToWorld(place)) : nullptr;
    });
    if (isFromUi || touch.touchCount > 1 || !isActive) return;
    dragStart = true;
    carried = 0;
    touchedObject = ThingAt(Pointer());
    startDrag.Raise();
    if (!touchedObject) startTap.Raise();
}

void TouchChecker::OnTouchDown(const Gesture& touch) {
    if (dragStart && (touch.touchCount <= 1 || IsCarrying())) Drag();
}

void TouchChecker::Drag() {
    if (!isActive) return;
    drag.Raise();
    if (!MovableActivity::IsAnyHeld()) return;
    // By itself: the view travels with what it holds at the edge.
    carried = std::max(carried, Distance(FirstFinger::Position(), startTapPosition));
    FirstFinger::Carry(carried);
}

bool TouchChecker::IsTap(const Gesture& touch) const {
    const auto camera = Engine::Camera::Main();
    const float slip = Distance(touch.position, startTapPosition);
    return touch.mayTap && !isFromUi && (!camera || slip <= longestSlip * camera->PixelsPerUnit());
}

void TouchChecker::OnTouchUp(const Gesture& touch) {
    goesOn = dragStart && IsCarrying() && FirstFinger::IsHeld();
    if (!goesOn) End(touch);
}

void TouchChecker::OnFrame() {
    if (FirstFinger::IsHeld()) lastStep = FirstFinger::IsLeaving() ? std::optional(Pointer()) : std::nullopt;
    if (!goesOn) return;
    if (FirstFinger::IsHeld()) return Drag();
    goesOn = false;
    Gesture over;
    over.position = FirstFinger::Position();
    over.mayTap = FirstFinger::IsLifted();
    End(over);
}

void TouchChecker::End(const Gesture& touch) {
    dragStart = false;
    // Once more, where the finger leaves: a quick fling picks up its thing only now.
    if (isActive && IsCarrying() && FirstFinger::HasSlipped()) drag.Raise();
    const auto hits = GetHits(Pointer());
    EndTapCheckHit(touch);
    // Some things cost diamonds, and the picture brings others under the finger that pulls it.
    if (!IsTap(touch) || !isMeant) touchedObject = nullptr;
    targetToDropList = PlacesAmong(hits);
    endTap.Raise();
    targetToDropList.clear();
    touchedObject = nullptr;
}

/// Everything at a point of the world, the front-most first.
std::vector<Ref<Object>> TouchChecker::GetHits(Vec2 point) const {
    std::vector<Ref<Object>> hits;
    for (const auto& collider : Engine::Physics::At(point, LayerMask)) hits.push_back(collider->object);
    return hits;
}

Ref<Object> TouchChecker::ThingAt(Vec2 point) const {
    Ref<Object> chosen;
    int best = lowest;
    const auto take = [&](const Ref<Object>& hit, int index) {
        if (index > best) best = index, chosen = hit;
    };
    for (const auto& hit : GetHits(point)) {
        if (auto thing = hit->Get<MovableActivity>()) take(hit, thing->indexDarg);
        if (auto thing = hit->Get<ITapHitPriority>()) take(hit, thing->HitIndexTap());
    }
    return chosen;
}

/// Not a doll who has been picked up, nor what has gone.
static bool CanBeTouched(const Object& thing) {
    const auto body = thing.Get<Engine::Collider>();
    return body && body->IsShown();
}

/// What was touched still counts. A finger that came down on nothing taps what it leaves. Either way the
/// picture may have moved under it meanwhile, as it does while the panel of dolls closes.
void TouchChecker::EndTapCheckHit(const Gesture& touch) {
    const Ref<Object> picked = std::exchange(touchedObject, nullptr);
    if (picked) {
        if (CanBeTouched(*picked)) touchedObject = picked;
        return;
    }
    const auto camera = Engine::Camera::Main();
    const Vec2 slip = camera ? (touch.position - startTapPosition) / camera->PixelsPerUnit() : Vec2();
    int best = lowest;
    for (const auto& hit : GetHits(startTapPoint + slip))
        if (auto thing = hit->Get<ITapHitPriority>(); thing && thing->HitIndexTap() >= best)
            best = thing->HitIndexTap(), touchedObject = hit;
}

Ref<ActivityTaker> TouchChecker::GetObjectToDrop(const Activity& dropped) {
    return BestOf(targetToDropList, dropped);
}

void TouchChecker::TellRefused(const Activity& dropped) {
    for (const auto& place : targetToDropList)
        if (place && place->object != dropped.object) place->OnRefused(dropped);
}

Ref<ActivityTaker> TouchChecker::PlaceAt(Vec2 point, const Activity& dropped) const {
    return BestOf(PlacesAmong(GetHits(point)), dropped);
}

} // namespace Location
