#include "clubs/dance_draw/draw/lines/CurvedLineRenderer.h"

namespace Location::DrawClub {

COMPONENT(CurvedLineRenderer, FreePainting::CurvedLineRenderer)

bool CurvedLineRenderer::IsToBeRebuilt() const {
    return std::ranges::any_of(linePositions, [](Vec3 point) { return point != Vec3(); });
}

} // namespace Location::DrawClub
