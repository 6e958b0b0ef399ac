#include "minigames/dance_music/instruments/shared/Looks.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

COMPONENT(ChangeSpriteRendererColorSelectable, Component, Select, DeSelect)
COMPONENT(DoScaleSelectable, Component, Select, DeSelect)
COMPONENT(SpriteRendererPatternAnimation, Component)

void DoScaleSelectable::ScaleTo(Vec3 scale) {
    tween.Kill();
    tween = Engine::Tween::Scale(scaleTransform, scale, duration);
}

void SpriteRendererPatternAnimation::OnCreated() {
    Engine::Tween::To(Get<Engine::SpriteRenderer>(), &Engine::SpriteRenderer::size, targetSize, duration)
        .Ease(Engine::Ease::Linear)
        .Loop();
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts
