#include "engine/input/Gestures.h"

#include "engine/device/Screen.h"
#include "engine/input/Fingers.h"
#include "engine/input/PointerDispatcher.h"

namespace Engine {

// Two resting fingers tremble; from here on they mean it, and each further change counts.
constexpr float twistStart = 3; // degrees
constexpr float pinchStart = 2; // mm

Gestures::Told Gestures::onStart, Gestures::onDown, Gestures::onUp, Gestures::onTwist, Gestures::onTwistEnd,
    Gestures::onPinchIn, Gestures::onPinchOut, Gestures::onPinchEnd;

namespace {

Gesture gesture;
int leader = 0; // the finger that began it
bool isGoingOn = false;

/// The first two fingers.
struct Pair {
    int a = 0, b = 0;
    float turned = 0, parted = 0; // since the second one came
    bool isTwisting = false, isPinching = false;
} pair;

void EndPair() {
    const Pair ended = std::exchange(pair, {});
    if (ended.isTwisting) Gestures::onTwistEnd.Raise(gesture);
    if (ended.isPinching) Gestures::onPinchEnd.Raise(gesture);
}

void FollowPair(const Finger& a, const Finger& b) {
    if (a.id != pair.a || b.id != pair.b) EndPair();
    if (a.IsOver() || b.IsOver()) return EndPair();
    pair.a = a.id;
    pair.b = b.id;
    const Vec2 before = b.position - b.delta - a.position + a.delta, now = b.position - a.position;
    const float angle = Degrees(std::atan2(Cross(before, now), Dot(before, now))),
                parting = now.Length() - before.Length();
    pair.turned += angle;
    pair.parted += parting;
    pair.isTwisting = pair.isTwisting || std::abs(pair.turned) >= twistStart;
    pair.isPinching = pair.isPinching || std::abs(pair.parted) >= pinchStart * Screen::pixelsPerMillimetre;
    gesture.angle = angle;
    if (pair.isTwisting && angle != 0) Gestures::onTwist.Raise(gesture);
    gesture.angle = 0;
    gesture.distance = std::abs(parting);
    if (pair.isPinching && parting != 0)
        (parting > 0 ? Gestures::onPinchOut : Gestures::onPinchIn).Raise(gesture);
    gesture.distance = 0;
}

void Start(const Finger& finger) {
    leader = finger.id;
    isGoingOn = true;
    gesture.position = finger.position;
    gesture.mayTap = true;
    const std::vector<PointerHit> hits = HitsAt(finger.position, Reach::All);
    gesture.picked = hits.empty() ? nullptr : hits.front().object;
    Gestures::onStart.Raise(gesture);
}

} // namespace

bool Gesture::IsOverUi() const { return PointerDispatcher::IsOverUi(position); }

void Gestures::Follow() {
    const std::vector<Finger>& fingers = Fingers::Acting();
    if (fingers.empty()) return;
    const Finger* newest = nullptr;
    int came = 0, left = 0;
    for (const Finger& finger : fingers) {
        if (finger.id == leader) gesture.position = finger.position;
        if (finger.phase == Finger::Phase::Down && !came++) newest = &finger;
        const bool isStillThere = !Fingers::Find(finger.id)->IsOver();
        if (finger.isResting && isStillThere && finger.id != leader) continue; // it only makes room
        left += finger.IsOver();
        if (!finger.MayClick()) gesture.mayTap = false;
    }
    const int count = int(fingers.size());
    gesture.touchCount = count;
    if (count > 1) FollowPair(fingers[0], fingers[1]);
    if (isGoingOn && left) {
        isGoingOn = false;
        gesture.touchCount = count - came;
        onUp.Raise(gesture);
    } else if (isGoingOn)
        onDown.Raise(gesture);
    const auto stays = [](const Finger& finger) {
        return !finger.IsOver() && finger.phase != Finger::Phase::Down;
    };
    if (newest && std::ranges::none_of(fingers, stays)) {
        gesture.touchCount = came;
        Start(*newest);
    }
}

void Gestures::Reset() {
    gesture = {};
    pair = {};
    isGoingOn = false;
}

} // namespace Engine
