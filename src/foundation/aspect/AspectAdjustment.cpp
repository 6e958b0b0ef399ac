#include "foundation/aspect/AspectAdjustment.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Display.h"
#include "engine/ui/Rectangle.h"
#include "foundation/cameras/ScreenUtils.h"

static float AspectOf(Vec2 shape) { return shape.x / shape.y; }

namespace Game::Scripts::Components::AspectAdjustment {

COMPONENT(AspectAnchorPosition, Component)
COMPONENT(AspectPosition, Component)
COMPONENT(AspectScale, Component)
COMPONENT(AspectAction, Component)

constexpr float equalWithin = 0.01f;
constexpr float sameWithin = 0.1f; // units of the UI: what is farther from its place was moved

float Adjustment::GetEvaluatedRatio() const {
    return curve.At(Engine::InverseLerp(AspectOf(referenceAspect), AspectOf(targetAspect),
                                        ScreenUtils::GetCurrentAspect()));
}

void AspectAnchorPosition::OnCreated() {
    plainPosition = place = Get<Engine::Rectangle>()->AnchoredPosition();
    Fit();
    Engine::Display::onResized.Add(this, [this](int, int) { Fit(); });
}

void AspectAnchorPosition::Fit() {
    Engine::Rectangle& rectangle = *Get<Engine::Rectangle>();
    if (Distance(rectangle.AnchoredPosition(), place) > sameWithin) return;
    place = Engine::Mix(plainPosition, targetAnchoredPosition, adjustment.GetEvaluatedRatio());
    rectangle.SetAnchoredPosition(place);
}

void AspectPosition::OnCreated() {
    plainPosition = transform->LocalPosition();
    Fit();
    Engine::Display::onResized.Add(this, [this](int, int) { Fit(); });
}

void AspectPosition::Fit() {
    transform->SetLocalPosition(Engine::Mix(plainPosition, targetPosition, adjustment.GetEvaluatedRatio()));
}

void AspectScale::OnCreated() {
    plainScale = transform->Scale();
    Fit();
    Engine::Display::onResized.Add(this, [this](int, int) { Fit(); });
}

void AspectScale::Fit() {
    transform->SetScale({plainScale + (targetScale - plainScale) * adjustment.GetEvaluatedRatio(), 0});
}

void AspectAction::OnCreated() {
    const float narrowness = AspectOf(referenceAspect) / ScreenUtils::GetCurrentAspect();
    const Ratio found = std::abs(narrowness - 1) < equalWithin ? Ratio::Equals
                        : narrowness > 1                       ? Ratio::Smaller
                                                               : Ratio::Bigger;
    // A reference without a shape fits every screen.
    if (std::isnan(narrowness) || std::ranges::count(ratio, found) > 0) onSelectedRatio.Raise();
}

} // namespace Game::Scripts::Components::AspectAdjustment

COMPONENT(AspectCameraKeeper, Component)

constexpr float keptAspect = 20.f / 9;
// The window, in parts of the screen.
constexpr float minX = 0.16f, maxX = 0.32f, minW = 0.33f, maxW = 0.62f;
constexpr float windowY = 0.2f, windowHeight = 0.56f;

void AspectCameraKeeper::OnStarted() {
    const float difference = std::abs(1 - ScreenUtils::GetCurrentAspect() / keptAspect);
    Get<Engine::Camera>()->viewport = {maxX + (minX - maxX) * difference, windowY,
                                       minW + (maxW - minW) * difference, windowHeight};
}
