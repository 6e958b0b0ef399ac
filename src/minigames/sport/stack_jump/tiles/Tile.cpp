#include "minigames/sport/stack_jump/tiles/Tile.h"

#include "engine/tween/Tween.h"

namespace Game::StackJump {

COMPONENT(TileMovement, Component)
COMPONENT(TileAnimationComponent, Component)
COMPONENT(TileVisibility, Component)
COMPONENT(Tile, Component)

constexpr float closeEnough = 0.005f; // units from its slot
constexpr float foothold = 0.8f;      // units from the picture's middle, within which she stands on it
constexpr float slideTime = 0.15f;    // s

void TileMovement::MoveTo(Vec3 to, float unitsPerSecond) {
    target = to;
    speed = unitsPerSecond;
    isMoving = true;
}

void TileMovement::OnPhysicsStep() {
    if (!isMoving) return;
    const float step = speed * speedMultiplier->Multiplier() * Time::stepLength;
    const Vec2 at = Engine::MoveTowards(Vec2(transform->Position()), Vec2(target), step);
    transform->SetPosition({at, 0});
    if (Engine::Distance(at, Vec2(target)) > closeEnough) return;
    isMoving = false;
    OnTargetReached.Raise();
}

void TileAnimationComponent::OnCreated() {
    animator->onClipEnded.Add(this, [this](const std::string& clip) {
        if (clip == fall) OnFallAnimationExit();
    });
}

void TileAnimationComponent::Fall(const std::string& clip) {
    fall = clip;
    animator->Trigger(clip);
}

void TileAnimationComponent::OnFallAnimationExit() {
    fall.clear();
    object->SetActive(false);
}

void Tile::OnCreated() {
    tileMovement->OnTargetReached.Add(this, [this] { OnTargetReached.Raise(); });
}

void Tile::Initialize(int sortingOrder, Ref<IMultiplierProvider> speedMultiplier) {
    OnTargetReached.RemoveAll();
    sortingGroup->SetOrder(sortingOrder);
    animationComponent->PlayAppearanceAnimation(); // the picture may have slid: this puts it back, too
    tileMovement->Initialize(speedMultiplier);
    collider->SetEnabled(true);
    bonus = nullptr;
}

bool Tile::IsCanReuse() const {
    return !tileVisibility->IsVisible() && !IsMoving() && !animationComponent->IsFallingAnimationPlaying();
}

void Tile::PutBonus(Transform& thing) {
    bonus = &thing;
    thing.object->SetParent(bonusPosition->object, Keep::Zero);
}

void Tile::ClearBonus() {
    if (bonus) bonus->object->SetActive(false);
    bonus = nullptr;
}

void Tile::OnLand(float feet) {
    animationComponent->PlayLandingAnimation();
    flashParticle->Play();
    const float beside = feet - transform->Position().x;
    const float slide = beside - std::clamp(beside, -foothold, foothold);
    if (slide != 0) Engine::Tween::MoveLocal(tileVisibility->transform, {slide, 0, 0}, slideTime);
}

void Tile::FallLeft() {
    BounceOff(*rightHitParticle);
    animationComponent->PlayFallLeftAnimation();
}

void Tile::FallRight() {
    BounceOff(*leftHitParticle);
    animationComponent->PlayFallRightAnimation();
}

void Tile::BounceOff(Engine::Particles& hitParticle) {
    collider->SetEnabled(false);
    if (bonus) bonus->object->SetActive(false);
    hitParticle.Play();
}

} // namespace Game::StackJump
