#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/input/Pointer.h"
#include "engine/physics/Collider.h"
#include "engine/tween/Tween.h"
#include "minigames/water/ice_cream/Annonciators.h"

namespace IceCream {

/// The cloud that shows the wish: large at first, then small beside the client. A touch makes it large or
/// small again.
class ClientWishController : public Component, public IClientWishAnnonciator, public Engine::IPointerDown {
public:
    void Initialize(IICeCreamDataGeneratorAnnonciator& generator);
    void OnDataGenerated(const IceCreamData& data);
    /// Only sets the pictures.
    void Initialization(const IceCreamData& data);
    /// Does nothing while it grows or shrinks.
    void ChangeScale();
    bool IsLarge() const { return isLargeMode; }

    void OnPointerDown(Engine::PointerEvent&) override { ChangeScale(); }

    FIELDS(ball1SpriteRenderer, ball2SpriteRenderer, ball3SpriteRenderer, cornSpriteRenderer,
           toppingSpriteRenderer, sprinkleSpriteRenderer, sizeToIncrease, animationTime)

protected:
    void OnCreated() override;

private:
    Steps Present();

    Ref<Engine::SpriteRenderer> ball1SpriteRenderer, ball2SpriteRenderer, ball3SpriteRenderer;
    Ref<Engine::SpriteRenderer> cornSpriteRenderer, toppingSpriteRenderer, sprinkleSpriteRenderer;
    float sizeToIncrease = 2;   ///< its scale when large
    float animationTime = 0.5f; ///< s; under 3, or it never shrinks and no step begins

    bool isLargeMode = false;
    Vec2 startScale, startPosition;
    Ref<Engine::Collider> coll;
    Engine::Tween animation;
};

} // namespace IceCream
