#include "framework/video/VideoPlayback.h"

#include "framework/audio/AudioController.h"
#include "framework/scenes/ServiceFade.h"
#include "framework/video/BundlesManager.h"
#include "framework/video/VideoGame.h"

namespace KOZ::Video {

using testing::ElementsAre;
namespace Device = Engine::Device;

struct VideoScene : VideoGame {
    VideoScene() {
        SceneLoader::SwitchToScene("Yard", 0); // the game's first change keeps the screen awake by itself
        Reaches("Yard");
    }

    /// The witness hears of its end by the name of its next scene.
    VideoHandler Film(const std::string& next) {
        return VideoHandler(next).Video("videos/bunny.webm").OnComplete({witness.Get(), [this, next] {
                                                                             witness->heard.push_back(next);
                                                                         }});
    }
    Engine::VideoPlayer& Player() { return game->Get<Engine::VideoPlayer>("Screen"); }
    static bool IsDark() { return ServiceFade::Instance() && ServiceFade::Instance()->IsShown(); }
    void Watch() {
        ASSERT_TRUE(Reaches("VideoPlayer"));
        ASSERT_TRUE(game->RunUntil([&] { return Player().IsPlaying() && !IsDark(); }, 2));
    }
    void WatchToItsEnd() {
        Watch();
        game->Frame(filmLasts);
        game->RunUntil([&] { return !Player().IsPlaying(); });
    }
    static Audio::AudioStreamContainer& Music() { return *AudioController::GetGroup(StreamGroup::MUSIC); }
};

TEST_F(VideoScene, PlaysAllInTurnAndThenOffersToRepeatOrGoOn) {
    Device::SetSleepTimeout(40);
    Film("Yard").Play();
    Film("Pool").Video(Resources::Load<Engine::VideoClip>("bunny")).Play();
    Watch();
    EXPECT_TRUE(Music().IsMuted());
    EXPECT_EQ(Device::SleepTimeout(), Device::neverSleep);
    game->Tap("Restart"); // not there yet
    EXPECT_FALSE(IsDark());

    WatchToItsEnd();
    EXPECT_THAT(witness->heard, ElementsAre("Yard"));
    WatchToItsEnd();
    game->Run(1);
    EXPECT_FLOAT_EQ(game->Get<Engine::Graphic>("Dim").color.a, 0.5f);
    game->Touch("Restart");
    WatchToItsEnd();
    WatchToItsEnd();
    game->Touch("Skip");
    EXPECT_TRUE(Reaches("Pool"));
    EXPECT_THAT(witness->heard, ElementsAre("Yard", "Pool", "Yard", "Pool"));
    EXPECT_FALSE(Music().IsMuted());
    EXPECT_EQ(Device::SleepTimeout(), 40);
    EXPECT_EQ(Log::Counted().warnings, 1); // that the second one had to wait
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST_F(VideoScene, SkippingCompletesTheRestOnceHoweverOftenItIsTapped) {
    Music().Mute(true);
    Film("Hall").Play();
    Film("Yard").Play();
    WatchToItsEnd();
    Film("Pool").Play();
    VideoHandler::ClearPlayQueue();
    EXPECT_TRUE(log.Has(Log::Type::Error, "VideoHandler: You can't clear"));
    Watch();
    game->Tap("Skip");
    game->Get<VideoPlayback>("UI").SkipVideo();
    game->Get<VideoPlayback>("UI").RestartVideo();
    EXPECT_TRUE(Reaches("Pool"));
    EXPECT_THAT(witness->heard, ElementsAre("Hall", "Yard", "Pool"));
    EXPECT_TRUE(Music().IsMuted());
    EXPECT_EQ(Log::Counted().exceptions, 0);
}

TEST_F(VideoScene, WithoutANextSceneTheBackKeyLeadsToTheFirst) {
    VideoHandler().Video("videos/bunny.webm").Play();
    Watch();
    Engine::Keys::Press(Engine::Keys::back);
    EXPECT_TRUE(Reaches("Hall"));
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST_F(VideoScene, WhenSomebodyElseLeadsAwayTheRestIsForgotten) {
    Film("Hall").Play();
    ASSERT_TRUE(Reaches("VideoPlayer"));
    SceneLoader::SwitchToScene("Pool"); // while the video is still being prepared
    ASSERT_TRUE(Reaches("Pool"));
    EXPECT_FALSE(Music().IsMuted());

    Film("Yard").Play();
    Watch();
    game->Tap("Skip");
    EXPECT_TRUE(Reaches("Yard"));
    EXPECT_THAT(witness->heard, ElementsAre("Yard"));
    EXPECT_EQ(Log::Counted().warnings, 0);
}

TEST_F(VideoScene, OpenedWithoutAVideoItGoesToTheFirstSceneAndChangesNothing) {
    Device::SetSleepTimeout(40);
    Music().Mute(true);
    SceneLoader::SwitchToScene("VideoPlayer");
    EXPECT_TRUE(Reaches("Hall"));
    EXPECT_TRUE(log.Has(Log::Type::Error, "Info of Video are not found."));
    EXPECT_TRUE(Music().IsMuted());
    EXPECT_EQ(Device::SleepTimeout(), 40);
}

TEST_F(VideoScene, ItsSoundCountsAsAVoiceAndMayBeAnother) {
    AudioController::SetStreamsVolume(StreamGroup::VOICE, 0.5f);
    Film("Yard").Volume(0.5f).Play();
    Film("Yard").Audio("sparkle").Play();
    Watch();
    EXPECT_FLOAT_EQ(Player().speaker->volume, 0.25f);
    EXPECT_FALSE(Player().speaker->mute);
    WatchToItsEnd();
    EXPECT_FALSE(AudioController::IsSoundPlaying("sparkle"));
    game->RunUntil([&] { return Player().IsPlaying(); });
    EXPECT_TRUE(Player().speaker->mute);
    EXPECT_TRUE(AudioController::IsSoundPlaying("sparkle", StreamGroup::VOICE));
    game->Get<VideoPlayback>("UI").RestartVideo();
    EXPECT_FALSE(AudioController::IsSoundPlaying("sparkle"));
}

TEST_F(VideoScene, FromTheWebItIsPlayedOutOfTheCache) {
    Film("Yard").VideoURLAndCache(web + "/page").Play();
    Watch();
    EXPECT_EQ(Player().url, data / "VideoCache/page");
}

TEST_F(VideoScene, OneThatCannotBePlayedIsSkipped) {
    own.Write("broken.webm", "no film");
    for (const VideoHandler& film : {Film("Yard").Video("broken.webm"), Film("Pool").Video("none.webm"),
                                     Film("Hall").VideoURLAndCache(web + "/cut")}) {
        log.entries.clear();
        film.Play();
        ASSERT_TRUE(Await([&] { return witness->Count() > 0; }));
        EXPECT_TRUE(Reaches(std::exchange(witness->heard, {})[0].c_str()));
        EXPECT_TRUE(log.Has(Log::Type::Error, "Video playback skipped with error: "));
        game->Run(1);
        EXPECT_FALSE(IsDark());
        EXPECT_FALSE(Music().IsMuted());
    }
}

TEST_F(VideoScene, OutOfAPackOnlyWhereTheSettingsAllowIt) {
    struct OnePack : AssetBundles::BundlesManager, AssetBundles::IContentBundle {
        int CountBundles() const override { return 1; }
        void LoadForNextScene(int, std::function<void(IContentBundle*)> onReady) override { onReady(this); }
        Ref<Engine::VideoClip> LoadVideo(const std::string& name) override {
            return Resources::Load<Engine::VideoClip>(name);
        }
    } pack;
    EXPECT_THROW(Film("Yard").Video(0, "bunny"), std::out_of_range);
    AssetBundles::BundlesManager::instance = &pack;
    Film("Yard").Video(0, "bunny").Play();
    EXPECT_TRUE(log.Has(Log::Type::Error, "VideoHandler: Play video skipped because Asset Bundle"));
    EXPECT_FALSE(SceneLoader::IsLoadingLevel());

    Begin(R"("asset_bundle_storage_enabled": true,)");
    const VideoHandler film = Film("Yard").Video(0, "bunny");
    AssetBundles::BundlesManager::instance = nullptr;
    film.Play();
    EXPECT_TRUE(log.Has(Log::Type::Exception, "Play video skipped."));
    EXPECT_FALSE(SceneLoader::IsLoadingLevel());

    AssetBundles::BundlesManager::instance = &pack;
    film.Play();
    Watch();
}

TEST_F(VideoScene, TheFirstSceneWaitsForTheSplashMovieUnlessThatIsBroken) {
    for (const auto& [path, lasts] :
         {std::pair("videos/bunny.webm", filmLasts), std::pair("none.webm", 0.f)}) {
        Begin(Text(R"("splash_video_path": ")", path, "\","));
        SceneLoader::SwitchToScene("Hall", 0);
        ASSERT_TRUE(game->RunUntil([] { return !SceneLoader::IsLoadingLevel(); }));
        EXPECT_NEAR(game->Played(), lasts, 0.5);
        EXPECT_FALSE(World::FindObject("SplashMovie"));
    }
}

} // namespace KOZ::Video
