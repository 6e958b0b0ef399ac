#include "clubs/dance_draw/draw/spray/PaintingProcess.h"

#include "engine/input/Fingers.h"
#include "engine/tween/LookTween.h"
#include "location/core/MovableActivity.h"
#include "location/core/TouchChecker.h"

namespace Location::DrawClub {

COMPONENT(PaintingProcess, Component, StartPaint, FinishPaint)

constexpr float widthPerSize = 0.1f; // units
constexpr float lineAlpha = 0.5f;
constexpr float recolorTime = 3; // s

// ---- the line ----

/// The finger brings something past that has nothing to do with paint, such as a doll, or is about to.
static bool IsBusy() {
    const Ref<Object>& touched = TouchChecker::touchedObject;
    const auto thing = touched ? touched->Get<MovableActivity>() : nullptr;
    return thing && thing->activityType != ActivityType::PAINTING_SPRAY;
}

Vec3 PaintingProcess::Nozzle() const {
    const Vec3 finger = TouchChecker::Pointer();
    return {finger.x - offset, finger.y, 0};
}

void PaintingProcess::SetBoundsPositions() {
    const Rect figure = targetSprite->Bounds();
    min = {figure.x - margin, figure.y - margin};
    max = {figure.x + figure.width + margin, figure.y + figure.height + margin};
}

void PaintingProcess::StartPaint() {
    isInternalInput = true;
    if (IsBusy()) return;
    const Vec3 point = Nozzle();
    if (trailCreated || point.x < min.x || point.x > max.x || point.y < min.y || point.y > max.y) return;
    trailCreated = true;
    hold.Begin();
    startPaint.Raise();
    CreateTrail(point);
}

void PaintingProcess::CreateTrail(Vec3 point) {
    trailRenderer = Engine::CopyAt(*trailPrefab, point, &*object)->Get<Engine::Trail>();
    SetColorToGradient(targetColor);
    SetSize(currentSize);
    trailRenderer->StartAt(point);
}

void PaintingProcess::SetColorToGradient(Color color) {
    trailRenderer->colors = {color.WithAlpha(lineAlpha)};
}

void PaintingProcess::SetSize(float size) { trailRenderer->startWidth = size * widthPerSize; }

void PaintingProcess::OnFrame() {
    if (!isInternalInput) return;
    if (!Engine::FirstFinger::IsHeld() || IsBusy()) return hold.End(); // a doll may spray on
    if (!trailRenderer) return StartPaint();
    const Vec3 point = Nozzle();
    trailRenderer->transform->SetPosition(
        {std::clamp(point.x, min.x, max.x), std::clamp(point.y, min.y, max.y), 0});
}

void PaintingProcess::FinishPaint() {
    FinishColor();
    trailCreated = isInternalInput = false;
    hold.End();
    endPaint.Raise();
}

// ---- the figure's colour ----

void PaintingProcess::FinishColor() {
    if (!trailRenderer) return;
    BreakColored();
    targetSprite->color = trailRenderer->colors.front().WithAlpha(1);
    Engine::Destroy(&*trailRenderer->object);
    trailRenderer = nullptr;
}

void PaintingProcess::SetColor(Color color) {
    targetColor = color;
    if (coloring) Colored(recolorTime);
}

void PaintingProcess::Colored(float time) {
    BreakColored();
    coloring = Engine::LookTween::Tint(targetSprite, targetColor, time);
}

} // namespace Location::DrawClub
