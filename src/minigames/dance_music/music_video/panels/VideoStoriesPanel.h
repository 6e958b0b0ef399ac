#pragma once

#include "foundation/widgets/AskPanel.h"
#include "metagame/Names.h"
#include "minigames/dance_music/music_video/clips/VideoSaveManager.h"
#include "minigames/dance_music/music_video/panels/VideoClipUI.h"

namespace RurerEdar::MusicVideo {

class MusicVideoTutorial;

/// What the game opens with: the saved clips, to be watched or deleted, and the way to a new one.
class VideoStoriesPanel : public Component {
public:
    Event<> CreateVideo;
    Event<SharedClip> PlayClip;

    bool IsOpen() const { return canvas->IsActive(); }
    void ShowPanel() { canvas->SetActive(true); }
    void HidePanel() { canvas->SetActive(false); }
    void PlayVideo(SharedClip clip);
    void CreateNewVideo();
    /// Asks first.
    void RemoveClip(SharedClip clip);

    void OnStarted() override;

private:
    void CreateClips();
    Ref<VideoClipUI> CreateClip(SharedClip clip);
    void Remove(const SharedClip& clip);

    Ref<Object> canvas;
    Ref<AskPanel> askPanel;
    Ref<VideoSaveManager> videoSaveManager;
    Ref<Object> parent;
    Ref<VideoClipUI> slot;
    Ref<Engine::Button> createClipButton;
    Ref<MusicVideoTutorial> musicVideoTutorial;
    Ref<IdleHint> hint;
    FIELDS(canvas, askPanel, videoSaveManager, parent, slot, createClipButton, musicVideoTutorial, hint)

    std::vector<Ref<VideoClipUI>> videoClipUIs; ///< of the saved clips
};

} // namespace RurerEdar::MusicVideo
