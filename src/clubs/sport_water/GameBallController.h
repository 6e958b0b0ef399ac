#pragma once

#include "engine/draw/Animator.h"
#include "engine/draw/SpriteRenderer.h"

namespace Location {

/// A court's ball while it flies. Its clip "Play0" leads from slot 0 to slot 1, "Play1" back.
class GameBallController : public Component {
public:
    using Needs = Engine::Companions<Engine::SortingGroup, Engine::Animator>;

    void SetTriggerAnimation(int slot) { Get<Engine::Animator>()->Play("Play" + std::to_string(slot)); }
    void ChangeOrderInLayer(int order) { Get<Engine::SortingGroup>()->SetOrder(order); }
    void SetBallImage(Ref<Engine::Sprite> sprite) { spriteRenderer->SetSprite(std::move(sprite)); }

    FIELDS(spriteRenderer)

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
};

} // namespace Location
