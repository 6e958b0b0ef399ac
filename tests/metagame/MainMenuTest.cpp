#include "Play.h"
#include "engine/device/Log.h"
#include "engine/device/Screen.h"
#include "engine/skeleton/WorldSkeleton.h"
#include "engine/ui/HitTest.h"
#include "engine/ui/Image.h"
#include "framework/audio/AudioController.h"
#include "framework/localization/Languages.h"
#include "framework/scenes/SceneLoader.h"

using KOZ::SceneLoader;
using KOZ::Scenes;

struct MainMenu : testing::Test {
    Engine::Play game;

    MainMenu() {
        SceneLoader::SwitchToScene(Scenes::MainMenu);
        game.Run(4);
    }
    std::string Playing(const char* doll) { return game.Get<Engine::WorldSkeleton>(doll).Playing(); }
};

TEST_F(MainMenu, DollsAnswerEachTap) {
    game.Run(4); // they have greeted
    for (const char* doll : {"Mira", "Lina", "Vera", "Anton"}) {
        const std::string idle = Playing(doll);
        const Vec3 chest = game[doll].transform->Position() + Vec3(0, 2.2f);
        const Engine::Spot spot(Vec2(Engine::Camera::Main()->WorldToScreen(chest)));
        game.Tap(spot);
        const std::string first = Playing(doll);
        EXPECT_NE(first, idle) << doll;
        game.Tap(spot);
        EXPECT_NE(Playing(doll), first) << doll;
        game.Run(3);
        EXPECT_EQ(Playing(doll), idle) << doll;
        EXPECT_EQ(game[doll].transform->Scale(), Vec3(1, 1, 1)) << doll;
    }
}

TEST_F(MainMenu, GreetsAChildWhoHesitatesAndSoonLeavesAnEmptyRoomInPeace) {
    const auto isSaid = [] { return KOZ::AudioController::IsSoundPlaying("hello", KOZ::StreamGroup::VOICE); };
    const auto greetingsIn = [&](int seconds) {
        int greetings = 0;
        bool wasSaid = isSaid();
        for (int tenth = 0; tenth < 10 * seconds; ++tenth) {
            game.Run(0.1);
            if (const bool before = std::exchange(wasSaid, isSaid()); !before && wasSaid) ++greetings;
        }
        return greetings;
    };
    EXPECT_EQ(greetingsIn(25), 1);
    EXPECT_EQ(greetingsIn(250), 2);
    game.Tap(Engine::Spot(640, 20));
    EXPECT_EQ(greetingsIn(25), 1);
}

TEST_F(MainMenu, TheBigButtonLeadsToTheClubs) {
    const Engine::Spot play(*game["Play"].Find("Button"));
    game.Tap(play);
    game.Tap(play);
    game.Run(3);
    EXPECT_EQ(SceneLoader::GetCurrentScene(), Scenes::Map);
}

TEST_F(MainMenu, QuickTapsOnTheNameLeadNobodyToTheTesters) {
    const Vec2 name = Engine::Spot(game["Logo"]).screen;
    for (float x = name.x - 300; x <= name.x + 300; x += 75)
        for (const float height : {695.f, 715.f})
            for (int tap = 0; tap < 6; ++tap) game.Tap(Vec2(x, height));
    game.Run(3);
    EXPECT_EQ(SceneLoader::GetCurrentScene(), Scenes::MainMenu);
}

TEST_F(MainMenu, WhoTapsTwiceAtTheEdgeOfTheLanguageButtonKeepsHerLanguage) {
    Languages::SetLanguage(Languages::Language::Russian);
    const auto button = game["Language"].Find("Button");
    Vec2 edge = Engine::Spot(*button).screen;
    while (Engine::HitTest(edge - Vec2(0, 1)).object == button) --edge.y;
    for (const float lower : {2.f, 3.5f, 5.f}) { // mm
        game.Tap(edge);
        game.Run(0.6);
        game.Tap(edge - Vec2(0, lower * Engine::Screen::pixelsPerMillimetre));
        game.Run(1.2);
        EXPECT_EQ(Languages::GetLanguage(), Languages::Language::Russian) << lower;
        game.Tap(*button); // shuts the list
        game.Run(1.2);
    }
    Languages::SetLanguage(Languages::Language::English);
}

TEST_F(MainMenu, LanguagesSlideOutToBeChosen) {
    game.Tap(*game["Language"].Find("Button"));
    game.Run(0.5);
    game.Tap("Russian");
    EXPECT_EQ(Languages::GetLanguage(), Languages::Language::Russian);
    EXPECT_EQ(game.Get<Engine::Image>("Logo").sprite->Name(), "Russian");
    Languages::SetLanguage(Languages::Language::English);
}
