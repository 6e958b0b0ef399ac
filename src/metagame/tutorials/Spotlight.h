#pragma once

#include "engine/ui/Graphic.h"

namespace Game::Tutorial {

/// Covers the whole screen with its colour, except the circle or oval that fills its rectangle.
class Spotlight : public Engine::Graphic {
public:
    float softness = 60; ///< units beyond the oval over which the colour sets in

    Rect Bounds() const override;

    FIELDS(softness)

protected:
    void Paint(Engine::DrawList& list, const Engine::Matrix& place, const Rect& area, Color shown) override;
    Rect Painted(const Rect& area) const override;
};

} // namespace Game::Tutorial
