#include "minigames/dance_music/instruments/shared/LineRendererSlider.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

COMPONENT(LineRendererSlider, Component, Activate, Deactivate, InstantFill)

constexpr int pointCount = 100;
constexpr float step = 1.f / pointCount;

void LineRendererSlider::OnStarted() {
    for (const Vec3 point : cubicBezierSpline->GetWorldPoints(pointCount))
        points.push_back(lineRenderer->transform->ToLocal(point));
    points.resize(pointCount); // rounding may give the curve's end twice
}

void LineRendererSlider::Activate() {
    Engine::Stop(lossRoutine);
    if (!fillRoutine) Start(fillRoutine, Fill());
}

void LineRendererSlider::Deactivate() {
    Engine::Stop(fillRoutine);
    if (!lossRoutine) Start(lossRoutine, Loss());
}

Steps LineRendererSlider::Fill() {
    while (t < 1) {
        t += Time::Delta() / duration;
        while (index < points.size() && t > step * float(index)) ++index;
        ShowPoints(index);
        co_await NextFrame();
    }
}

Steps LineRendererSlider::Loss() {
    while (t > 0) {
        t -= Time::Delta() / duration;
        while (index > 0 && t < step * float(index)) --index;
        ShowPoints(index);
        co_await NextFrame();
    }
}

void LineRendererSlider::ShowPoints(size_t count) {
    lineRenderer->points.assign(points.begin(), points.begin() + std::ptrdiff_t(count));
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts
