#include "minigames/drawing_art/numbers_painting/camera/CameraTouchZoom.h"

#include "engine/input/PointerDispatcher.h"
#include "engine/tween/LookTween.h"
#include "engine/tween/Timeline.h"
#include "minigames/drawing_art/numbers_painting/camera/UIUtil.h"

namespace Game::DrawClub::NumbersPainting {

using Engine::Finger;
namespace Fingers = Engine::Fingers;

COMPONENT(CameraTouchZoom, Component)

constexpr float minOrtho = 0.1f;     // the closest view
constexpr float lampOrtho = 1.3f;    // shows a small region among its neighbours
constexpr float lampMargin = 1.1f;   // times a larger one
constexpr float lampFarthest = 0.5f; // of the whole picture; else the lamp would seem to do nothing
constexpr float rescaleTime = 0.2f;  // s
constexpr float zoomDelay = 0.3f;    // s; the whole picture is seen first, so that she knows where it goes
constexpr float zoomTime = 0.6f;     // s
constexpr float lineReach = 0.45f; // of the half height, around the middle: what lies further off is no help
constexpr float widenTime = 0.4f;  // s
constexpr float smallestPinch = 0.01f; // pixels
constexpr float sameSize = 1e-5f;

bool CameraTouchZoom::IsPinched() {
    const auto& fingers = Fingers::Acting();
    const auto hasPulled = [](const Finger& finger) { return Fingers::HasPulled(finger.id); };
    return fingers.size() == 2 && std::ranges::any_of(fingers, hasPulled);
}

void CameraTouchZoom::OnFrame() {
    if (!InputsEnabled) return;
    const auto& fingers = Fingers::Acting(); // the mouse is one of them
    if (fingers.size() == 1)
        ReadOne(fingers[0]);
    else if (fingers.size() == 2)
        ReadTwo(fingers[0], fingers[1]);
    else
        isTouching = false;
    if (fingers.empty() && std::exchange(isMoved, false)) ShowLine();

    const Vec2 mouse = Fingers::MousePosition();
    if (const float wheel = Fingers::Wheel(); wheel != 0 && !Engine::PointerDispatcher::IsOverUi(mouse))
        Pinch(mouse, 1, std::pow(mouseScrollSpeed, wheel));
}

void CameraTouchZoom::ReadOne(const Finger& finger) {
    switch (finger.phase) {
    case Finger::Phase::Down:
        isTouching = ignoreUI || !UIUtil::IsPointerOverUIObject();
        break;
    case Finger::Phase::Moved:
        if (isTouching) Pan(finger.delta);
        break;
    case Finger::Phase::Up:
        isTouching = false;
        break;
    case Finger::Phase::Still:
        break;
    }
}

/// Where the picture takes it to be. A finger that taps wobbles, so one counts only from there on; twice as
/// far it has caught up.
static Vec2 Grip(const Finger& finger, Vec2 position) {
    const Vec2 way = position - finger.pressed;
    return finger.pressed + way * std::clamp(2 - 2 * Fingers::Wobble() / way.Length(), 0.f, 1.f);
}

void CameraTouchZoom::ReadTwo(const Finger& first, const Finger& second) {
    if (first.IsOver() || second.IsOver()) return;
    isTouching = true;
    const float newDistance = Distance(Grip(first, first.position), Grip(second, second.position));
    const float oldDistance =
        Distance(Grip(first, first.position - first.delta), Grip(second, second.position - second.delta));
    if (newDistance <= 0 || std::abs(newDistance - oldDistance) <= smallestPinch) return;
    isMoved = true;
    Pinch((first.position + second.position) / 2, oldDistance, newDistance);
}

void CameraTouchZoom::Pan(Vec2 screenDelta) {
    if (!isCanSwipe) return;
    isMoved = true;
    Transform& view = *camera->transform;
    view.SetPosition(view.Position() - Vec3(screenDelta / camera->PixelsPerUnit()));
}

void CameraTouchZoom::Pinch(Vec2 screenCentre, float oldDistance, float newDistance) {
    StopFlights();
    isAtTarget = false;
    const Vec3 before = camera->ScreenToWorld(screenCentre);
    camera->halfHeight = std::min(std::max(CurrentOrtho() * oldDistance / newDistance, minOrtho), maxOrtho);
    Transform& view = *camera->transform;
    view.SetPosition(view.Position() + before - camera->ScreenToWorld(screenCentre));

    if (CurrentOrtho() > maxOrtho - sameSize)
        ReScale();
    else
        isCanSwipe = true;
}

void CameraTouchZoom::ShowLine() {
    if (!puzzle || zoomTween || rescaleTween) return; // it is flying to where there is one
    const Vec2 middle = camera->transform->Position();
    const float size = puzzle->DistanceToLine(middle) / lineReach;
    if (size > CurrentOrtho()) zoomTween = Fly(middle, std::min(size, maxOrtho), widenTime, 0);
}

void CameraTouchZoom::ReScale() {
    StopFlights();
    isAtTarget = false;
    rescaleTween = Fly({}, maxOrtho, rescaleTime, 0).Then(this, [this] { isCanSwipe = false; });
}

void CameraTouchZoom::Zoom(Vec2 target, const Rect& region) {
    ReScale();
    isAtTarget = true;
    const Vec2 low = target - region.Min(), high = region.Max() - target;
    const float size = std::max({low.y, high.y, std::max(low.x, high.x) / camera->Aspect()}) * lampMargin;
    zoomTween = Fly(target, std::clamp(size, lampOrtho, maxOrtho * lampFarthest), zoomTime, zoomDelay)
                    .Then(this, [this] { isCanSwipe = true; });
}

Engine::Tween CameraTouchZoom::Fly(Vec2 to, float size, float seconds, float delay) {
    const Vec3 place(to.x, to.y, camera->transform->Position().z);
    return Engine::Timeline(this)
        .Gap(delay)
        .Add(Engine::Tween::Move(camera->transform, place, seconds))
        .With(Engine::LookTween::Zoom(camera, size, seconds));
}

void CameraTouchZoom::StopFlights() {
    zoomTween.Kill();
    rescaleTween.Kill();
}

} // namespace Game::DrawClub::NumbersPainting
