/*
 * Builds the tweens for two gestures that carry the pressed hand along a row of points. Both go
 * through Walk, which sets the hand on the first point and then makes the path tween. For Drag
 * that tween is the whole gesture, while DragNDrop strings a press, the walk and a lift into one
 * timeline, so that looping and pausing apply to the full round.
 */
#include "metagame/finger_hints/Drags.h"

#include "engine/tween/Timeline.h"
#include "metagame/finger_hints/FingerUtils.h"

namespace KOZ_Tutorials {

using Engine::Path;
using Engine::Tween;

// Positions are read once, here, so a transform that moves later doesn't move the way.
Way::Way(const std::vector<Ref<Transform>>& transforms) {
    for (const Ref<Transform>& transform : transforms) points.push_back(transform->Position());
}

/// Puts the hand on the way's first point, and starts its walk.
static Tween Walk(Finger& finger, const Way& way, PathType type, float seconds, Callback<int> onPoint) {
    // An empty way throws std::out_of_range here, before a tween is made.
    finger.transform->SetPosition(way.points.at(0));
    const Path::Bend bend = type == PathType::Linear ? Path::Bend::Straight : Path::Bend::Smooth;
    return Tween::Follow(finger.transform,
                         {.points = way.points, .bend = bend, .onPoint = std::move(onPoint)}, seconds);
}

// ---- Drag ----

Drag::Drag(Way way, float duration, PathType type) : way(std::move(way)), duration(duration), type(type) {}

Drag::Drag(Place start, Place end, float duration, PathType type)
    : Drag(std::vector{start.point, end.point}, duration, type) {}

void Drag::DefineAnimation() { Repeat("Tap_Down_Idle"); }

void Drag::CreateTweens() {
    const Callback<int> onPoint(this, [this](int) { StartCallbacks(settings.onWaypointChange); });
    tween = WithSettings(Walk(*finger, way, type, duration, onPoint));
}

// ---- DragNDrop ----

DragNDrop::DragNDrop(Way way, float duration, PathType type)
    : way(std::move(way)), duration(duration), type(type) {}

DragNDrop::DragNDrop(Place start, Place end, float duration, PathType type)
    : DragNDrop(std::vector{start.point, end.point}, duration, type) {}

// The handle is emptied before the timeline completes, so calls made by that completion already
// find no tween here.
void DragNDrop::Kill() { FingerUtils::CompleteAndClear(tween); }

void DragNDrop::Pause() {
    TutorialPrimitive::Pause();
    tween.Pause();
}

void DragNDrop::DefineAnimation() {
    finger->SetAnimation(FingerAnimations::Tap_Down, FingerAnimations::Tap_Down_Idle, false);
}

void DragNDrop::Lift() { finger->SetAnimation(FingerAnimations::Tap_Up, FingerAnimations::Idle, false); }

void DragNDrop::CreateTweens() {
    const Callback<> started(this, &DragNDrop::Started), updated(this, &DragNDrop::Updated);
    // Updated hangs on all three parts, so it is called during the press and the lift too.
    const Tween press = Wait(FingerUtils::TAP_DOWN_ANIM_LENGTH).OnStart(started).OnUpdate(updated);
    const Tween drag = Walk(*finger, way, type, duration, {this, &DragNDrop::Updated});
    // Lift starts Tap_Up as the drag ends, and the wait that comes next gives that move its time.
    drag.Ease(settings.ease).OnStart(started).OnUpdate(updated).Then(this, &DragNDrop::Lift);
    if (settings.speedBased) drag.BySpeed();
    const Tween lift = Wait(FingerUtils::TAP_UP_ANIM_LENGTH).OnUpdate(updated);

    // With a press of 0.5 s, a duration of 2 and a lift of 0.5 s, a round lasts 3 s, unless
    // BySpeed changes the middle part.
    tween = Engine::Timeline(finger).Add(press).Add(drag).Add(lift);
    tween.OnLoop(this, &DragNDrop::DefineAnimation); // each round begins with a press
    tween.OnPause(this, [this] { StartCallbacks(settings.onPause); });
    WithRounds(tween);
}

} // namespace KOZ_Tutorials
