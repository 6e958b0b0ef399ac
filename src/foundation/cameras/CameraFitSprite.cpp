#include "foundation/cameras/CameraFitSprite.h"

#include "foundation/cameras/ScreenUtils.h"

namespace Game::Scripts::Common {

COMPONENT(CameraFitSprite, Component)

float CameraFitSpriteExtension::CalculateOrthographicSize(const Engine::SpriteRenderer& spriteRenderer,
                                                          FitType fitType) {
    const Vec2 half = spriteRenderer.Bounds().Size() / 2;
    const float fitsWidth = half.x / ScreenUtils::GetCurrentAspect();
    switch (fitType) {
    case FitType::Full:
        return std::min(half.y, fitsWidth);
    case FitType::Horizontal:
        return fitsWidth;
    case FitType::Vertical:
        return half.y;
    }
    return 0;
}

void CameraFitSpriteExtension::FitInSprite(Engine::Camera& camera,
                                           const Engine::SpriteRenderer& spriteRenderer, FitType fitType) {
    camera.halfHeight = CalculateOrthographicSize(spriteRenderer, fitType);
}

void CameraFitSprite::OnCreated() {
    CameraFitSpriteExtension::FitInSprite(*Get<Engine::Camera>(), *spriteRenderer, fitType);
}

} // namespace Game::Scripts::Common
