#include "engine/video/VideoPlayer.h"

#include "Play.h"
#include "TemporaryFolder.h"
#include "WebServer.h"
#include "engine/device/Files.h"

#include <gmock/gmock.h>

namespace Engine {
namespace {

using testing::ElementsAre;

/// A second of red over black, then one of blue over black; twice as wide as high, with a tone.
const std::string& TwoColours() {
    static const std::string bytes = [] {
        const TemporaryFolder folder;
        const std::string command =
            "ffmpeg -nostdin -v error -f lavfi -i 'color=red:50x12:r=10:d=1[a];color=blue:50x12:r=10:d=1[b];"
            "[a][b]concat,pad=50:24' -f lavfi -i sine=d=2 -c:v libvpx -threads 1 -c:a libvorbis " +
            folder.path + "/a.webm";
        EXPECT_EQ(std::system(command.c_str()), 0);
        return ReadAll(folder / "a.webm");
    }();
    return bytes;
}

struct Video : testing::Test {
    Video() {
        Folders::SetCache(cache.path);
        Give(TwoColours());
        player.onPrepared.Add(&player, [this] { events.push_back("prepared"); });
        player.onStarted.Add(&player, [this] { events.push_back("started"); });
        player.onLoopPoint.Add(&player, [this] { events.push_back("end"); });
        player.onError.Add(&player, [this](const std::string&) { events.push_back("error"); });
    }
    ~Video() override { Folders::SetCache({}); }

    void Give(const std::string& bytes) {
        WriteAll(folder / "a film", bytes);
        player.url = folder / "a film";
    }

    /// What is seen on the middle line of a view as high as the player's box; 0 is its lower end, 1 its
    /// upper.
    std::string Seen(float height = 0.62f) {
        const Color seen = game.Get<Camera>("Camera").TakePicture(100, 100)->Get(50, int(height * 100));
        return seen.r > 0.8f ? "red" : seen.b > 0.8f ? "blue" : seen.g > 0.8f ? "nothing" : "black";
    }

