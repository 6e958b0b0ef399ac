#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/tween/Tween.h"
#include "foundation/Interfaces.h"

namespace Game::RurerEdar::ConnectPair {

/// A cone of light, on while it is selected.
class Light : public Component, public Scripts::Interfaces::ISelectable {
public:
    void Select() override { Switch(true); }
    void DeSelect() override { Switch(false); }
    /// Flickers, and is then as it was. Switching it ends that at once.
    void ActivateBrokenLight();

private:
    void Switch(bool on);

    Ref<Engine::SpriteRenderer> spriteRenderer;
    Engine::Tween tween;
    bool isActive = false;
    FIELDS(spriteRenderer)
};

/// What a light falls on.
class SpriteRendererColorIllumination : public Component, public Scripts::Interfaces::ISelectable {
public:
    void Select() override { spriteRenderer->color = illuminatedColor; }
    void DeSelect() override { spriteRenderer->color = obscuredColor; }

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Color illuminatedColor, obscuredColor;
    FIELDS(spriteRenderer, illuminatedColor, obscuredColor)
};

/// Lamps that are drawn twice: lit and dark.
class SpriteChangeLight : public Component {
public:
    void Activate() { spriteRenderer->sprite = activated; }
    void Disable() { spriteRenderer->sprite = disabled; }

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<Engine::Sprite> activated, disabled;
    FIELDS(spriteRenderer, activated, disabled)
};

/// Grows faint and bright again while it is shown.
class LightBlinking : public Component {
protected:
    void OnShown() override;
    void OnHidden() override { tween.Kill(); }

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    float fadeTarget = 0.25f;
    float duration = 1; ///< s for one way
    Engine::Ease ease = Engine::Ease::InOutSine;
    Engine::Tween tween;
    FIELDS(spriteRenderer, fadeTarget, duration, ease)
};

/// Sweeps from where it points at first to an angle, and back.
class LightRotation : public Component {
protected:
    void OnStarted() override;

private:
    float to = 0;       ///< degrees
    float duration = 1; ///< s for one way
    Engine::Ease ease = Engine::Ease::InOutSine;
    FIELDS(to, duration, ease)
};

} // namespace Game::RurerEdar::ConnectPair
