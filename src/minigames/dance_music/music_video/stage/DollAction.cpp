#include "minigames/dance_music/music_video/stage/DollAction.h"

#include "engine/draw/Renderer.h"
#include "framework/audio/AudioController.h"
#include "metagame/minigame_frame/frame/Contestant.h"
#include "minigames/dance_music/music_video/stage/FloorOrder.h"

namespace RurerEdar::MusicVideo {

COMPONENT(DollAction, Component, BlockedAction, BlockMoving, CantMove, CanMove, Play, Stop)

Event<DollAction&> DollAction::ShowPanel, DollAction::AnimationSelect;
Event<> DollAction::HidePanel;

void DollAction::Init() {
    if (std::exchange(isInit, true)) return;
    const auto master = ::Game::MiniGames::Contestant::Master(character);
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
    elementMoving->OnDrag.Add(&links, [this](DragDirection direction) { Drag(direction); });
    elementMoving->OnTouchEnd.Add(&links, [this](Ref<ElementAnimation> place) { DragOff(place); });
}

void DollAction::OnLateFrame() {
    Get<Engine::Renderer>()->SetOrder(OrderOnFloor(transform->Position().y, order));
}

void DollAction::SetAnimation(const std::string& animate, const std::string& props) {
    Init();
    animator->SetAnimation(animate, props, true);
}

void DollAction::BlockedAction(bool block) {
    isBlocked = block;
    block ? CantMove() : CanMove();
}

void DollAction::CantMove() {
    BlockMoving(true);
    HidePanel.Raise();
}

void DollAction::OnAnimationCanvas() {
    if (isBlocked) {
        bob.Play(transform);
        KOZ::AudioController::PlaySound("SFX_take_item");
        return;
    }
    CurrentProps() == noProps ? ShowPanel.Raise(*this) : HidePanel.Raise();
    animator->SetIdleAnimation();
}

void DollAction::OffAnimationCanvas() {
    if (!isBlocked) HidePanel.Raise();
}

} // namespace RurerEdar::MusicVideo
