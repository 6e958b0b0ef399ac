#include "minigames/dance_music/music_video/flow/MusicVideoController.h"

#include "framework/localization/LocalizationManager.h"
#include "metagame/Names.h"
#include "metagame/minigame_frame/panels/WinPanelBase.h"

namespace RurerEdar::MusicVideo {

using KOZ::LocalizationManager;

COMPONENT(MusicVideoController, Component, PlayClip, Replay, Back, AskToReturn, ClearClip, ResetState)

constexpr int reward = 10; // diamonds for each saved clip

void MusicVideoController::OnCreated() {
    photoFrameController->ChoiceFrame.Add(this, &MusicVideoController::SaveClip);
    videoStoriesPanel->CreateVideo.Add(this, &MusicVideoController::Init);
    videoStoriesPanel->PlayClip.Add(this, &MusicVideoController::PlayVideoFromSave);
    playController->FinishedPlay.Add(this, &MusicVideoController::ShowChoiceFrame);
    recordingController->DoPhoto.Add(this, &MusicVideoController::DoPhoto);
    recordingController->Return.Add(this, &MusicVideoController::ResetState);
}

void MusicVideoController::Init() {
    isSavedVideo = false;
    cameraManager->ReturnInDefaultPosition();
    ClearPreviousClip();
    cameraManager->CameraIfPanelOn();
    elementPanel->Init();
}

void MusicVideoController::RecordClip() {
    if (!recordingController->IsRecording()) photoFrameController->Clear();
    recordingController->Recording();
}

void MusicVideoController::PlayClip() {
    current = recordingController->GetClip();
    playController->SetClip(current, false);
}

void MusicVideoController::ShowChoiceFrame() {
    if (isSavedVideo) {
        playController->HidePlayPanel();
        videoStoriesPanel->ShowPanel();
        ClearPreviousClip();
        isSavedVideo = false;
    } else if (musicVideoTutorial->IsTutorialActive()) {
        Log::Message("Final");
        AskToClearClip();
        musicVideoTutorial->NextStep();
    } else {
        Log::Message("Show Canvas Frame");
        photoFrameController->ShowFramePanel();
        buttonsManager->ResetClip(); // she may watch it again first
    }
}

void MusicVideoController::SaveClip(const std::string& textSprite) {
    if (std::exchange(isOver, true)) return;
    photoFrameController->HideFramePanel();
    playController->HidePlayPanel(); // or its hint would go on
    current->SetClipSprite(textSprite);
    videoSaveManager->Save(current);
    photoFrameController->Clear();
    ShowWinPanel();
}

void MusicVideoController::ShowWinPanel() {
    PayReward(reward);
    WinPanelFactory::CreateWinPanel(MusicVideoWinPanel, Scenes::RurerEdarLocation, reward)
        ->ShowWork(Utils::StringToTexture(current->GetClipSprite()));
}

void MusicVideoController::PlayVideoFromSave(SharedClip clip) {
    cameraManager->ReturnInDefaultPosition();
    elementPanel->HideBottomPanel();
    isSavedVideo = true;
    playSavedVideo->PlayVideoFromSave(clip);
}

// ---- giving a clip up ----

void MusicVideoController::AskToClearClip() {
    const Callback<> confirm{this, &MusicVideoController::ClearClip};
    if (!musicVideoTutorial->IsTutorialActive())
        return askPanel->Ask("remove_clip", confirm, "Do you want remove this clip?");
    lessonEnd->Show(LocalizationManager::GetString("own_clip", "Now make your own!"), confirm, {});
    VoicePlayer::PlayVoiceAsSolo("video_own");
}

void MusicVideoController::ClearClip() {
    buttonsManager->ResetButton();
    ResetClipSettings();
    cameraManager->CameraIfPanelOn();
    elementPanel->ResetState();
    elementPanel->ShowBottomPanel();
}

void MusicVideoController::Back() {
    isOver || videoStoriesPanel->IsOpen() ? gameExit->Leave() : AskToReturn();
}

void MusicVideoController::AskToReturn() {
    if (recordingController->IsRecording() || recordingController->ClipTime() > 0)
        askPanel->Ask("leave_clip", {this, &MusicVideoController::ReturnToVideoStories}, "Go to back?");
    else
        ReturnToVideoStories();
    buttonsManager->ResetButton();
}

void MusicVideoController::ReturnToVideoStories() {
    if (musicVideoTutorial->IsTutorialActive()) {
        musicVideoTutorial->ResetStates();
        musicVideoTutorial->Stop();
    }
    lessonEnd->Hide();
    ResetClipSettings();
    isSavedVideo = false;
    videoStoriesPanel->ShowPanel();
    PlayClickSound();
}

void MusicVideoController::ResetState() {
    buttonsManager->ResetButton();
    ReturnToVideoStories();
}

void MusicVideoController::ClearPreviousClip() {
    current = nullptr;
    photoFrameController->HideFramePanel();
    elementsInScene->ClearAll();
    recordingController->ClearClip();
}

void MusicVideoController::ResetClipSettings() {
    ClearPreviousClip(); // first, or the recorder would hear the dolls go back to their start
    playController->Stop();
    panelMoverStopRec->HidePanel();
    animatePanel->HidePanel();
    elementPanel->HideBottomPanel();
    panelMover->HidePanel();
    AudioController::Release(StreamGroup::FX);
    playController->HidePlayPanel();
    playController->ClearClip();
    photoFrameController->Clear();
    cameraManager->ReturnInDefaultPosition();
    rec->SetActive(false);
}

} // namespace RurerEdar::MusicVideo
