#pragma once

#include "foundation/pictures/SheetSprite.h"

namespace Game::Poster {

/// Shows as a rim of even width around the same sprite in front of it, whatever its shape.
class Rim : public SheetSprite {
public:
    float width = 0.1f; ///< in the world

    Rect Bounds() const override;

    FIELDS(width)

protected:
    void DrawWhole(Engine::DrawList& list) override;
};

} // namespace Game::Poster
