#pragma once

#include "engine/draw/Line.h"

namespace FreePainting {

/// Marks a place for a curved line.
class CurvedLinePoint : public Component {};

/// Leads the Line on its object smoothly through points of the world, in each frame in which they have
/// changed.
class CurvedLineRenderer : public Component {
public:
    float lineWidth = 0.1f; ///< units

    void AddManualPoint(const CurvedLinePoint& curvedLinePoint);
    void Clear() { linePositions.clear(); }
    /// Of what is drawn, in units of the world.
    float GetLenght() const;
    /// Now, without waiting for the frame.
    void SetPointsToLine();

    FIELDS(lineSegmentSize, lineWidth, linePositions)

protected:
    void OnCreated() override { line = Get<Engine::Line>(); }
    void OnFrame() override { SetPointsToLine(); }
    virtual bool IsToBeRebuilt() const { return linePositions != linePositionsOld; }

    std::vector<Vec3> linePositions;

private:
    float lineSegmentSize = 0.15f; ///< units
    std::vector<Vec3> linePositionsOld;
    Ref<Engine::Line> line;
};

} // namespace FreePainting
