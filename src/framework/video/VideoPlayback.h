#pragma once

#include "engine/ui/Graphic.h"
#include "framework/audio/AudioControllerBase.h"
#include "framework/panels/OrderedViewsManager.h"
#include "framework/scenes/ServiceFade.h"
#include "framework/video/VideoHandler.h"

namespace KOZ::Video {

/// Runs the video scene: plays all that wait, each coming out of the dark, with the music muted and the
/// screen awake. After the last one its picture stays, dimmed, and the two buttons come to the middle.
class VideoPlayback : public Component, public IOrderedView, public IFadeCallbackReceiver {
public:
    /// Leaves for the scene that the last video names; those that were not seen to their end count as
    /// complete. The back key does the same.
    void SkipVideo();
    /// All of them again.
    void RestartVideo();

    void OnVisibilityChanged(bool) override {}
    void OnScreenBeganToGetDark() override {}
    void OnScreenBecameFullyVisible() override { StayDark(); }

    FIELDS(player, skipBtnRect, restartBtnRect, fadeImage, fadeAplha)

protected:
    void OnCreated() override;
    void OnStarted() override;
    void OnDestroyed() override;

private:
    Steps PlayCurrentVideo(float secondsToDarken);
    void InitVideoPlayable(const VideoHandler& video);
    void PlayAudioTrack();
    void OnVideoComplited();
    void ErrorReceived(const std::string& message);
    void OnKey(int key);
    void ShowEndScreen(bool show);
    void StayDark();
    void StopEntering();

    Ref<Engine::VideoPlayer> player; ///< with a speaker
    Ref<Engine::Rectangle> skipBtnRect, restartBtnRect;
    Ref<Engine::Graphic> fadeImage; ///< dims the last picture
    float fadeAplha = 0.5f;

    AudioHandler audioInfo; ///< none while a video has its own sound
    PlayingSound sound;
    std::optional<int> lastSleepTimeout;
    Ref<Audio::AudioStreamContainer> mutedMusic; ///< none when it was muted before
    size_t currentVideoIndex = 0;
    bool isLeaving = false;
    Running starting;
};

} // namespace KOZ::Video
