#pragma once

#include "engine/draw/Line.h"

namespace Location::DrawClub {

/// Marks a place for a curved line.
class CurvedLinePoint : public Component {};

/// Leads the Line on its object smoothly through points of the world.
class CurvedLineRenderer : public Component {
public:
    void AddManualPoint(const CurvedLinePoint& curvedLinePoint);
    /// The line keeps its shape until there are new points.
    void Clear() { linePositions.clear(); }
    /// Of what is drawn, in units of the world.
    float GetLenght() const;
    /// Does nothing while there is no point but the origin.
    void SetPointsToLine();

protected:
    void OnCreated() override { line = Get<Engine::Line>(); }
    void OnFrame() override { SetPointsToLine(); }

private:
    float lineSegmentSize = 0.15f, lineWidth = 0.1f; // units
    std::vector<Vec3> linePositions;
    Ref<Engine::Line> line;
    FIELDS(lineSegmentSize, lineWidth, linePositions)
};

} // namespace Location::DrawClub
