#include "SceneGame.h"

#include "engine/ui/Image.h"

namespace KOZ {

using Fade = SceneGame;

TEST_F(Fade, TakesItsTimeInRealTime) {
    Witness& witness = *Object::New<Witness>("Witness");
    Time::SetScale(0);
    ServiceFade::FadeScreen(1, 1, {&witness, &Witness::Hear});
    game.Run(0.5);
    EXPECT_NEAR(Darkness(), 0.5f, 0.05f);
    game.Run(0.6);
    EXPECT_EQ(Darkness(), 1);
    EXPECT_EQ(witness.Count(), 1);
    Time::SetScale(1);
    game.Frame(0.4); // a frame that took long is no reason to leap
    ServiceFade::FadeScreen(0, 0.5f);
    game.Frame(0.4);
    EXPECT_GT(Darkness(), 0.7f);
    game.Run(0.6);
    EXPECT_EQ(Darkness(), 0);
}

TEST_F(Fade, TakesNoLongerOnASlowDevice) {
    for (const double frame : {1.0 / 60, 0.1, 0.2}) {
        ServiceFade::FadeScreen(1, 0);
        double passed = 0;
        for (ServiceFade::FadeScreen(0, 1); Darkness() > 0 && passed < 3; passed += frame) game.Frame(frame);
        EXPECT_NEAR(passed, 1, 0.25) << frame;
    }
}

TEST_F(Fade, GivesWayToTheNextOne) {
    Witness& witness = *Object::New<Witness>("Witness");
    ServiceFade::FadeScreen(1, 0.5f, {&witness, &Witness::Hear});
    game.Run(0.25);
    const float reached = Darkness();
    ServiceFade::FadeScreen(0, 0.5f, {&witness, &Witness::Hear});
    EXPECT_EQ(witness.Count(), 1);
    EXPECT_TRUE(log.Has(Log::Type::Warning, "KOZ SceneLoader ► ServieFade"));
    EXPECT_NEAR(Darkness(), reached, 0.05f);
    game.Run(0.4);
    EXPECT_GT(Darkness(), 0);
    game.Run(0.2);
    EXPECT_EQ(Darkness(), 0);
    EXPECT_EQ(witness.Count(), 2);
    ServiceFade::FadeScreen(1, 0, {&witness, &Witness::Hear}); // at once
    EXPECT_EQ(witness.Count(), 3);
    EXPECT_EQ(Darkness(), 1);
}

TEST_F(Fade, AChangeWhileTheLastStillUncoversTurnsItBackWithoutAWarning) {
    SceneLoader::SwitchToScene("Map");
    game.RunUntil([] { return !SceneLoader::IsLoadingLevel(); });
    game.Run(0.25);
    const float reached = Darkness();
    ASSERT_GT(reached, 0);
    SceneLoader::SwitchViaEmpty("Map");
    game.Run(0.1);
    EXPECT_NEAR(Darkness(), reached, 0.15f);
    EXPECT_LT(RunUntilDone(), 2);
    EXPECT_EQ(Log::Counted().warnings, 0);
}

TEST_F(Fade, ScenesChangeWithoutItToo) {
    OwnContent plain{{"scenes/Map.json", "{}"}};
    SceneLoader::SwitchToScene("Map");
    EXPECT_LT(RunUntilDone(), 0.2);
    EXPECT_EQ(Current(), "Map");
}

TEST_F(Fade, ShowsHowFarLoadingHasCome) {
    SceneLoader::SwitchToScene("Map", 0)->AllowSceneActivation(false);
    game.Run(0.5);
    Ref<Object> bar = World::FindObject("Bar");
    EXPECT_NEAR(bar->Get<Engine::Image>()->FillAmount(), 0.95f, 0.001f);
    TransitionHandler::Stop();
    EXPECT_FALSE(World::FindObject("Bar"));
}

TEST_F(Fade, AChangeEndsWhateverBrokenFadesStart) {
    Witness& witness = *Object::New<Witness>("Witness");
    ServiceFade::FadeScreen(1, 1, {&witness, [] { ServiceFade::FadeScreen(0, 0.1f); }});
    game.Run(0.3);
    ServiceFade::FadeScreen(0.5f, 1, {&witness, &Witness::Hear});
    game.Run(1.2);
    EXPECT_EQ(Darkness(), 0.5f);
    EXPECT_EQ(witness.Count(), 1);

    ServiceFade::FadeScreen(1, 1, {&witness, [] { ServiceFade::FadeScreen(0, 0.1f); }});
    game.Run(0.3);
    SceneLoader::SwitchToScene("Map");
    EXPECT_LT(RunUntilDone(), 2);
    EXPECT_EQ(Current(), "Map");
}

TEST_F(Fade, TellsEachReceiverOnceWhateverTheOthersDo) {
    struct Broken : FadeWatcher {
    } broken;
    FadeWatcher watcher;
    std::string story;
    broken.onDark = [] { throw std::runtime_error("no"); };
    watcher.onDark = [&] { story += "dark "; };
    watcher.onBright = [&] { story += "bright "; };
    for (FadeWatcher* one : std::vector<FadeWatcher*>{&broken, &watcher, &watcher})
        ServiceFade::AddReceiver(one);
    ServiceFade::SceneTransition(false, {}, 0);
    ServiceFade::SceneTransition(true, {}, 0);
    EXPECT_EQ(story, "dark bright ");
    EXPECT_TRUE(log.Has(Log::Type::Exception, "ServiceFade "));

    EXPECT_EQ(ServiceFade::FindReceiver<FadeWatcher>(), &broken);
    ServiceFade::RemoveReceiver<Broken>();
    EXPECT_EQ(ServiceFade::FindReceiver<FadeWatcher>(), &watcher);
    ServiceFade::RemoveReceiver(&watcher);
    EXPECT_FALSE(ServiceFade::FindReceiver<FadeWatcher>());
}

TEST_F(Fade, CanBeBrokenOffWhereItIs) {
    Witness& witness = *Object::New<Witness>("Witness");
    ServiceFade::FadeScreen(1, 1, {&witness, &Witness::Fail});
    game.Run(0.5);
    ServiceFade::FinishJob();
    EXPECT_TRUE(log.Has(Log::Type::Exception, "Service Fade Callback"));
    game.Run(1);
    EXPECT_NEAR(Darkness(), 0.5f, 0.05f);
    EXPECT_EQ(witness.Count(), 1);
}

} // namespace KOZ
