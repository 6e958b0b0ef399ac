/*
 * Works through the queue that VideoHandler fills. PlayCurrentVideo prepares and starts one video;
 * the player's loop point then moves the index on and either starts the next or brings up the end
 * screen. Entries stay in the queue until the scene is left, which lets RestartVideo begin again
 * at 0. The button, the back key and a player's error leave through SkipVideo, and isLeaving lets
 * that happen once. OnDestroyed gives back the sleep timeout and the music that OnCreated took.
 */
#include "framework/video/VideoPlayback.h"

#include "engine/device/Device.h"
#include "engine/input/Fingers.h"
#include "engine/tween/LookTween.h"
#include "framework/audio/AudioController.h"
#include "framework/scenes/SceneLoaderBase.h"
#include "framework/services/KeyListener.h"

namespace KOZ::Video {

using Engine::LookTween;
using Engine::Tween;
namespace Device = Engine::Device;

COMPONENT(VideoPlayback, Component, SkipVideo, RestartVideo)

constexpr float fadeTime = 0.5f;     // s, of the screen and of the buttons' way
constexpr int viewOrder = -50;       // beneath questions and warnings
constexpr Vec2 normalSize{100, 100}; // of the skip button while a video plays
constexpr Vec2 middleSize{150, 150}; // of both buttons after the last one
constexpr Vec2 skipInCorner{-55, -55};
constexpr Vec3 skipInMiddle{100, 0};

/// The change that leads here still runs.
static bool IsEntering() {
    // Target and current scene are the same once this scene is open but its change has not ended.
    // On the way out to "Map" the target is "Map" already, so this is false.
    return SceneLoaderBase::IsLoadingLevel() &&
           SceneLoaderBase::GetTargetSceneName() == SceneLoaderBase::GetCurrentSceneName();
}

// ---- coming and going ----

void VideoPlayback::OnCreated() {
    // Without a wish nothing is taken over here; OnStarted then leads to the first scene, and the
    // set flag makes both buttons do nothing.
    isLeaving = VideoHandler::videoQueue.empty();
    if (isLeaving) return;

    lastSleepTimeout = Device::SleepTimeout();
    Device::SetSleepTimeout(Device::neverSleep);
    // Music that is muted already is not remembered, or leaving would turn on what somebody else
    // had turned off.
    if (const auto music = AudioController::GetGroup(StreamGroup::MUSIC); music && !music->IsMuted()) {
        mutedMusic = music;
        music->Mute(true);
    }
    OrderedViewsManager::AddView(this, viewOrder);
    KeyListener::Add({this, &VideoPlayback::OnKey});

    // A change under way would uncover the screen before a video is ready. Its fade-out is cut to
    // 0 s, and StayDark follows as soon as the screen is reported visible.
    if (const auto change = SceneLoaderBase::GetTransitionHandler()) {
        change->FadeOutDuration(0);
        ServiceFade::AddReceiver(this);
    } else {
        StayDark();
    }
    player->onError.Add(this, &VideoPlayback::ErrorReceived);
    player->onLoopPoint.Add(this, &VideoPlayback::OnVideoComplited);
    player->onStarted.Add(this, &VideoPlayback::PlayAudioTrack);
}

void VideoPlayback::OnStarted() {
    restartBtnRect->SetSize({}); // in a scene file, no size means that of the picture
    if (!isLeaving) return Start(starting, PlayCurrentVideo(0));
    TransitionHandler::Stop();
    Log::Error("Info of Video are not found. This Scene must be loaded by VideoPlayback logic.");
    SceneLoaderBase::SwithToFirstScene();
}

void VideoPlayback::OnDestroyed() {
    // Left in the queue, the wishes would be played when the video scene opens the next time.
    if (!isLeaving) VideoHandler::DropQueue(); // somebody else has changed the scene
    OrderedViewsManager::RemoveView(this);
    if (mutedMusic) mutedMusic->Mute(false);
    if (lastSleepTimeout) Device::SetSleepTimeout(*lastSleepTimeout);
}

void VideoPlayback::StayDark() {
    // Still registered, this object would hear of it when PlayCurrentVideo uncovers the screen,
    // and would darken the running video.
    ServiceFade::RemoveReceiver(this);
    ServiceFade::FadeScreen(1, 0);
    ServiceFade::ShowLoadingUI();
}

/// So that another change can begin.
void VideoPlayback::StopEntering() {
    if (IsEntering()) TransitionHandler::Stop();
    ServiceFade::RemoveReceiver(this);
}

// ---- one video ----

Steps VideoPlayback::PlayCurrentVideo(float secondsToDarken) {
    // The first video passes 0, as it comes out of a dark screen; the later ones and a restart
    // pass 0.5 s.
    if (secondsToDarken > 0)
        co_await ServiceFade::TakeOver(1, secondsToDarken); // over the last one's picture
    InitVideoPlayable(*VideoHandler::videoQueue[currentVideoIndex]);
    while (!player->IsPrepared() || SceneLoaderBase::IsLoadingLevel()) co_await NextFrame();
    ServiceFade::HideLoadingUI();
    ServiceFade::FadeScreen(0, fadeTime);
    player->Play();
}

void VideoPlayback::InitVideoPlayable(const VideoHandler& video) {
    player->Stop();
    const bool isClip = video.videoMode == VideoMode::VideoClip || video.videoMode == VideoMode::AssetBundle;
    // One player serves the whole queue, so the source that the mode does not use is cleared. A
    // download that succeeded has made its wish a LocalPath by now.
    player->clip = isClip ? video.videoClip : nullptr;
    player->url = video.videoMode == VideoMode::LocalPath     ? VideoHandler::FindLocal(video.videoSource)
                  : video.videoMode == VideoMode::URLAndCache ? video.videoSource
                                                              : "";
    player->fit = video.aspectRatio;

    const auto voices = AudioController::GetGroup(StreamGroup::VOICE);
    player->speaker->mute = video.audioMode != AudioMode::FromVideo || voices->IsMuted();
    // Voices at 0.8 and a wish of 0.5 give the speaker 0.4.
    player->speaker->volume = voices->VolumeMultiplierForStreams() * video.volume;
    switch (video.audioMode) {
    case AudioMode::FromVideo:
        audioInfo = {};
        break;
    case AudioMode::AudioName:
        audioInfo = AudioController::Play(video.audioName).LikeVoice().Volume(video.volume);
        break;
    case AudioMode::AudioClip:
        audioInfo = AudioController::Play(video.audioClip).LikeVoice().Volume(video.volume);
        break;
    }
    player->Prepare();
}

// Runs when the player reports its start, so that a separate track sets in with the picture and
// not with the preparing.
void VideoPlayback::PlayAudioTrack() {
    if (audioInfo) sound = audioInfo.Playing();
}

void VideoPlayback::OnVideoComplited() {
    // The index moves on before the callbacks run, so one that skips the rest does not complete
    // this video twice. The shared pointer keeps the wish alive even if the queue is emptied
    // meanwhile.
    const std::shared_ptr<VideoHandler> ended = VideoHandler::videoQueue[currentVideoIndex++];
    ended->CallComplete();
    if (SceneLoaderBase::IsLoadingLevel()) return; // whoever heard of it leads elsewhere
    // The size is read anew after each video, so wishes that were added while it played get their
    // turn.
    if (currentVideoIndex < VideoHandler::videoQueue.size())
        Start(starting, PlayCurrentVideo(fadeTime));
    else
        ShowEndScreen(true);
}

void VideoPlayback::ErrorReceived(const std::string& message) {
    Log::Error(Text("Video playback skipped with error: ", message));
    SkipVideo();
}

// ---- the buttons ----

void VideoPlayback::SkipVideo() {
    // Set before the callbacks below, so that one of them which skips again returns at once.
    if (std::exchange(isLeaving, true)) return;
    // Otherwise the steps could go on and start a video while the scene is being left.
    Engine::Stop(starting);
    player->Pause();
    sound.Stop();
    StopEntering();

    // The copy outlasts DropQueue, as the next scene's name is still read from it. Of three videos
    // skipped during the second, the index is 1 and the last two are called; on the end screen it
    // is 3 and none is.
    const VideoHandler::Queue videos = VideoHandler::videoQueue;
    for (size_t i = currentVideoIndex; i < videos.size(); ++i) videos[i]->CallComplete();
    VideoHandler::DropQueue();
    if (SceneLoaderBase::IsLoadingLevel()) return;
    const std::string& next = videos.back()->nextScene;
    next.empty() ? SceneLoaderBase::SwithToFirstScene() : SceneLoaderBase::SwitchToScene(next);
}

void VideoPlayback::RestartVideo() {
    if (isLeaving || starting) return;
    ShowEndScreen(false);
    player->Pause();
    sound.Stop();
    // The callbacks are not used up: a video that is played again reports its end again.
    currentVideoIndex = 0;
    Start(starting, PlayCurrentVideo(fadeTime));
}

void VideoPlayback::OnKey(int key) {
    if (key == Engine::Keys::back) SkipVideo();
}

void VideoPlayback::ShowEndScreen(bool show) {
    // A quick restart would otherwise leave old moves pulling at the same buttons.
    Tween::KillAll(fadeImage);
    Tween::KillAll(skipBtnRect->transform);
    Tween::KillAll(restartBtnRect->transform);
    // The restart button keeps its place and is hidden by shrinking to nothing, while the skip
    // button travels between corner and middle.
    const Tween moves[] = {
        LookTween::Fade(fadeImage, show ? fadeAplha : 0, fadeTime),
        show ? Tween::MoveLocal(skipBtnRect->transform, skipInMiddle, fadeTime)
             : LookTween::MoveAnchored(skipBtnRect, skipInCorner, fadeTime),
        LookTween::Resize(skipBtnRect, show ? middleSize : normalSize, fadeTime),
        LookTween::Resize(restartBtnRect, show ? middleSize : Vec2(), fadeTime),
    };
    for (const Tween& move : moves) move.RealTime(); // as the video itself
}

} // namespace KOZ::Video
