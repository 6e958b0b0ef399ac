#include "minigames/sport/gymnastics/elements/StartDragPoint.h"

#include "engine/draw/Camera.h"
#include "engine/tween/LookTween.h"
#include "framework/audio/AudioController.h"

namespace SportClub::Gymnastics {

using Engine::Finger;
using Engine::LookTween;

COMPONENT(StartDragPoint, Component)

constexpr float reach = 1;         // units from the handle within which a finger takes it
constexpr float farEnough = 0.98f; // of the path
constexpr float goalRadius = 0.7f; // units; from there on the medal covers the heart, and many let go
constexpr float draggedAlpha = 0.5f;
constexpr float fadeTime = 0.1f; // s

static Vec2 InWorld(const Finger& finger) { return Engine::Camera::Main()->ScreenToWorld(finger.position); }

void StartDragPoint::ApplyPathOnLineRenderer(const Transform& final) {
    const Vec3 goal = final.LocalPosition(), end = goal - goal.Normalized() * goalRadius;
    cubicBezierSpline->controlPoints = {{}, end * 0.25f, end * 0.75f, end};
    LayPath();
}

void StartDragPoint::LayPath() {
    pathPoints = cubicBezierSpline->GetWorldPoints(pointsNumber);
    lineRenderer->points.clear();
    for (const Vec3& point : pathPoints)
        lineRenderer->points.push_back(Vec2(lineRenderer->transform->ToLocal(point)));
    transform->SetPosition(pathPoints.front());
}

void StartDragPoint::Init() {
    moveSprite = Get<Engine::SpriteRenderer>();
    Begin();
    isComplete = false;
}

void StartDragPoint::Begin() {
    LayPath();
    timeIndicator->SetFillAmount(1);
    timer.Kill();
    timer = LookTween::Fill(timeIndicator, 0, duration)
                .Ease(Engine::Ease::Linear)
                .Then(this, &StartDragPoint::Failed);
}

void StartDragPoint::OnFrame() {
    if (isComplete || !moveSprite) return;
    const Finger* finger = FindPuller();
    SetDragged(finger);
    if (!finger) return;
    puller = finger->id;
    Follow(InWorld(*finger));
}

/// Who has it keeps it; else it is the first that is on it.
const Finger* StartDragPoint::FindPuller() const {
    const Finger* found = nullptr;
    for (const Finger& finger : Engine::Fingers::Acting()) {
        if (finger.IsOver()) continue;
        if (canDrag && finger.id == puller) return &finger;
        if (!found && Distance(InWorld(finger), Vec2(transform->Position())) <= reach) found = &finger;
    }
    return found;
}

void StartDragPoint::SetDragged(bool on) {
    if (std::exchange(canDrag, on) != on) LookTween::Fade(moveSprite, on ? draggedAlpha : 1, fadeTime);
}

void StartDragPoint::Follow(Vec2 finger) {
    const auto nearest =
        std::ranges::min_element(pathPoints, {}, [&](Vec3 point) { return Distance(finger, Vec2(point)); });
    progress = float(nearest - pathPoints.begin()) / float(pathPoints.size() - 1);
    transform->SetPosition(cubicBezierSpline->GetPointInCurveWorldCoordinates(progress));
    if (progress >= farEnough) Completed();
}

void StartDragPoint::Completed() {
    isComplete = true;
    Complete.Raise();
    Vanish();
    KOZ::AudioController::PlaySound("SFX_ice_cream_cloud_whoosh_out");
}

void StartDragPoint::Failed() {
    Fail.Raise();
    Vanish();
}

void StartDragPoint::Vanish() {
    lineRenderer->SetEnabled(false);
    object->SetActive(false);
}

} // namespace SportClub::Gymnastics
