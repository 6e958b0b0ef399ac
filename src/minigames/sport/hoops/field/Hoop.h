#pragma once

#include "engine/draw/Animator.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Colliders.h"
#include "minigames/sport/hoops/field/Bonus.h"

namespace Game::SportClub::Hoops::Scripts {

/// Tells whether some camera shows the picture of its object.
class VisibilityReader : public Component {
public:
    bool Visible() const { return Get<Engine::Renderer>()->IsVisible(); }
};

/// A hoop on the ground. A doll lands at its position.
class Hoop : public Component {
public:
    int ID = 0; ///< of its colour
    bool Passed = false;
    Ref<VisibilityReader> visibilityReader;

    Vec2 Size() const { return boxCollider2D->Size(); }
    void Initialize(Color color);
    void SetBonus(Ref<Bonus> to);
    void ResetState();
    void HandleOnJumpCompleted(const IEntity& identifier);
    /// Flashes: it is the next one.
    void Call() { Get<Engine::Animator>()->Play("Call"); }

private:
    Ref<Engine::BoxCollider> boxCollider2D;
    Ref<Engine::SpriteRenderer> hoopSpriteRenderer, hoopGround;
    Ref<Bonus> bonus; ///< may be none
    FIELDS(ID, visibilityReader, boxCollider2D, hoopSpriteRenderer, hoopGround)
};

} // namespace Game::SportClub::Hoops::Scripts
