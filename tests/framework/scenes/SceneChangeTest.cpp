#include "SceneGame.h"

#include "framework/panels/WarningPanel.h"
#include "framework/platform/AdsInterop.h"
#include "framework/scenes/SceneButtons.h"
#include "framework/services/KeyListener.h"

namespace KOZ {

struct SceneChange : SceneGame {
    /// Starts the game anew, as the program does.
    void Begin() {
        World::Quit();
        Engine::Scene::FromText("InitScene", "{}");
    }
};

TEST_F(SceneChange, TheGameStartsWithTheFirstSceneOfTheSettings) {
    Begin();
    game.Frame();
    EXPECT_EQ(SceneLoader::GetTargetSceneName(), "Hall");
    game.Run(1);
    EXPECT_EQ(Current(), "Hall");
    EXPECT_EQ(Darkness(), 0);
    EXPECT_EQ(SceneLoader::GetPreviousSceneName(), "InitScene");
}

TEST_F(SceneChange, TheGameCanBeToldToStartElsewhere) {
    SceneLoader::startScene = "Soccer";
    Begin();
    game.Run(1);
    SceneLoader::startScene.clear();
    EXPECT_EQ(Current(), "Soccer");
}

TEST_F(SceneChange, HappensBehindTheDarkScreen) {
    std::vector<std::string> story;
    std::vector<float> progress;
    Connections links;
    SceneLoader::OnScreenObscured.Add({&links, [&] { story.push_back(Text("dark ", Current())); }});
    SceneLoader::OnSceneLoaded.Add(&links, [&](Scenes from, Scenes to) {
        story.push_back(Text(Engine::EnumName(from), " ", Engine::EnumName(to), " ", Darkness()));
    });
    FadeWatcher watcher;
    watcher.onBright = [&] { story.push_back(Text("bright ", Current())); };
    ServiceFade::AddReceiver(&watcher);
    SceneLoader::OnLoadProgressChange.Add(&links, [&](float now) { progress.push_back(now); });

    SceneLoader::SwitchToScene(Scenes::Map);
    EXPECT_EQ(Current(), "Test");
    game.Run(0.3);
    EXPECT_NEAR(Darkness(), 0.55f, 0.1f);
    EXPECT_TRUE(SceneLoader::IsLoadingLevel());
    EXPECT_NEAR(RunUntilDone(), 0.3, 0.1);
    game.Run(0.6);
    EXPECT_EQ(story, (std::vector<std::string>{"dark Test", "None Map 1", "bright Map"}));
    EXPECT_FLOAT_EQ(progress.front(), 0.01f);
    EXPECT_FLOAT_EQ(progress.back(), 1);
    EXPECT_TRUE(std::is_sorted(progress.begin(), progress.end()));

    SceneLoader::SwitchViaEmpty(Scenes::Soccer);
    game.Run(2);
    EXPECT_EQ(story.back(), "bright Soccer");
    EXPECT_TRUE(std::find(story.begin(), story.end(), "Map None 1") != story.end());
    EXPECT_EQ(SceneLoader::GetPreviousSceneName(), "Map");
}

TEST_F(SceneChange, OnlyOneRunsAtATime) {
    Ref<TransitionHandler> first = SceneLoader::SwitchToScene("Map");
    EXPECT_EQ(SceneLoader::SwitchToScene("Soccer"), first);
    EXPECT_TRUE(HasError("There is still a transition to the scene, so the next transition is impossible!"));
    RunUntilDone();
    EXPECT_EQ(Current(), "Map");
    EXPECT_FALSE(first);
    // The screen is still getting bright. The player may go on at once.
    SceneLoader::SwitchToScene("Soccer");
    game.Run(2);
    EXPECT_EQ(Current(), "Soccer");
    EXPECT_EQ(Darkness(), 0);
}

TEST_F(SceneChange, NeedsATarget) {
    for (const char* target : {"", "None"}) EXPECT_FALSE(SceneLoader::SwitchToScene(target)) << target;
    EXPECT_TRUE(HasError("Switch to Null scene is impossible!"));
}

TEST_F(SceneChange, LeadsToTheFirstSceneWhenTheTargetCannotBeLoaded) {
    for (const char* target : {"Nowhere", "Broken"})
        for (bool viaEmpty : {false, true}) {
            viaEmpty ? SceneLoader::SwitchViaEmpty(target) : SceneLoader::SwitchToScene(target);
            game.Run(2);
            EXPECT_EQ(Current(), "Hall") << target;
            EXPECT_EQ(Darkness(), 0) << target;
            SceneLoader::SwitchToScene("Map");
            game.Run(2);
        }
}

TEST_F(SceneChange, EndsInTheDarkWithAWarningWhenThereIsNoFirstSceneEither) {
    OwnContent nothing{{"templates/FadeScreen.json",
                        R"({ "Fade": { "Image": {}, "Group": { "opacity": 0 }, "ServiceFade": {} } })"}};
    SceneLoader::SwitchToScene("Map");
    game.Run(2);
    EXPECT_TRUE(HasError("First scene Hall are not found."));
    EXPECT_TRUE(WarningPanel::IsShown());
    EXPECT_EQ(Darkness(), 1);
    EXPECT_TRUE(SceneLoader::IsLoadingLevel());
    TransitionHandler::Stop();
    EXPECT_EQ(Darkness(), 0);
}

// Whenever it is stopped, the scene stays that is there, and the next change works.
TEST_F(SceneChange, CanBeStoppedAtAnyMoment) {
    TransitionHandler::Stop(); // nothing runs: nothing happens
    for (bool viaEmpty : {false, true})
        for (int frames = 0; frames < 45; ++frames) {
            Engine::Scene::FromText("Start", "{}");
            viaEmpty ? SceneLoader::SwitchViaEmpty("Map") : SceneLoader::SwitchToScene("Map");
            for (int i = 0; i < frames; ++i) game.Frame();
            const std::string there = Current();
            TransitionHandler::Stop();
            EXPECT_FALSE(SceneLoader::IsLoadingLevel());
            game.Run(1);
            ASSERT_EQ(Current(), there) << frames;
            ASSERT_EQ(Darkness(), 0) << frames;
            SceneLoader::SwitchToScene("Soccer");
            game.Run(1.5);
            ASSERT_EQ(Current(), "Soccer") << frames;
        }
}

TEST_F(SceneChange, CanBeStoppedByThoseWhoHearOfIt) {
    Connections links;
    SceneLoader::OnScreenObscured.Add({&links, [] { TransitionHandler::Stop(); }});
    SceneLoader::SwitchToScene("Map", 0);
    game.Run(1);
    EXPECT_EQ(Current(), "Test");
    EXPECT_EQ(Darkness(), 0);
}

TEST_F(SceneChange, GoesAsItIsTold) {
    Ref<TransitionHandler> change = SceneLoader::SwitchToScene("Map");
    change->FadeInDuration(0).AnimationDuration(1.5f);
    game.Run(1);
    change->AllowSceneActivation();
    game.Run(0.4);
    EXPECT_EQ(Current(), "Test"); // the new scene would go on unseen
    EXPECT_GT(RunUntilDone(), 0.1);
    EXPECT_EQ(Current(), "Map");

    change = SceneLoader::SwitchToScene("Soccer", TransitionMethod::None);
    change->AllowSceneActivation(false).FadeColor({1, 0, 0, 1});
    game.Run(2);
    EXPECT_EQ(Current(), "Map");
    EXPECT_EQ(ServiceFade::Instance()->Get<Engine::Graphic>()->color, Color(1, 0, 0, 1));
    change->AllowSceneActivation();
    game.Run(0.1);
    EXPECT_EQ(Current(), "Soccer");
    EXPECT_EQ(Darkness(), 0); // no fade
}

TEST_F(SceneChange, CanBeSimulated) {
    std::string story;
    Connections links;
    SceneLoaderBase::SimulateTransition(
        {&links, [&] { story += Darkness() > 0.9f ? "seen" : "seen too soon"; }},
        {&links, [&] {
             story += Text("ad ", Darkness(), ", ");
             AdsInterop::SetFullscreenAdVisible(true);
         }});
    game.Run(2);
    EXPECT_EQ(story, "ad 1, ");
    AdsInterop::SetFullscreenAdVisible(false);
    game.Run(1);
    EXPECT_EQ(story, "ad 1, seen");
    EXPECT_EQ(Current(), "Test");
    EXPECT_EQ(Darkness(), 0);

    SceneLoader::SimulateTransition({}, false, 0)->AnimationDuration(1);
    EXPECT_NEAR(RunUntilDone(), 1, 0.1);
    const auto complains = [&] {
        return log.Has(Log::Type::Error, "Simulate Transition with Ads not supported");
    };
    EXPECT_FALSE(complains());
    EXPECT_TRUE(SceneLoader::SimulateTransition({}));
    EXPECT_TRUE(complains());
}

TEST_F(SceneChange, ComesWithATapOrTheBackKey) {
    Engine::Scene::FromText("Start", R"({
        "Camera": { "Camera": {} },
        "Canvas": { "Canvas": {}, "children": {
            "Go": { "size": [100, 100], "Image": {}, "GoToSceneButton": { "target": "Soccer", "safeTarget": "Map" } } } },
        "Back": { "SwitchBackToScene": { "target_scene": "Soccer" } } })");
    game.Frame();
    game.Tap("Go");
    const int errors = Engine::Log::Counted().errors;
    game.Get<SceneManagement::SwitchBackToScene>("Back").Action(); // a second finger, on another button
    Engine::Keys::Press(Engine::Keys::back);
    EXPECT_EQ(Engine::Log::Counted().errors, errors);
    game.Run(2);
    EXPECT_EQ(Current(), "Map");

