#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "minigames/sport/stack_jump/doll/Jump.h"
#include "minigames/sport/stack_jump/tiles/Tile.h"

namespace Game::StackJump {

/// Lets her rise through the pillows of a mega jump.
class IgnoreCollisionInMegaJump : public Component {
    void OnCreated() override;
    Steps PassThrough();

    Ref<Engine::Collider> collider;
    Ref<Jump> jump;
    float delayForActivateCollider = 1; ///< s; she must be above them all by then
    FIELDS(collider, jump, delayForActivateCollider)
};

/// Her shadow: it moves up onto each pillow that slides into its trigger, and shrinks as she rises.
class ShadowTransfer : public Component {
public:
    Ref<Transform> target;

private:
    void OnCreated() override { targetAlpha = spriteRenderer->color.a; }
    void OnFrame() override;
    void OnContactEnter(const Engine::Contact& contact) override;

    float trackingTargetMaxYDistance = 3, trackingTargetMinYDistance = 0;
    Vec2 minSize, maxSize{1, 1};
    Ref<Transform> shadow;
    Ref<Engine::SortingGroup> sortingGroup;
    Ref<Engine::SpriteRenderer> spriteRenderer;
    FIELDS(trackingTargetMaxYDistance, trackingTargetMinYDistance, minSize, maxSize, shadow, sortingGroup,
           spriteRenderer)

    float targetAlpha = 1;
};

/// She glances at the pillow that comes.
class Sight : public Component {
public:
    void Left() { Look(leftAnimation); }
    void Right() { Look(rightAnimation); }
    void Release();

private:
    void Look(const std::string& animation);

    Ref<Engine::SkeletonPlayer> skeleton;
    std::string leftAnimation, rightAnimation;
    float timeScale = 2;
    FIELDS(skeleton, leftAnimation, rightAnimation, timeScale)
};

/// She whoops as she jumps, but not each time.
class JumpExclamation : public Component {
public:
    void Play();

private:
    std::vector<std::string> jumpExclamations;
    float jumpExclamationCooldown = 5; ///< s
    FIELDS(jumpExclamations, jumpExclamationCooldown)

    bool isCanWhoop = true;
};

class PlayJumpParticle : public Component {
    void OnCreated() override;

    Ref<Jump> jump;
    float delay = 0; ///< s after the jump's start
    Ref<Engine::Particles> particles;
    FIELDS(jump, delay, particles)
};

class PlaySadAnimationOnHit : public Component {
public:
    void PlayAnimations();

private:
    Ref<Engine::SkeletonPlayer> skeleton;
    FIELDS(skeleton)
};

} // namespace Game::StackJump
