#pragma once

#include "engine/draw/SpriteRenderer.h"

namespace Game::SportClub::Gymnastics::Scripts::Gestures {

/// Blinks for as long as it is shown.
class Arrow : public Component {
protected:
    void OnShown() override { Start(blinking, Blink()); }
    void OnHidden() override { Engine::Stop(blinking); }

private:
    Steps Blink();

    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<Engine::Sprite> highlight, defaultSprite;
    float highlightDuration = 0.5f; ///< s of each look
    Running blinking;
    FIELDS(spriteRenderer, highlight, defaultSprite, highlightDuration)
};

} // namespace Game::SportClub::Gymnastics::Scripts::Gestures