    TemporaryFolder folder, cache;
    Play game{R"({
        "Camera": { "at": [0, 0, -10], "Camera": { "halfHeight": 2, "clearColor": "#00FF00" } },
        "Screen": { "VideoPlayer": { "size": [4, 4], "speaker": "." }, "SoundSource": {} } })"};
    VideoPlayer& player = game.Get<VideoPlayer>("Screen");
    SoundSource& speaker = game.Get<SoundSource>("Screen");
    std::vector<std::string> events;
};

TEST_F(Video, FollowsTheClockWithItsSoundAndKeepsItsLastPicture) {
    player.Play();
    game.Run(0.9);
    EXPECT_THAT(events, ElementsAre("prepared", "started"));
    EXPECT_EQ(Seen(), "red");
    EXPECT_EQ(Seen(0.35f), "black");
    EXPECT_NEAR(player.Length(), 2, 0.01);
    EXPECT_NEAR(speaker.clip->Length(), 2, 0.05);
    EXPECT_NEAR(speaker.Position(), player.Position(), 0.04);

    player.Pause();
    game.Run(1);
    EXPECT_EQ(Seen(), "red");
    player.Play();
    game.Run(0.3);
    EXPECT_EQ(Seen(), "blue");
    EXPECT_NEAR(speaker.Position(), player.Position(), 0.04);

    game.Run(3);
    EXPECT_THAT(events, ElementsAre("prepared", "started", "started", "end"));
    EXPECT_EQ(Seen(), "blue");
    player.Play();
    game.Run(0.1);
    EXPECT_EQ(Seen(), "red");
}

TEST_F(Video, WaitsWithItsSoundWhileTheGameIsInTheBackground) {
    player.Play();
    game.Run(0.5);
    const float before = player.Position();
    World::Pause(true);
    game.Run(0.3); // some systems go on drawing
    World::Pause(false);
    game.Frame(5); // others stop the program, and the next frame has all of that time
    EXPECT_EQ(player.Position(), before);
    EXPECT_NEAR(speaker.Position(), before, 0.04);
    game.Run(0.5);
    EXPECT_NEAR(player.Position(), before + 0.5, 0.001);
    EXPECT_NEAR(speaker.Position(), player.Position(), 0.04);
}

TEST_F(Video, WaitsWhenPreparedLoopsAndLeavesNothingWhenStopped) {
    player.url = "file://" + player.url;
    player.loop = true;
    player.Prepare();
    game.Run(3);
    EXPECT_THAT(events, ElementsAre("prepared"));
    player.Play();
    game.Run(4.5);
    EXPECT_THAT(events, ElementsAre("prepared", "started", "end", "end"));
    EXPECT_EQ(Seen(), "red");
    EXPECT_TRUE(speaker.IsPlaying());

    player.Stop();
    game.Frame();
    EXPECT_EQ(Seen(), "nothing");
    EXPECT_FALSE(speaker.IsPlaying());
    EXPECT_EQ(cache.Count(), 0u);
}

TEST_F(Video, FitsItsBox) {
    using enum VideoPlayer::Fit;
    player.Play();
    game.Run(0.1);
    for (const auto& [fit, atTheTop] : {std::pair{Inside, "nothing"},
                                        {Width, "nothing"},
                                        {Outside, "red"},
                                        {Height, "red"},
                                        {Stretch, "red"}}) {
        player.fit = fit;
        EXPECT_EQ(Seen(0.9f), atTheTop) << int(fit);
    }
}

TEST_F(Video, MayBeStartedAnewByWhoHearsOfItsEnd) {
    player.onLoopPoint.Add(&player, [this] {
        player.Stop();
        player.Play();
    });
    player.Play();
    game.Run(2.5);
    EXPECT_THAT(events, ElementsAre("prepared", "started", "end", "prepared", "started"));
}

TEST_F(Video, TellsOfWhatIsNoVideoAndPlaysTheNextOne) {
    WriteAll(folder / "other.webm", TwoColours());
    for (const std::string& bytes : {std::string(), std::string(5000, 'x'), TwoColours().substr(0, 300),
                                     std::string("ffconcat version 1.0\nfile other.webm\n")}) {
        Give(bytes);
        player.Play();
        game.Run(0.1);
        EXPECT_THAT(std::exchange(events, {}), ElementsAre("error")) << bytes.size();
    }
    for (const std::string& url :
         {std::string(), folder.path + "/gone", "concat:" + folder.path + "/other.webm"}) {
        player.url = url;
        player.Play();
        game.Run(0.1);
        EXPECT_THAT(std::exchange(events, {}), ElementsAre("error")) << url;
    }
    Give(TwoColours());
    player.Play();
    game.Run(0.1);
    EXPECT_EQ(Seen(), "red");
}

TEST_F(Video, PlaysFromTheWebAndTellsOfWhatIsNotThere) {
    const WebServer server(TwoColours());
    for (const char* path : {"/nothing", "/cut", "/outside", "/moved"}) {
        player.url = server.root + path;
        player.Play();
        game.Run(0.1);
        EXPECT_THAT(std::exchange(events, {}), ElementsAre("error")) << path;
    }
    player.url = server.root + "/page";
    player.Play();
    game.Run(2.5);
    EXPECT_THAT(events, ElementsAre("prepared", "started", "end"));
    EXPECT_EQ(Seen(), "blue");
}

TEST_F(Video, DoesNotWaitForASlowServerWhenItIsStopped) {
    const WebServer server;
    player.url = server.root + "/slow";
    player.Play();
    std::this_thread::sleep_for(std::chrono::milliseconds(300)); // no frame: a driven one would wait for it
    const auto start = std::chrono::steady_clock::now();
    player.Stop();
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(5)); // it times out after 15
    game.Run(0.1);
    EXPECT_THAT(events, ElementsAre());
}

TEST_F(Video, WithDamageAnywhereItEndsOrFails) {
    for (size_t at = 0; at < TwoColours().size(); at += 157) {
        Give(std::string(TwoColours()).replace(at, 24, 24, '\x5A'));
        events.clear();
        player.Play();
        const auto isOver = [&] {
            return std::ranges::count(events, "end") + std::ranges::count(events, "error");
        };
        for (int second = 0; second < 600 && !isOver(); ++second) game.Frame(0.25);
        EXPECT_TRUE(isOver()) << at;
        player.Stop();
    }
}

} // namespace
} // namespace Engine
