#pragma once

#include "engine/draw/Renderer.h"
#include "engine/draw/Sprite.h"

namespace Game::WaterSlide {

/// The ground, the sea or the sky: it fills the view wherever the camera goes.
class Surroundings : public Engine::Renderer {
public:
    /// A picture that is repeated in all directions.
    struct Pattern {
        Ref<Engine::Sprite> picture;
        Color color;
        float scale = 1;
        float distance = 0; ///< 0: it passes like the slide; 1: so far off that it stands still on the screen
        Vec2 drift;         ///< units/s
        FIELDS(picture, color, scale, distance, drift)
    };

    void Draw(Engine::DrawList& list) override;
    Rect Bounds() const override;

private:
    Color top, bottom; ///< of the view
    std::vector<Pattern> patterns;
    FIELDS(top, bottom, patterns)
};

} // namespace Game::WaterSlide
