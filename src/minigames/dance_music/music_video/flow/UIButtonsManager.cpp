#include "minigames/dance_music/music_video/flow/UIButtonsManager.h"

#include "foundation/sounds/VoicePlayer.h"
#include "minigames/dance_music/music_video/flow/MusicVideoController.h"

namespace RurerEdar::MusicVideo {

COMPONENT(UIButtonsManager, Component, Record, StopRecord, Play, Pause, ResetClip, ClearClip, ResetButton,
          PlaySound)

static void Allow(std::initializer_list<Ref<Engine::Button>> buttons, bool allowed) {
    for (const auto& button : buttons)
        if (button) button->SetInteractable(allowed);
}

void UIButtonsManager::OnCreated() {
    Allow({recording}, true);
    Allow({stopRecord, playClip, pauseClip, resetTrack}, false);
    DollAction::DraggedInVain.Add(this, [this] { hop.Play(recording->transform); }); // then she can
    recording->onClick.Add(this, &UIButtonsManager::Record);
    if (stopRecord) stopRecord->onClick.Add(this, &UIButtonsManager::StopRecord);
    playClip->onClick.Add(this, &UIButtonsManager::Play);
    pauseClip->onClick.Add(this, &UIButtonsManager::Pause);
    resetTrack->onClick.Add(this, &UIButtonsManager::ResetClip);
    clearTrack->onClick.Add(this, &UIButtonsManager::ClearClip);
}

void UIButtonsManager::Record() {
    Allow({recording}, false);
    musicVideoController->RecordClip();
    Allow({stopRecord}, true);
    PlayClickSound();
}

void UIButtonsManager::StopRecord() {
    if (!musicVideoTutorial->Allows(Lesson::watch)) return;
    panelMoverAnimation->HidePanel();
    Allow({stopRecord, recording, pauseClip, resetTrack}, false);
    musicVideoController->StopRecord();
    Allow({playClip}, true);
    PlayClickSound();
}

void UIButtonsManager::Play() {
    if (!musicVideoTutorial->Allows(Lesson::watch)) return;
    Allow({playClip, stopRecord}, false);
    playVideoController->PlayButton();
    Allow({pauseClip, resetTrack}, true);
    PlayClickSound();
}

void UIButtonsManager::Pause() {
    if (musicVideoTutorial->IsTutorialActive()) return;
    Allow({pauseClip}, false);
    musicVideoController->PauseClip();
    Allow({playClip}, true);
    PlayClickSound();
}

void UIButtonsManager::ResetClip() {
    if (musicVideoTutorial->IsTutorialActive()) return;
    Allow({playClip}, true);
    playVideoController->ReplayButton();
    Allow({pauseClip, resetTrack}, false);
}

void UIButtonsManager::ClearClip() {
    if (musicVideoTutorial->Allows(Lesson::clear)) musicVideoController->AskToClearClip();
}

void UIButtonsManager::ResetButton() { Allow({recording, stopRecord, playClip, pauseClip}, true); }

void UIButtonsManager::PlaySound() {
    if (!musicVideoTutorial->IsTutorialActive())
        ::Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo("variduv_47");
}

} // namespace RurerEdar::MusicVideo
