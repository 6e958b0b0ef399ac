#include "Play.h"
#include "characters/dolls/CharacterTransferInfo.h"
#include "engine/device/Preferences.h"
#include "framework/audio/AudioController.h"
#include "framework/scenes/SceneLoader.h"
#include "location/core/scene/ClubLessons.h"
#include "metagame/finger_hints/FingerManager.h"
#include "metagame/map/MapFinger.h"
#include "metagame/tutorials/IdleHint.h"

#include <set>

using namespace Engine;
using Game::Scripts::CharactersModule::CharacterTransferInfo;
using Game::Tutorial::FadeTutorial;
using KOZ::AudioController;
using KOZ::SceneLoader;

static Opening VisitedMap() { return {.scene = "Map", .store = {{"MapTutorial", 1}}}; }

TEST(Map, EachClubSaysItsNameAndIsEnteredThen) {
    const struct {
        const char *house, *voice, *scene;
    } clubs[] = {{"/Clubs/Sport", "variduv_2", "SportClubLocation"},
                 {"/Clubs/Dance", "variduv_3", "RurerEdarLocation"},
                 {"/Clubs/Draw", "variduv_4", "DrawClubLocation"},
                 {"/Clubs/Water", "variduv_5", "WaterClubLocation"}};
    for (const auto& [house, voice, scene] : clubs) {
        Play game(VisitedMap());
        EXPECT_TRUE(AudioController::IsSoundPlaying("variduv_1"));
        game.Tap(house);
        EXPECT_FALSE(AudioController::IsSoundPlaying("variduv_1"));
        for (const auto& other : clubs) game.Tap(other.house); // only the first choice counts
        for (const auto& other : clubs)
            EXPECT_EQ(AudioController::IsSoundPlaying(other.voice), other.voice == voice);
        game.Run(0.4);
        EXPECT_FALSE(SceneLoader::IsLoadingLevel());
        EXPECT_TRUE(game.RunUntilScene(scene, 6)) << scene;
    }
}

TEST(Map, WhoGoesBackWhileTheClubIsNamedStaysInTheMenu) {
    for (const double hesitates : {0.0, 0.4, 0.8}) {
        Play game(VisitedMap());
        game.Tap("/Clubs/Dance");
        game.Run(hesitates);
        game.Tap("Back");
        game.Run(6);
        EXPECT_EQ(SceneLoader::GetCurrentSceneName(), "MainMenu") << hesitates;
    }
}

TEST(Map, WhoTapsBesideTheClubsIsShownOneAllTheSame) {
    Play game(VisitedMap());
    const auto& hint = *game["/Hint"].Get<Game::Tutorial::IdleHint>();
    for (int second = 0; second < 12 && !hint.Shown().point; second += 2) {
        game.Run(1.9f);
        game.Tap(Vec2{640, 500}); // the path
    }
    EXPECT_TRUE(hint.Shown().point);
    EXPECT_EQ(SceneLoader::GetCurrentSceneName(), "Map");
}

/// The club at which the hand of who does nothing points.
static std::string SuggestedClub(Play& game) {
    const auto& hint = *game["/Hint"].Get<Game::Tutorial::IdleHint>();
    game.RunUntil([&] { return bool(hint.Shown().point); });
    return hint.Shown().point->object->Parent()->name;
}

TEST(Map, WhoFollowsTheHandIsInAnotherClubEachTimeAlsoAtTheNextStarts) {
    Opening opening = VisitedMap();
    opening.store.emplace_back(Location::ClubLessons::playingWithHer, 1);
    std::set<std::string> clubs;
    for (int start = 1; start <= 4; ++start) {
        Play game(opening);
        const std::string club = SuggestedClub(game);
        EXPECT_TRUE(clubs.insert(club).second) << club << " again";
        game.Tap(("/Clubs/" + club).c_str());
        opening = {.scene = "Map", .keepsStore = true};
    }
}

TEST(Map, TheHandGoesOnceAClubIsChosen) {
    Play game(VisitedMap());
    const std::string club = "/Clubs/" + SuggestedClub(game);
    game.Run(0.5);
    game.Tap(club.c_str());
    game.Run(0.1);
    EXPECT_FALSE(KOZ_Tutorials::FingerManager::IsAnyShown());
}

TEST(Map, TheBalloonHopsAndLeadsToNoClubWhereverItIs) {
    for (const double wait : {0.5, 15.0, 30.0}) {
        Play game(VisitedMap());
        game.Run(wait);
        const Transform& balloon = *game["/Sky/Balloon"].transform;
        const float size = balloon.Scale().x;
        game.Tap(Spot("/Sky/Balloon").screen - Vec2(20, 0));
        game.Run(0.1);
        EXPECT_NE(balloon.Scale().x, size) << wait;
        EXPECT_FALSE(AudioController::IsSoundPlaying("variduv_2")) << wait;
    }
}

TEST(Map, ForgetsWhoPlayedLastAndTakesOneFingerWhileItIsOpen) {
    Opening opening = VisitedMap();
    opening.character = "Lina";
    opening.club = "WATER_CLUB";
    Play game(opening);
    EXPECT_EQ(CharacterTransferInfo::LocationType, LocationType::NONE);

    const auto fingersTaken = [&] {
        game.Press({640, 5}, 1);
        game.Press({660, 5}, 2);
        const size_t count = Fingers::Acting().size();
        Fingers::ReleaseAll();
        game.Run(0.1);
        return count;
    };
    EXPECT_EQ(fingersTaken(), 1u);
    game.Tap("Back");
    ASSERT_TRUE(game.RunUntilScene("MainMenu"));
    EXPECT_EQ(fingersTaken(), 2u);
}

TEST(Map, AThumbOnOneClubKeepsNoOtherShut) {
    Play game(VisitedMap());
    game.Press("/Clubs/Sport", 2);
    game.Run(0.6);
    game.Tap("/Clubs/Draw");
    game.Release(2);
    EXPECT_TRUE(game.RunUntilScene("DrawClubLocation"));
}

TEST(Map, TheFirstVisitIsTaughtAndTheNextOneIsNot) {
    {
        Play game({.scene = "Map"});
        const FadeTutorial& fade = game.Get<FadeTutorial>("/Lesson/Fade");
        ASSERT_TRUE(game.RunUntil([&] { return fade.IsOpen(); }, 3));
        game.Tap("/Clubs/Draw");
        EXPECT_FALSE(AudioController::IsSoundPlaying("variduv_4")) << "it lies in the dark";
        game.Tap(*game.Get<Map::MapFinger>("/Lesson").GetFinger()->object);
        EXPECT_FALSE(fade.IsOpen());
        EXPECT_TRUE(game.RunUntilScene("SportClubLocation"));
    }
    Play game({.scene = "Map", .keepsStore = true});
    game.Run(4);
    EXPECT_FALSE(game.Get<FadeTutorial>("/Lesson/Fade").IsOpen());
}

TEST(Map, AThingOfTheWorldLeadsToItsSceneWhenTheFingerIsLiftedOnIt) {
    Play game(R"({ "Camera": { "Camera": {}, "PointerRaycaster": {} },
        "Sign": { "BoxCollider": {}, "GoToClub": { "scene": "MainMenu" } } })");
    game.Run(0.1);
    game.Drag("Sign", {10, 10});
    EXPECT_FALSE(SceneLoader::IsLoadingLevel());
    game.Tap("Sign");
    EXPECT_TRUE(game.RunUntilScene("MainMenu"));
}
