#pragma once

#include "engine/draw/Animator.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/tween/Tween.h"
#include "location/core/doll/PersonageController.h"

namespace Location {

class CompleteFillIndicator;

/// The glow of a doll who is free.
class PersonageShine : public Component {
public:
    void Initialize(bool isMaster);
    void Show(bool show);

private:
    Ref<Engine::Animator> anim; ///< with the clips "Start" and "Stop"
    std::vector<Ref<Engine::SpriteRenderer>> images;
    std::vector<Color> colors; ///< for those that the player made, and for masters
    FIELDS(anim, images, colors)
};

/// The shadow of a doll who hangs from a finger: it stays on the ground below her.
class PersonageShadowController : public Component {
public:
    void Show(bool show);

protected:
    void OnCreated() override;
    void OnLateFrame() override;

private:
    float maxYPosition = 0; ///< where the ground ends
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Vec3 startPosition;
    bool isLifted = false;
    FIELDS(maxYPosition)
};

/// The bar over a doll that fills while she enjoys what she wished for.
class PersonageCompleteIndicatorEffect : public Component {
public:
    Event<> finish; ///< it was full; it is empty and hidden again

    void Show(bool show) { object->SetActive(show); }
    /// From empty.
    void StartFill(float seconds);
    void StopFill();

private:
    Ref<CompleteFillIndicator> fillIndicator;
    Engine::Tween doValueTween;
    FIELDS(Engine::As(fillIndicator, "_fillIndicator"))
};

} // namespace Location
