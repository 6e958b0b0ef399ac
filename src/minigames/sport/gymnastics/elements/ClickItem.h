#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "minigames/sport/gymnastics/elements/IParticleSetter.h"

namespace SportClub::Gymnastics {

/// A medal to tap before its ring runs out. A tap while the ring still grows is a miss, and so is being
/// switched off while it could be caught.
class ClickItem : public Component, public IParticleSetter {
public:
    void Initialize(Ref<Engine::Sprite> active, Ref<Engine::Sprite> defaultSprite);
    void ClickStartLogic();
    void OnHide();

protected:
    void OnStarted() override { ClickStartLogic(); }
    void OnPointerPressed() override;
    void OnHidden() override { mySequence.Complete(); }

private:
    void BecomeCatchable();

    Ref<Engine::Image> circle; ///< its fill is the time left
    Ref<Engine::SpriteRenderer> activeSprite;
    float scaleTime = 0, waitForClickTime = 4; ///< s
    Vec2 scaleTo{1, 1};
    bool canTap = false;
    Engine::Tween mySequence;
    FIELDS(circle, activeSprite, scaleTime, waitForClickTime, scaleTo)
};

} // namespace SportClub::Gymnastics
