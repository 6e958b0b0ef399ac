#pragma once

#include "engine/draw/Line.h"
#include "foundation/curves/CubicBezierSpline.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

/// A line that grows along a curve and shrinks back, each from the length that it has. It starts empty.
class LineRendererSlider : public Component {
public:
    void Activate();
    void Deactivate();
    /// Shows all of it; growing and shrinking go on from where they were.
    void InstantFill() { ShowPoints(points.size()); }

protected:
    void OnStarted() override;

private:
    Steps Fill();
    Steps Loss();
    void ShowPoints(size_t count);

    Ref<Engine::Line> lineRenderer;
    Ref<CubicBezierSpline> cubicBezierSpline;
    float duration = 1; // s from empty to full
    FIELDS(lineRenderer, cubicBezierSpline, duration)

    std::vector<Vec2> points; ///< in the line's space
    float t = 0;              ///< how far it has grown; may end a little beyond 0 and 1
    size_t index = 0;         ///< points shown
    Running fillRoutine, lossRoutine;
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts
