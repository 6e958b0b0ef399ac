#include "framework/video/LoadableVideo.h"

#include "framework/platform/AnalyticsManager.h"
#include "framework/spare/video/DownloadAndCacheVideos.h"
#include "framework/video/VideoGame.h"

namespace KOZ::Video {

using testing::ElementsAre;
using testing::UnorderedElementsAre;

struct VideoCache : VideoGame {
    /// The witness hears of the path.
    std::shared_ptr<LoadableVideo> Load(const std::string& url) {
        const auto video = std::make_shared<LoadableVideo>(url);
        video->OnVideoCached(
            {witness.Get(), [this](const std::string& path) { witness->heard.push_back(path); }});
        video->LoadAsync();
        return video;
    }
    std::string Result() {
        EXPECT_TRUE(Await([&] { return witness->Count() > 0; }));
        EXPECT_EQ(witness->Count(), 1);
        return std::exchange(witness->heard, {}).at(0);
    }
    std::vector<std::string> Files() const {
        std::vector<std::string> names;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(data.path))
            if (entry.is_regular_file())
                names.push_back(entry.path().lexically_relative(data / "VideoCache"));
        return names;
    }
};

TEST_F(VideoCache, DownloadsOnceAndThenNeedsNoNetwork) {
    Load(web + "/page");
    const std::string path = Result();
    EXPECT_EQ(path, data / "VideoCache/page");
    EXPECT_TRUE(ReadAll(path) == film);

    internet = Reachability::NotReachable;
    Load(web + "/other/page?from=../a#b");
    EXPECT_THAT(witness->heard, ElementsAre(path));
}

TEST_F(VideoCache, WhatFailsSaysWhyAndLeavesNoFile) {
    const std::pair<std::string, const char*> rows[] = {
        {web + "/none", "VideoClip HTTP/1.1 404 Not Found|Code:404"},
        {web + "/cut", "VideoClip Transferred a partial file|Code:200"},
        {server.root + "/page", "LoadableVideo Invalid URL: http://"},
        {web, "LoadableVideo Invalid URL: "},
        {web + "/films/", "LoadableVideo Invalid URL: "},
        {web + "/films/..", "LoadableVideo Invalid URL: "},
    };
    for (const auto& [url, error] : rows) {
        SCOPED_TRACE(url);
        log.entries.clear();
        Load(url);
        EXPECT_EQ(Result(), "");
        EXPECT_TRUE(log.Has(Log::Type::Error, error));
        EXPECT_THAT(Files(), ElementsAre());
    }
}

TEST_F(VideoCache, APhoneReportsHowEachDownloadWent) {
    const auto before = std::exchange(Engine::Device::About().platform, Engine::Device::Platform::Android);
    std::vector<std::string> reports;
    AnalyticsManager::OnLogEvent.Add(
        witness.Get(), [&](const std::string& event, const AnalyticsManager::Fields& fields) {
            if (event == "DownloadFromServer")
                reports.push_back(AnalyticsManager::ConvertFieldsToString(fields));
        });
    for (const char* page : {"/page", "/page", "/none"}) {
        Load(web + page);
        Result();
    }
    EXPECT_THAT(reports, ElementsAre("video_clip:Started", "video_clip:Done", "video_clip:Started",
                                     "video_clip:HTTP/1.1 404 Not Found|Code:404"));
    Engine::Device::About().platform = before;
}

TEST_F(VideoCache, WhatCannotBeWrittenIsNotReportedAsThere) {
    data.Write("VideoCache", "a file in the folder's place");
    Load(web + "/page");
    EXPECT_EQ(Result(), "");
    EXPECT_TRUE(log.Has(Log::Type::Exception, "KOZ Video"));

    std::filesystem::remove(data / "VideoCache");
    data.Write("VideoCache/page/a folder in the file's place", "");
    Load(web + "/page");
    EXPECT_EQ(Result(), "");
}

TEST_F(VideoCache, HalfAFileDoesNotCountAndTheNextOneTakesOver) {
    const auto first = Load(web + "/slow");
    ASSERT_TRUE(Await([&] { return first->GetProgressBytesString() == "4/8 b"; }));
    EXPECT_FALSE(first->IsCached());

    const auto second = Load(web + "/slow");
    first->Dispose();
    EXPECT_EQ(Result(), "");
    ASSERT_TRUE(Await([&] { return second->Progress() > 0; }));
    server.goOn = true;
    EXPECT_EQ(ReadAll(Result()), "halffull");
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST_F(VideoCache, AChangeOfScenesWaitsForTheNetworkAndSaysSo) {
    internet = Reachability::NotReachable;
    const auto video = std::make_shared<LoadableVideo>(web + "/slow");
    video->LoadForNextScene();
    SceneLoader::SwitchToScene("Yard");
    game->Run(2);
    EXPECT_TRUE(WarningPanel::IsShown());

    internet = Reachability::LocalNetwork;
    ASSERT_TRUE(Await([&] { return video->Progress() > 0 && !WarningPanel::IsShown(); }));
    internet = Reachability::NotReachable;
    game->Run(0.1);
    EXPECT_TRUE(WarningPanel::IsShown());

    server.goOn = true;
    EXPECT_TRUE(Reaches("Yard"));
    game->Run(1);
    EXPECT_FALSE(WarningPanel::IsShown());
    EXPECT_TRUE(video->IsCached());
}

TEST_F(VideoCache, AListGoesOnPastWhatIsThereOrFailsUntilItIsStopped) {
    data.Write("VideoCache/echo", "old");
    const auto list = Object::New<DownloadAndCacheVideos>("List");
    list->root = web + "/";
    list->urlVideo = {"page", "echo", "none", "slow", "moved"};
    SceneLoader::SwitchToScene("Yard");
    ASSERT_TRUE(Reaches("Yard"));
    ASSERT_TRUE(Await([&] { return std::filesystem::exists(data / "VideoCache/slow.part"); }));
    list->StopPrepare();
    server.goOn = true;
    ASSERT_TRUE(Await([&] { return std::filesystem::exists(data / "VideoCache/slow"); }));
    int frames = 100;
    Await([&] { return --frames == 0; });
    EXPECT_THAT(Files(), UnorderedElementsAre("page", "echo", "slow"));
    EXPECT_EQ(ReadAll(data / "VideoCache/echo"), "old");
}

} // namespace KOZ::Video
