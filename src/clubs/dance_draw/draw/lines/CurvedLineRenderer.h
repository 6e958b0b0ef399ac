#pragma once

#include "foundation/curves/CurvedLineRenderer.h"

namespace Location::DrawClub {

using FreePainting::CurvedLinePoint;

/// A curved line that is laid anew in every frame. It keeps its shape while there is no point but the origin.
class CurvedLineRenderer : public FreePainting::CurvedLineRenderer {
protected:
    bool IsToBeRebuilt() const override;
};

} // namespace Location::DrawClub
