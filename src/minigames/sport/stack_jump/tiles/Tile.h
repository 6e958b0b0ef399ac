#pragma once

#include "engine/draw/Animator.h"
#include "engine/draw/Particles.h"
#include "engine/physics/Collider.h"
#include "foundation/Interfaces.h"

namespace Game::StackJump {

using Scripts::Interfaces::IMultiplierProvider;

/// Slides a tile to its slot. While the multiplier is 0 it stands still, but counts as moving.
class TileMovement : public Component {
public:
    Event<> OnTargetReached; ///< not after `StopMovement`

    void Initialize(Ref<IMultiplierProvider> provider) { speedMultiplier = provider; }
    void MoveTo(Vec3 to, float unitsPerSecond);
    void StopMovement() { isMoving = false; }
    bool IsMoving() const { return isMoving; }

private:
    void OnPhysicsStep() override;

    Ref<IMultiplierProvider> speedMultiplier;
    Vec3 target;
    float speed = 0;
    bool isMoving = false;
};

/// A tile pops up, gives way under her feet, or tumbles off; after the tumble its object is switched off.
class TileAnimationComponent : public Component {
public:
    void PlayAppearanceAnimation() { animator->Play("Appear"); }
    void PlayLandingAnimation() { animator->Trigger("Landing"); }
    void PlayFallLeftAnimation() { Fall("Fall_Left"); }
    void PlayFallRightAnimation() { Fall("Fall_Right"); }
    bool IsFallingAnimationPlaying() const { return !fall.empty(); }

private:
    void OnCreated() override;
    void Fall(const std::string& clip);
    void OnFallAnimationExit();

    Ref<Engine::Animator> animator;
    FIELDS(animator)

    std::string fall; ///< the clip, while it plays
};

/// Stands on the tile's picture.
class TileVisibility : public Component {
public:
    bool IsVisible() const { return Get<Engine::Renderer>()->IsVisible(); }
};

/// One pillow of the tower.
class Tile : public Component {
public:
    Event<> OnTargetReached;

    /// For each use; forgets the listeners and the bonus of the one before.
    void Initialize(int sortingOrder, Ref<IMultiplierProvider> speedMultiplier);
    bool IsCanReuse() const;
    int SortingOrder() const { return sortingGroup->Order(); }

    void MoveTo(Vec3 target, float speed) { tileMovement->MoveTo(target, speed); }
    void StopMovement() { tileMovement->StopMovement(); }
    bool IsMoving() const { return tileMovement->IsMoving(); }

    void PutBonus(Transform& thing);
    /// Hides and forgets it.
    void ClearBonus();
    bool HasBonus() const { return bool(bonus); }
    Ref<Transform> GetBonus() const { return bonus; }

    void PlayAppearanceParticle() { appearanceParticle->Play(); }
    /// She stands at the x `feet`. When that is beside the picture, it slides there; the tile stays.
    void OnLand(float feet);
    void FallLeft();
    void FallRight();

private:
    void OnCreated() override;
    void BounceOff(Engine::Particles& hitParticle);

    Ref<Engine::SortingGroup> sortingGroup;
    Ref<TileAnimationComponent> animationComponent;
    Ref<Engine::Collider> collider;
    Ref<Transform> bonusPosition;
    Ref<Engine::Particles> flashParticle, appearanceParticle, leftHitParticle, rightHitParticle;
    Ref<TileMovement> tileMovement;
    Ref<TileVisibility> tileVisibility;
    FIELDS(sortingGroup, animationComponent, collider, bonusPosition, flashParticle, appearanceParticle,
           leftHitParticle, rightHitParticle, tileMovement, tileVisibility)

    Ref<Transform> bonus;
};

} // namespace Game::StackJump