    Engine::Scene::FromText("Start", R"({ "Back": { "SwitchBackToScene": { "target_scene": "Soccer" } } })");
    Engine::Keys::Release(Engine::Keys::back);
    game.Frame();
    Engine::Keys::Press(Engine::Keys::back);
    game.Run(2);
    EXPECT_EQ(Current(), "Soccer");
}

TEST_F(SceneChange, WhoPressesTheBackKeyOnAndOnMeansTheSceneInWhichSheBegan) {
    Engine::Connections links;
    int heard = 0;
    KeyListener::Add({&links, [&](int) { ++heard; }});
    const auto press = [&](double pause) {
        Engine::Keys::Press(Engine::Keys::back);
        game.Frame();
        Engine::Keys::Release(Engine::Keys::back);
        game.Run(pause);
    };
    press(0.5);
    press(0.5);
    EXPECT_EQ(heard, 2) << "one closes what the other has opened";
    Engine::Scene::FromText("Next", "{}");
    for (const double pause : {0.15, 1., 1.2}) press(pause);
    EXPECT_EQ(heard, 2);
    press(0);
    EXPECT_EQ(heard, 3);
}

TEST_F(SceneChange, KnowsWhichSceneIsActive) {
    EXPECT_TRUE(SceneLoader::IsSceneActive("tEST"));
    EXPECT_FALSE(SceneLoader::IsSceneActive("None"));
    Engine::Scene::FromText("InitScene", "{}");
    EXPECT_TRUE(SceneLoader::IsSceneActive("none"));
    EXPECT_FALSE(SceneLoader::IsSceneActive("Test"));
}

} // namespace KOZ
