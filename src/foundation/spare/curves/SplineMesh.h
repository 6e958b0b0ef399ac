#pragma once

#include "engine/draw/MeshRenderer.h"
#include "foundation/curves/CubicBezierSpline.h"

/// Gives the MeshRenderer beside it a flat ribbon along a curve. It counts in the curve's own space, so it
/// belongs on the curve's object or at the same place.
class SplineMesh : public Component {
public:
    using Needs = Engine::Companions<Engine::MeshRenderer>;

    Ref<CubicBezierSpline> path;
    float lineWidth = 0.1f;     ///< from its middle to either edge
    int divisionsPerCurve = 20; ///< quads for each section
    float uvTiling = 1;         ///< quads after which the picture repeats
    bool isRealTime = false;    ///< it follows a curve that changes

    /// Anew, as at its start. Throws without a section or a division; the former ribbon then stays.
    void Build();

    FIELDS(path, lineWidth, divisionsPerCurve, uvTiling, isRealTime)

protected:
    void OnStarted() override { Build(); }
    void OnFrame() override;

private:
    Engine::Mesh GenerateMesh() const;
};
