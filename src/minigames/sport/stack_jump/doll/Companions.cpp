#include "minigames/sport/stack_jump/doll/Companions.h"

#include "engine/physics/Contact.h"
#include "engine/tween/LookTween.h"
#include "minigames/sport/stack_jump/AudioMaterials.h"

namespace Game::StackJump {

COMPONENT(IgnoreCollisionInMegaJump, Component)
COMPONENT(ShadowTransfer, Component)
COMPONENT(Sight, Component)
COMPONENT(JumpExclamation, Component)
COMPONENT(PlayJumpParticle, Component)
COMPONENT(PlaySadAnimationOnHit, Component)

constexpr float tileTop = 0.51f;       // units above a tile's place
constexpr float shadowGrowTime = 0.4f; // s
constexpr int sightTrack = 1;

void IgnoreCollisionInMegaJump::OnCreated() {
    jump->OnStart.Add(this, [this] { Start(PassThrough()); });
}

Steps IgnoreCollisionInMegaJump::PassThrough() {
    collider->SetEnabled(false);
    co_await Engine::PhysicsSeconds(delayForActivateCollider);
    collider->SetEnabled(true);
}

void ShadowTransfer::OnFrame() {
    if (!target) return;
    const float height = target->Position().y - transform->Position().y;
    const float nearness =
        Engine::InverseLerp(trackingTargetMaxYDistance, trackingTargetMinYDistance, height);
    shadow->SetScale({Engine::Mix(minSize, maxSize, nearness), 0});
}

void ShadowTransfer::OnContactEnter(const Engine::Contact& contact) {
    const auto tile = contact.object.Get<Tile>();
    if (!tile) return;
    const Vec3 onTile{transform->Position().x, tile->transform->Position().y + tileTop, 0};
    if (onTile.y <= transform->Position().y) return; // its growing trigger grazes the one that it lies on
    sortingGroup->SetOrder(tile->SortingOrder() + 1);
    transform->SetPosition(onTile);
    transform->SetScale(0);
    Engine::Tween::Scale(transform, 1, shadowGrowTime);
    spriteRenderer->color.a = 0;
    Engine::LookTween::Fade(spriteRenderer, targetAlpha, shadowGrowTime);
}

void Sight::Look(const std::string& animation) {
    skeleton->GetAnimations().Set(sightTrack, animation, false)->timeScale = timeScale;
}

void Sight::Release() { skeleton->GetAnimations().Clear(sightTrack); }

void JumpExclamation::Play() {
    if (!isCanWhoop) return;
    isCanWhoop = false;
    PlayOneOf(jumpExclamations);
    CallAfter(jumpExclamationCooldown, {this, [this] { isCanWhoop = true; }});
}

void PlayJumpParticle::OnCreated() {
    jump->OnStart.Add(this, [this] { CallAfter(delay, {this, [this] { particles->Play(); }}); });
}

void PlaySadAnimationOnHit::PlayAnimations() {
    skeleton->Play("sad", false);
    skeleton->GetAnimations().Add(0, "idle_1", true);
}

} // namespace Game::StackJump
