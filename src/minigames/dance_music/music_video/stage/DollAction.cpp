#include "minigames/dance_music/music_video/stage/DollAction.h"

#include "engine/draw/Renderer.h"
#include "metagame/Names.h"
#include "minigames/dance_music/music_video/stage/FloorOrder.h"

namespace RurerEdar::MusicVideo {

COMPONENT(DollAction, Component, BlockedAction, BlockMoving, CantMove, CanMove, Play, Stop)

Event<DollAction&> DollAction::ShowPanel, DollAction::AnimationSelect;
Event<> DollAction::HidePanel, DollAction::DraggedInVain;

constexpr float mostLean = 24;     // degrees, for a finger that is infinitely far away
constexpr float halfLeanAt = 2.5f; // units
constexpr float springTime = 0.7f; // s
constexpr float leastDrag = 0.8f;  // units; less is a tap

void DollAction::Init() {
    if (std::exchange(isInit, true)) return;
    const auto master = Contestant::Master(character);
    master.Dress(*object);
    animator->Init(character, master.skin);
}

void DollAction::OnShown() {
    animator->Animation.Add(
        &links, [this](const std::string& name, const std::string& props) { OnAnimate(name, props); });
    animator->StartPropsAnimation.Add(&links, [this] { CantMove(); });
    animator->EndPropsAnimation.Add(&links, [this] { CanMove(); });
    elementMoving->OutTouch.Add(&links, [this] { OffAnimationCanvas(); });
    elementMoving->OnTouchElement.Add(&links, [this] { OnAnimationCanvas(); });
    elementMoving->OnPull.Add(&links, [this](Vec2 pull) { LeanAfter(pull); });
    elementMoving->OnPullEnd.Add(&links, [this](Vec2 pull) { SpringBack(pull); });
    elementMoving->OnDrag.Add(&links, [this](DragDirection direction) { Drag(direction); });
    elementMoving->OnTouchEnd.Add(&links, [this](Ref<ElementAnimation> place) { DragOff(place); });
}

void DollAction::OnLateFrame() {
    const float height = isInFront ? nearestFloor : transform->Position().y;
    Get<Engine::Renderer>()->SetOrder(OrderOnFloor(height, order));
}

void DollAction::SetAnimation(const std::string& animate, const std::string& props) {
    Init();
    animator->SetAnimation(animate, props, true);
}

void DollAction::BlockedAction(bool block) {
    isBlocked = block;
    block ? CantMove() : CanMove();
    if (block) return;
    springing.Kill(); // a finger that pulls at her drags her from now on
    transform->SetLocalAngles({});
}

void DollAction::CantMove() {
    BlockMoving(true);
    HidePanel.Raise();
}

void DollAction::OnAnimationCanvas() {
    if (isBlocked) {
        Bob();
        AudioController::PlaySound("SFX_take_item");
        return;
    }
    CurrentProps() == noProps ? ShowPanel.Raise(*this) : HidePanel.Raise();
    animator->SetIdleAnimation();
}

void DollAction::LeanAfter(Vec2 pull) {
    springing.Kill();
    transform->SetLocalAngles({0, 0, -mostLean * pull.x / (std::abs(pull.x) + halfLeanAt)});
}

void DollAction::SpringBack(Vec2 pull) {
    springing = Engine::Tween::Turn(transform, {}, springTime).Ease(Engine::Ease::OutElastic);
    if (pull.Length() < leastDrag) return;
    Bob();
    DraggedInVain.Raise();
}

void DollAction::OffAnimationCanvas() {
    if (!isBlocked) HidePanel.Raise();
}

} // namespace RurerEdar::MusicVideo
