/*
 * Gathers a wish for a full-screen video and hands it to the video scene through a static queue.
 * The setters for the picture store a source together with its mode, and the last one called
 * counts. Play queues a shared copy, asks for whatever has to be fetched, and changes scenes if
 * none of that is under way. A fetch holds the very copy that lies in the queue, so its late
 * result still reaches VideoPlayback, which reads the queue and empties it.
 */
#include "framework/video/VideoHandler.h"

#include "engine/device/Files.h"
#include "framework/scenes/SceneLoaderBase.h"
#include "framework/video/BundlesManager.h"
#include "framework/video/LoadableVideo.h"

namespace KOZ::Video {

using AssetBundles::BundlesManager;

constexpr auto logPrefix = "VideoHandler: ";

static std::string NotEmpty(std::string text, const char* argument) {
    if (text.empty()) throw std::invalid_argument(argument);
    return text;
}

static const std::string& VideoScene() { return KOZSettings::Settings().video_player_scene_name; }
static bool IsInVideoScene() { return SceneLoaderBase::GetCurrentSceneName() == VideoScene(); }

VideoHandler::VideoHandler(std::string nextScene) : nextScene(NotEmpty(std::move(nextScene), "nextScene")) {}

// ---- the picture ----

VideoHandler& VideoHandler::Video(Ref<Engine::VideoClip> clip) {
    if (!clip) throw std::invalid_argument("clip");
    videoClip = clip;
    videoMode = VideoMode::VideoClip;
    return *this;
}

VideoHandler& VideoHandler::VideoStreamingAssets(std::string videoName) {
    SetLocalVideoPath(NotEmpty(std::move(videoName), "videoName"));
    return *this;
}

VideoHandler& VideoHandler::Video(int bundle, std::string videoName) {
    videoName = NotEmpty(std::move(videoName), "videoName");
    // Without a manager the count is 0 and no index passes; with 3 packs, 0 to 2 do. The checks
    // come before the fields are set, so a refused call leaves the wish as it was.
    const int count = BundlesManager::instance ? BundlesManager::instance->CountBundles() : 0;
    if (bundle < 0 || bundle >= count)
        throw std::out_of_range(Text("bundleIndex: Not found bundle with index ", bundle));
    bundleIndex = bundle;
    videoSource = std::move(videoName);
    videoMode = VideoMode::AssetBundle;
    return *this;
}

VideoHandler& VideoHandler::VideoURLAndCache(std::string url) {
    videoSource = NotEmpty(std::move(url), "url");
    videoMode = VideoMode::URLAndCache;
    return *this;
}

void VideoHandler::SetLocalVideoPath(const std::string& path) {
    // A finished download comes here with its file and turns the queued wish from URLAndCache into
    // LocalPath. After a failed one the path is empty, so that mode and address stay.
    if (path.empty()) return;
    videoSource = path;
    videoMode = VideoMode::LocalPath;
}

VideoHandler& VideoHandler::AspectRatio(Fit fit) {
    aspectRatio = fit;
    return *this;
}

std::string VideoHandler::FindLocal(const std::string& source) {
    // A file address or a whole path is returned untouched. For "videos/bunny.webm" the content is
    // asked first; if it knows no such file, the name is joined to the shipped folder, without a
    // look at whether a file is there.
    if (source.find("file://") != source.npos || std::filesystem::path(source).is_absolute()) return source;
    const std::string found = Engine::Content::Find(source);
    return found.empty() ? (Engine::Folders::Shipped() / source).string() : found;
}

// ---- the sound ----

VideoHandler& VideoHandler::Audio(Ref<Engine::SoundClip> clip) {
    audioClip = clip;
    audioMode = AudioMode::AudioClip;
    return *this;
}

VideoHandler& VideoHandler::Audio(std::string name) {
    audioClip = nullptr;
    audioName = std::move(name);
    audioMode = AudioMode::AudioName;
    return *this;
}

VideoHandler& VideoHandler::AudioFromVideo() {
    audioClip = nullptr;
    audioName.clear();
    audioMode = AudioMode::FromVideo;
    return *this;
}

VideoHandler& VideoHandler::Volume(float to) {
    volume = to;
    return *this;
}

// ---- playing ----

VideoHandler& VideoHandler::OnComplete(Callback<> call) {
    complete.push_back(std::move(call));
    return *this;
}

void VideoHandler::CallComplete() const {
    for (const Callback<>& call : complete) call();
}

void VideoHandler::Play() const {
    // The copy takes the callbacks along, so the caller's own object may change or go after this.
    const auto wish = std::make_shared<VideoHandler>(*this);
    if (videoMode == VideoMode::AssetBundle && !RequestBundle(wish)) return;
    if (videoMode == VideoMode::URLAndCache) {
        const auto download = std::make_shared<LoadableVideo>(videoSource);
        download->OnVideoCached(
            {download.get(), [wish](const std::string& path) { wish->SetLocalVideoPath(path); }});
        download->LoadForNextScene();
    }
    // It has to be in the queue before the scene changes: VideoPlayback takes an empty one for a
    // scene opened by mistake.
    videoQueue.push_back(wish);
    // The queue is static, so its wishes would otherwise keep their clips and callbacks past the
    // quitting.
    World::onQuit.AddOnce(&DropQueue);

    if (SceneLoaderBase::IsLoadingLevel())
        Log::Warning(Text(logPrefix, "Play video delayed because Scene transition still in progress."));
    else if (IsInVideoScene())
        Log::Warning(Text(logPrefix, "Play video delayed because current scene already played video."));
    else
        SceneLoaderBase::SwitchToScene(VideoScene());
}

void VideoHandler::ClearPlayQueue() {
    // The playback counts its place in the queue by index, so the entries must stay while its
    // scene is open.
    if (IsInVideoScene())
        Log::Error(Text(logPrefix, "You can't clear playable queue because video playing right now."));
    else
        DropQueue();
}

// ---- out of a pack of content ----

bool VideoHandler::RequestBundle(const std::shared_ptr<VideoHandler>& wish) try {
    if (!KOZSettings::AllowedAssetBundles()) {
        Log::Error(
            Text(logPrefix, "Play video skipped because Asset Bundle Storage disabled in KOZ Settings."));
        return false;
    }
    BundlesManager::instance->LoadForNextScene(
        wish->bundleIndex, [wish](AssetBundles::IContentBundle* bundle) { wish->OnBundleReady(bundle); });
    return true;
} catch (...) {
    // Whatever the request throws ends in the log and as false, on which Play returns before it
    // queues anything.
    Log::Exception(std::current_exception(), "Play video skipped.");
    return false;
}

void VideoHandler::OnBundleReady(AssetBundles::IContentBundle* bundle) {
    // A miss is just logged; the wish keeps its place in the queue.
    if (!bundle)
        return Log::Error(Text("LoadAssetAsync: AssetBundle with index ", bundleIndex, " not found."));
    videoClip = bundle->LoadVideo(videoSource);
    if (!videoClip) Log::Error(Text(logPrefix, "Video ", videoSource, " not found in AssetBundle."));
}

} // namespace KOZ::Video
