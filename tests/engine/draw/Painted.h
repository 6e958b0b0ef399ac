#pragma once

#include "Play.h"

#include "engine/draw/Camera.h"
#include "engine/draw/SpriteRenderer.h"

namespace Engine {

/// A test's scene that can be looked at. Sprites and masks without a picture show a plain square, one unit
/// wide, so that a test needs no baked art.
class Painted : public Play {
public:
    explicit Painted(std::string_view scene) : Play(scene) {
        Ref<Sprite> square =
            Sprite::New(Texture::New(8, 8, {255, 255, 255, 255}), {0, 0, 8, 8}, {0.5f, 0.5f}, 8);
        for (Ref<SpriteRenderer>& renderer : World::FindAll<SpriteRenderer>(true))
            if (!renderer->sprite) renderer->sprite = square;
        for (Ref<SpriteMask>& mask : World::FindAll<SpriteMask>(true))
            if (!mask->sprite) mask->sprite = square;
    }

    /// The nearest of the pure colours at a point of the world: "r", "g", "b", "w" or "-" for black and
    /// nothing.
    std::string At(float x, float y = 0) {
        static constexpr std::pair<const char*, Color> names[] = {
            {"r", {1, 0, 0}}, {"g", {0, 1, 0}}, {"b", {0, 0, 1}}, {"w", {1, 1, 1}}, {"-", {0, 0, 0}}};
        Camera& camera = *Camera::Main();
        constexpr int width = 320, height = 180;
        Ref<Texture> picture = camera.TakePicture(width, height);
        const Vec2 size(camera.halfHeight * 2 * width / height, camera.halfHeight * 2);
        const Vec2 from = Vec2(x, y) - Vec2(camera.transform->Position());
        const Color seen =
            picture->Get(int((from.x / size.x + 0.5f) * width), int((from.y / size.y + 0.5f) * height));
        picture->Release();
        for (const auto& [name, color] : names)
            if (std::abs(seen.r - color.r) + std::abs(seen.g - color.g) + std::abs(seen.b - color.b) < 0.3f)
                return name;
        return Text(seen.r, " ", seen.g, " ", seen.b);
    }
};

} // namespace Engine
