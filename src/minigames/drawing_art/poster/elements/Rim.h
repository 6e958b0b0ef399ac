#pragma once

#include "engine/draw/SpriteRenderer.h"

namespace Game::Poster {

/// Shows as a rim of even width around the same sprite in front of it, whatever its shape.
class Rim : public Engine::SpriteRenderer {
public:
    float width = 0.1f; ///< in the world

    void Draw(Engine::DrawList& list) override;
    Rect Bounds() const override;

    FIELDS(width)
};

} // namespace Game::Poster
