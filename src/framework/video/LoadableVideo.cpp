/*
 * Downloads a video into a cache folder and tells the waiting callbacks where the file is.
 * GetInstruction checks the address, runs Download when the file isn't there yet, and then raises
 * videoCached with the path, or with an empty text on failure. All loaders share the writers map,
 * through which one waits while another fetches the same file. IsDone() may turn true at any wait,
 * so Download asks it again after each.
 */
#include "framework/video/LoadableVideo.h"

#include "engine/device/Files.h"
#include "framework/platform/AnalyticsManager.h"
#include "framework/platform/WaitAllowInternet.h"
#include "framework/scenes/SceneLoaderBase.h"

#include <charconv>

namespace KOZ::Video {

namespace fs = std::filesystem;

constexpr auto cacheFolder = "VideoCache";
constexpr auto analyticsTable = "video_clip";

namespace {

/// Who writes which file, or did: two at once would spoil it.
std::map<fs::path, Ref<LoadableVideo>> writers;

/// The last part of the address's path; empty unless that is a plain name.
std::string_view FileNameOf(std::string_view url) {
    url = url.substr(0, url.find_first_of("?#"));
    const size_t slash = url.find_last_of("/\\");
    // The second test refuses an address that ends with its host, where the last slash belongs to
    // the "//". From "host/v/intro.mp4?x=1" the name is "intro.mp4".
    if (slash == url.npos || slash == url.find("//") + 1) return {};
    const std::string_view name = url.substr(slash + 1);
    return name == "." || name == ".." ? "" : name;
}

void Report(const std::string& what) {
    AnalyticsManager::Log(AnalyticsEvents::DownloadFromServer, analyticsTable, what);
}

} // namespace

LoadableVideo& LoadableVideo::OnVideoCached(Callback<const std::string&> call) {
    videoCached.Add(std::move(call));
    return *this;
}

float LoadableVideo::Progress() const { return IsDone() ? 1 : request ? request->Progress() : 0; }

// ---- the cache ----

fs::path LoadableVideo::GetCacheRootPath() try {
    const fs::path folder = fs::absolute(Engine::Folders::Data() / cacheFolder);
    fs::create_directories(folder);
    return folder;
} catch (...) {
    // Any failure becomes an empty path, which GetCachePath passes on and IsFile takes for no
    // file.
    Log::Exception(std::current_exception(), "KOZ Video");
    return {};
}

fs::path LoadableVideo::GetCachePath() const {
    const std::string_view name = FileNameOf(identifier);
    const fs::path folder = name.empty() ? fs::path() : GetCacheRootPath();
    return folder.empty() ? folder : folder / name;
}

static bool IsFile(const fs::path& path) {
    std::error_code ignored;
    return fs::is_regular_file(path, ignored);
}

bool LoadableVideo::IsCached() const { return IsFile(GetCachePath()); }

// ---- the download ----

Steps LoadableVideo::GetInstruction() {
    fs::path file;
    if (IsValidURL() && !FileNameOf(identifier).empty())
        file = GetCachePath();
    else
        Log::Error(Text("LoadableVideo Invalid URL: ", identifier));
    if (!file.empty() && !IsFile(file)) co_await Download(file);
    // The list is emptied before the calls, so each callback comes once. The file on the disk
    // decides what they get, not the request's outcome.
    std::exchange(videoCached, {}).Raise(IsFile(file) ? file.string() : "");
}

Steps LoadableVideo::Download(fs::path file) {
    co_await NetworkReachabilityHandler::WaitAllowLoading([this] { return !IsDone(); });
    while (!IsDone() && writers[file] && writers[file]->request) co_await NextFrame();
    // Another loader may have brought the file during the wait. If it failed, the file is still
    // missing and this one fetches it itself.
    if (IsDone() || IsFile(file)) co_return;

    Report("Started");
    // No frame passes between the test above and the request below, so no waiting loader gets in
    // between.
    writers[file] = this;
    request.emplace(identifier, Engine::WebRequest::Options{.file = file});
    while (!request->IsDone()) {
        // Aborting doesn't leave the loop; it still waits until the request itself is done.
        if (IsDone()) request->Abort();
        if (contentLength == 0) ReadContentLength();
        HandleNotReachableMessage();
        co_await NextFrame();
    }
    HideNetworkPanel();
    if (!IsDone()) ReportResult();
    // This lets loaders waiting for the same file go on, as they watch this request. It comes
    // after ReportResult, which still reads it.
    request.reset();
}

void LoadableVideo::ReadContentLength() {
    const std::string length = request->Header("Content-Length");
    // A missing or unreadable header leaves contentLength at 0, so the next frame tries again.
    std::from_chars(length.data(), length.data() + length.size(), contentLength);
}

void LoadableVideo::ReportResult() const {
    if (request->Error().empty()) return Report("Done");
    const std::string failure = Text(request->Error(), "|Code:", request->Code());
    Log::Error(Text("VideoClip ", failure));
    Report(failure);
}

void LoadableVideo::HandleNotReachableMessage() {
    // Only a level that is loading is held up by a lost connection; otherwise no panel is shown.
    const bool isHeldUp = SceneLoaderBase::IsLoadingLevel() &&
                          Engine::Device::Internet() == Engine::Device::Reachability::NotReachable;
    if (!isHeldUp)
        HideNetworkPanel();
    else if (!networkPanel)
        networkPanel = WarningPanel::Show(WaitAllowInternet::LangTextWaitNetworcConnection(), true);
}

void LoadableVideo::HideNetworkPanel() {
    if (networkPanel) networkPanel->HideMessage();
    // Forgetting the panel lets the next loss of connection show a new one.
    networkPanel = nullptr;
}

} // namespace KOZ::Video
