#pragma once

#include "metagame/minigame_frame/frame/GameExit.h"
#include "minigames/dance_music/music_video/catalogue/ElementPanel.h"
#include "minigames/dance_music/music_video/flow/CamerasManager.h"
#include "minigames/dance_music/music_video/flow/MusicVideoTutorial.h"
#include "minigames/dance_music/music_video/flow/UIButtonsManager.h"
#include "minigames/dance_music/music_video/panels/AnimatePanel.h"
#include "minigames/dance_music/music_video/panels/PhotoFrameController.h"
#include "minigames/dance_music/music_video/panels/VideoStoriesPanel.h"
#include "minigames/dance_music/music_video/recording/PlayVideoController.h"
#include "minigames/dance_music/music_video/recording/RecordingVideoController.h"

namespace RurerEdar::MusicVideo {

/// Leads from the stories panel through building a stage, recording and watching to the choice of a cover.
class MusicVideoController : public Component {
public:
    /// Begins a new clip.
    void Init();
    void RecordClip();
    void StopRecord() { recordingController->StopRecording(); }
    /// Loads the recording into the player.
    void PlayClip();
    void PauseClip() { playController->PauseButton(); }
    void Replay() { playController->ReplayButton(); }
    void DoPhoto() { photoFrameController->DoPhoto(); }
    /// A clip has been played to its end.
    void ShowChoiceFrame();
    /// With this cover; it pays and ends the game.
    void SaveClip(const std::string& textSprite);
    void PlayVideoFromSave(SharedClip clip);

    /// The lesson's clip is not saved: there she is only invited to make one of her own.
    void AskToClearClip();
    /// Back to an empty stage.
    void ClearClip();
    /// The button and the key: to the stories panel, and from there to the club.
    void Back();
    /// Asks only when something has been recorded.
    void AskToReturn();
    void ReturnToVideoStories();
    void ResetState();

    void OnCreated() override;
    void OnStarted() override { videoStoriesPanel->ShowPanel(); }

private:
    void ClearPreviousClip();
    void ResetClipSettings();
    void ShowWinPanel();

    Ref<PlayVideoController> playController;
    Ref<RecordingVideoController> recordingController;
    Ref<VideoSaveManager> videoSaveManager;
    Ref<ElementPanel> elementPanel;
    Ref<PhotoFrameController> photoFrameController;
    Ref<VideoStoriesPanel> videoStoriesPanel;
    Ref<PlaySavedVideo> playSavedVideo;
    Ref<ElementsInScene> elementsInScene;
    Ref<CamerasManager> cameraManager;
    Ref<AskPanel> askPanel, lessonEnd;
    Ref<PanelMover> panelMover, panelMoverStopRec; ///< of the record and the stop button
    Ref<Object> rec;                               ///< the viewfinder
    Ref<AnimatePanel> animatePanel;
    Ref<UIButtonsManager> buttonsManager;
    Ref<MusicVideoTutorial> musicVideoTutorial;
    Ref<::Game::MiniGames::GameExit> gameExit;
    FIELDS(playController, recordingController, videoSaveManager, elementPanel, photoFrameController,
           videoStoriesPanel, playSavedVideo, elementsInScene, cameraManager, askPanel, lessonEnd, panelMover,
           panelMoverStopRec, rec, animatePanel, buttonsManager, musicVideoTutorial, gameExit)

    SharedClip current;
    bool isSavedVideo = false; ///< one from the stories panel plays
    bool isOver = false;
};

} // namespace RurerEdar::MusicVideo
