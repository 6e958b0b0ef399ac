#pragma once

#include "characters/looks/SkinVariantSetter.h"
#include "engine/skeleton/SkeletonPlayer.h"

namespace ZudoZizo::Snake {

/// The moves of a snake's doll. Each gives its length in seconds, or 0 when it plays already.
class PlayerAnimation : public Component {
public:
    /// A name that is a part of the playing move's name counts as that move.
    float SetAnimation(const std::string& name, bool loop);
    float StartJumpAnimation() { return SetAnimation(startJump, false); }
    float JumpAnimation() { return SetAnimation(flyJump, false); }
    float EndJumpAnimation() { return SetAnimation(endJump, false); }
    float Swim() { return SetAnimation(rightAnimation, true); }
    float SwimIdle() { return SetAnimation(idleAnimation, true); }
    float Rejoice() { return SetAnimation(winAnimation, true); }
    float BeSad() { return SetAnimation(loseAnimation, true); }
    float BeDazed() { return SetAnimation(dazedAnimation, true); }

    /// Mirrors its object.
    void SwimLeft() { transform->SetScale({-localScale.x, localScale.y, 0}); }
    /// As its template has it.
    void SwimRight() { transform->SetScale({localScale.x, localScale.y, 0}); }
    void SetAnimateTime(float speed) { skeletonAnimation->GetAnimations().timeScale = speed; }
    void SetLifebuoyProps();

private:
    void OnCreated() override { localScale = transform->Scale(); }

    Ref<Engine::SkeletonPlayer> skeletonAnimation;
    Ref<Game::Scripts::CharactersModule::SkinVariantSetter> skinVariantSetter;
    std::string startJump, flyJump, endJump, idleAnimation, rightAnimation;
    std::string winAnimation, loseAnimation, dazedAnimation, lifebuoyProps;
    std::string currentAnimation = "null";
    Vec3 localScale;
    FIELDS(skeletonAnimation, skinVariantSetter, startJump, flyJump, endJump, idleAnimation, rightAnimation,
           winAnimation, loseAnimation, dazedAnimation, lifebuoyProps)
};

} // namespace ZudoZizo::Snake
