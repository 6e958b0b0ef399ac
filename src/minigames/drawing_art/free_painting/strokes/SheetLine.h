#pragma once

#include "engine/draw/Line.h"
#include "engine/draw/SpriteRenderer.h"

namespace FreePainting {

/// A line on a sheet: what is so broad that it hangs over the edge isn't seen there.
class SheetLine : public Engine::Line {
public:
    Ref<Engine::SpriteRenderer> sheet; ///< none: all is seen

    void Draw(Engine::DrawList& list) override;
};

} // namespace FreePainting
