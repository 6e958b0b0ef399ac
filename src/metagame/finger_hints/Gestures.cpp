/*
 * Defines the gestures that need no path. Those on the spot only pick a clip name, a measured
 * length and how they attach to a target; their shared base repeats the clip and holds the hand in
 * place. Swipe has two forms: without an end point the clip makes the stroke itself, and with one
 * a tween carries the hand while a stationary clip plays.
 */
#include "metagame/finger_hints/Gestures.h"

#include "metagame/finger_hints/FingerUtils.h"

namespace KOZ_Tutorials {

using Engine::EnumName;

Tap::Tap(Place at, bool scaleWhileTap)
    : GestureOnTheSpot(at, scaleWhileTap ? "Tap_Scaling" : "Tap", FingerUtils::TAP_ANIM_LENGTH,
                       {.follows = true}) {}

DoubleTap::DoubleTap(Place at, bool)
    : GestureOnTheSpot(at, "Double_Tap", FingerUtils::DOUBLE_TAP_ANIM_LENGTH, {.follows = true}) {}

Zoom::Zoom(Place at, ZoomType type)
    : GestureOnTheSpot(at, Text("Zoom_", EnumName(type)), FingerUtils::ZOOM_ANIM_LENGTH,
                       {.becomesChild = true}) {
    OnStepComplete(+[] { Log::Message("Step Complete"); });
}

Twist::Twist(Place at, RotationType rotation)
    : GestureOnTheSpot(at, Text("Twist_", EnumName(rotation)), FingerUtils::TWIST_ANIM_LENGTH,
                       {.follows = true, .becomesChild = true}) {}

Circle::Circle(Place at, RotationType direction)
    : GestureOnTheSpot(at, Text("Circle_", EnumName(direction)), FingerUtils::CIRCLE_ANIM_LENGTH, {}) {}

Shake::Shake(Place at) : GestureOnTheSpot(at, "Shake", FingerUtils::SHAKE_ANIM_LENGTH, {.follows = true}) {}

Wipe::Wipe(Place at) : GestureOnTheSpot(at, "Wipe", FingerUtils::WIPE_ANIM_LENGTH, {.follows = true}) {}

Point::Point(Place at, Directions direction, float angle)
    : GestureOnTheSpot(at, Text("Point_", EnumName(direction)), FingerUtils::POINT_ANIM_LENGTH,
                       {.follows = true}),
      angle(angle) {}

void Point::CreateTweens() {
    // The turn is set on each play, since the hand is shared and another gesture may have changed
    // it.
    finger->SetEulerAngle({0, 0, angle});
    GestureOnTheSpot::CreateTweens();
}

// ---- swipes ----

/// An exact diagonal counts as sideways.
static Directions MainDirection(Vec3 way) {
    // For (3, -5) the height wins and gives Down; for (-4, 4) neither is larger, so it gives Left.
    // Two equal points give Right.
    if (std::abs(way.y) > std::abs(way.x)) return way.y < 0 ? Directions::Down : Directions::Up;
    return way.x < 0 ? Directions::Left : Directions::Right;
}

Swipe::Swipe(Place at, Directions direction, float angle)
    : start(at.point), direction(direction), angle(angle) {
    attachment.follows = true;
}

Swipe::Swipe(Place start, Place end)
    : start(start.point), end(end.point), direction(MainDirection(end.point - start.point)) {}

void Swipe::Kill() {
    TutorialPrimitive::Kill();
    // The hand may be gone by now. Turning it upright keeps the angle from leaking into the next
    // gesture of the chain.
    if (finger) finger->SetEulerAngle({});
}

void Swipe::Pause() {
    TutorialPrimitive::Pause();
    tween.Pause();
}

// Direction Left gives "Swipe_Left", or "Swipe_Left_Stationary" when there is an end point, so
// that the clip's own stroke doesn't add to the tween's.
void Swipe::DefineAnimation() { Repeat(Text("Swipe_", EnumName(direction), end ? "_Stationary" : "")); }

void Swipe::CreateTweens() {
    finger->SetEulerAngle({0, 0, angle});
    if (!end) return StayAt(start, FingerUtils::SWIPE_ANIM_LEENGTH);
    finger->transform->SetPosition(start);
    // The tween lasts as long as the measured swipe, so the distance sets the speed: twice as far
    // is twice as fast.
    tween = WithSettings(Engine::Tween::Move(finger->transform, *end, FingerUtils::SWIPE_ANIM_LEENGTH));
}

} // namespace KOZ_Tutorials
