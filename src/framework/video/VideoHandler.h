#pragma once

#include "engine/video/VideoPlayer.h"

namespace KOZ::AssetBundles {
class IContentBundle;
}

namespace KOZ::Video {

enum class VideoMode {
    VideoClip,   ///< of content/videos
    LocalPath,   ///< a file, by its whole path or by its place in the game's content
    AssetBundle, ///< a clip in a pack of content
    URLAndCache, ///< from the web, downloaded once
};

enum class AudioMode { FromVideo, AudioName, AudioClip };

/// A wish for a video on the whole screen: say which and how, then play it. An empty name or a clip that is
/// none throws std::invalid_argument.
///
///     VideoHandler("Map").VideoStreamingAssets("videos/bunny.webm").Audio("variduv_1").Play();
class VideoHandler {
public:
    using Fit = Engine::VideoPlayer::Fit;
    using Queue = std::vector<std::shared_ptr<VideoHandler>>;

    /// Leads on to the first scene.
    VideoHandler() = default;
    explicit VideoHandler(std::string nextScene);

    // ---- the picture ----

    VideoHandler& Video(Ref<Engine::VideoClip> clip);
    VideoHandler& Video(std::string path) { return VideoStreamingAssets(std::move(path)); }
    VideoHandler& VideoStreamingAssets(std::string videoName);
    /// Throws std::out_of_range when there is no such pack.
    VideoHandler& Video(int bundle, std::string videoName);
    /// When the download fails, it is played straight from the address.
    VideoHandler& VideoURLAndCache(std::string url);
    /// An empty path changes nothing.
    void SetLocalVideoPath(const std::string& path);
    VideoHandler& AspectRatio(Fit fit);
    VideoMode CurrentVideoMode() const { return videoMode; }

    // ---- the sound, which counts as a voice ----

    VideoHandler& Audio(Ref<Engine::SoundClip> clip);
    VideoHandler& Audio(std::string name);
    VideoHandler& AudioFromVideo();
    VideoHandler& Volume(float to);
    AudioMode CurrentAudioMode() const { return audioMode; }

    // ---- playing ----

    /// When it has ended or was skipped. The scene that asked is gone by then: the call's owner must outlive
    /// it.
    VideoHandler& OnComplete(Callback<> call);
    void CallComplete() const;
    /// Puts a copy behind those that wait, and opens the video scene unless it is open or scenes change.
    void Play() const;
    /// Refused in the video scene.
    static void ClearPlayQueue();

    /// What `LocalPath` makes of a name.
    static std::string FindLocal(const std::string& source);

    FIELDS(videoMode, videoClip, videoSource, bundleIndex, aspectRatio, audioMode, audioClip, audioName,
           volume, nextScene)

private:
    friend class VideoPlayback;

    static bool RequestBundle(const std::shared_ptr<VideoHandler>& wish);
    void OnBundleReady(AssetBundles::IContentBundle* bundle);
    static void DropQueue() { videoQueue.clear(); }

    VideoMode videoMode = VideoMode::LocalPath;
    Ref<Engine::VideoClip> videoClip;
    std::string videoSource; ///< a path, a name or an address
    int bundleIndex = 0;
    Fit aspectRatio = Fit::Width;
    AudioMode audioMode = AudioMode::FromVideo;
    Ref<Engine::SoundClip> audioClip;
    std::string audioName;
    float volume = 1;
    std::string nextScene;
    std::vector<Callback<>> complete;

    static inline Queue videoQueue;
};

} // namespace KOZ::Video
