#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/tween/Tween.h"
#include "foundation/Interfaces.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

/// Shows by a colour that it is chosen.
class ChangeSpriteRendererColorSelectable : public Component,
                                            public ::Game::Scripts::Interfaces::ISelectable {
public:
    void Select() override { spriteRenderer->color = selectedColor; }
    void DeSelect() override { spriteRenderer->color = deSelectedColor; }

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Color selectedColor, deSelectedColor;
    FIELDS(spriteRenderer, selectedColor, deSelectedColor)
};

/// Shows it by its size.
class DoScaleSelectable : public Component, public ::Game::Scripts::Interfaces::ISelectable {
public:
    void Select() override { ScaleTo(selectedScale); }
    void DeSelect() override { ScaleTo(deSelectedScale); }

private:
    void ScaleTo(Vec3 scale);

    Ref<Transform> scaleTransform;
    Vec3 selectedScale{1, 1, 1}, deSelectedScale{1, 1, 1};
    float duration = 0.15f; // s
    FIELDS(scaleTransform, selectedScale, deSelectedScale, duration)

    Engine::Tween tween;
};

/// Lets the tiled sprite beside it grow again and again, so that its pattern seems to drift.
class SpriteRendererPatternAnimation : public Component {
protected:
    void OnCreated() override;

private:
    Vec2 targetSize;
    float duration = 1; // s
    FIELDS(targetSize, duration)
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts
