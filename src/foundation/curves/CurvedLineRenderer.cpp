#include "foundation/curves/CurvedLineRenderer.h"

#include "foundation/curves/LineSmoother.h"

namespace FreePainting {

COMPONENT(CurvedLinePoint, Component)
COMPONENT(CurvedLineRenderer, Component, Clear, SetPointsToLine)

void CurvedLineRenderer::AddManualPoint(const CurvedLinePoint& curvedLinePoint) {
    linePositions.push_back(curvedLinePoint.transform->Position());
}

float CurvedLineRenderer::GetLenght() const {
    float length = 0;
    for (size_t i = 1; i < line->points.size(); ++i)
        length += Distance(Vec2(transform->ToWorld(line->points[i - 1])),
                           Vec2(transform->ToWorld(line->points[i])));
    return length;
}

void CurvedLineRenderer::SetPointsToLine() {
    if (!IsToBeRebuilt()) return;
    linePositionsOld = linePositions;
    line->points.clear();
    for (const Vec3 point : LineSmoother::SmoothLine(linePositions, lineSegmentSize))
        line->points.push_back(transform->ToLocal(point));
    line->startWidth = line->endWidth = lineWidth;
}

} // namespace FreePainting
