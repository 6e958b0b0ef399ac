#pragma once

#include "engine/draw/Camera.h"
#include "engine/draw/SpriteRenderer.h"

namespace Game::Scripts::Common {

enum class FitType {
    Full,       ///< the picture covers the whole screen
    Horizontal, ///< it is as wide as the screen
    Vertical,   ///< it is as high
};

class CameraFitSpriteExtension {
public:
    /// For `Camera::halfHeight`.
    static float CalculateOrthographicSize(const Engine::SpriteRenderer& spriteRenderer, FitType fitType);
    static void FitInSprite(Engine::Camera& camera, const Engine::SpriteRenderer& spriteRenderer,
                            FitType fitType);
};

/// Fits its camera to a picture when the scene opens.
class CameraFitSprite : public Component {
public:
    FIELDS(spriteRenderer, fitType)

protected:
    void OnCreated() override;

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    FitType fitType = FitType::Full;
};

} // namespace Game::Scripts::Common
