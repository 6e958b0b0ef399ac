#include "minigames/dance_music/music_video/panels/AnimatePanel.h"

#include "metagame/minigame_frame/frame/Contestant.h"
#include "minigames/dance_music/music_video/flow/MusicVideoTutorial.h"

namespace RurerEdar::MusicVideo {

COMPONENT(AnimateButton, Component, Click)
COMPONENT(AnimatePanel, Component, HidePanel)

void AnimateButton::ShowDanceOf(Character dancer) {
    if (std::exchange(shownDancer, dancer) == dancer) return;
    doll->SetActive(true);
    ::Game::MiniGames::Contestant::Master(dancer).Dress(*doll);
    doll->Get<Engine::SkeletonPlayer>()->Play(animateName, true);
}

void AnimatePanel::OnShown() {
    DollAction::ShowPanel.Add(&links, [this](DollAction& doll) { ShowPanel(doll); });
    DollAction::HidePanel.Add(&links, [this] { HidePanel(); });
}

void AnimatePanel::OnStarted() {
    for (const std::string& name : animationsName) {
        const Ref<AnimateButton> made = animations.emplace_back(Copy(*button, parent.Get()));
        made->object->name = name;
        made->SetAnimationName(name);
        made->SelectAnimation.Add(this, &AnimatePanel::SetAnimationToDoll);
    }
}

void AnimatePanel::ShowPanel(DollAction& doll) {
    dollAnimator = &doll;
    if (!musicVideoTutorial->Allows(Lesson::touchDoll)) return;
    if (musicVideoTutorial->IsTutorialActive()) {
        musicVideoTutorial->BlockDollMove(Lesson::secondDoll);
        musicVideoTutorial->CompleteStep(Lesson::touchDoll);
    }
    for (const auto& offer : animations) offer->ShowDanceOf(doll.GetCharacter());
    panelMover->ShowPanel();
    isOpen = true;
}

void AnimatePanel::HidePanel() {
    panelMover->HidePanel();
    isOpen = false;
}

Ref<Transform> AnimatePanel::ShownDance() const {
    return isOpen ? Ref(animations.at(animations.size() / 2)->transform) : nullptr;
}

void AnimatePanel::SetAnimationToDoll(const std::string& name) {
    if (!dollAnimator) return;
    HidePanel();
    if (musicVideoTutorial->IsTutorialActive()) {
        musicVideoTutorial->UnBlockDollMove(Lesson::secondDoll);
        musicVideoTutorial->CompleteStep(Lesson::chooseDance);
    }
    dollAnimator->Animator().SetAnimation(name, noProps, false);
    PlayClickSound();
}

} // namespace RurerEdar::MusicVideo
