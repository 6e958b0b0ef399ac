#include "minigames/drawing_art/free_painting/strokes/TouchHolder.h"

#include "engine/device/Screen.h"
#include "engine/input/PointerDispatcher.h"

namespace FreePainting {

using Engine::Finger;
namespace Fingers = Engine::Fingers;

COMPONENT(TouchHolder, Component)

constexpr float longestTap = 0.5f; // s beside a finger that paints; who lies longer only holds the tablet
constexpr float alike = 3; // mm; the fingers of a slap slide, too, but none so much farther than another

void TouchHolder::OnFrame() {
    if (!curCamera) curCamera = Engine::Camera::Main();
    const Finger* finger = Fingers::Find(fingerId);
    const Vec2 point = curCamera->ScreenToWorld(finger ? finger->position : Engine::FirstFinger::Position());
    if (finger) Follow(*finger, point);
    if (finger && !finger->IsOver()) return;
    SetEnableDisable(false); // the next finger with this number has a stroke of its own
    if (finger && IsTap(*finger)) OnTapped.Raise(point);
    OnEnded.Raise(point);
    OnSEnded.Raise(point);
}

void TouchHolder::Follow(const Finger& finger, Vec2 point) {
    const auto paints = [&](const Finger& other) {
        return other.farthest - finger.farthest > alike * Engine::Screen::pixelsPerMillimetre;
    };
    if (std::ranges::any_of(Fingers::Acting(), paints)) idle += Time::RealDelta();
    if (finger.isResting) return SetStart(point);
    hasMoved = finger.hasMoved;
    const bool isHeldMouse = finger.isMouse && !finger.IsOver();
    if (isHeldMouse || (finger.delta != Vec2() && !Engine::PointerDispatcher::IsOverUi(finger.position)))
        wobble.push_back(point);
    if (!isHeldMouse && !hasMoved) return;
    for (const Vec2 passed : std::exchange(wobble, {})) OnMoved.Raise(passed);
}

bool TouchHolder::IsTap(const Finger& finger) const {
    const bool isPalm = finger.isSlap && idle > 0;
    return !hasMoved && !finger.isResting && !isPalm && idle < longestTap;
}

} // namespace FreePainting
