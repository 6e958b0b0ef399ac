#include "RealClub.h"
#include "StartedSounds.h"
#include "characters/dolls/CharacterConfig.h"
#include "clubs/sport_water/sport/lesson/Pupil.h"
#include "engine/draw/Display.h"
#include "foundation/records/SaveSystem.h"
#include "foundation/records/ScenesGetter.h"
#include "framework/scenes/SceneLoader.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/entrances/PlayButtonController.h"
#include "location/core/scene/ModifiedCharactersFactory.h"
#include "location/life/games/AGamePlace.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/life/wishes/PersonsWishesController.h"
#include "metagame/tutorials/NextGame.h"

#include <set>

namespace Location {
namespace {

using Game::Scripts::Infrastructure::ScenesGetter;
using Game::Tutorial::IdleHint;
using SportClub::Pupil;

constexpr auto way = "idle_look", intoGame = "lesson_play"; // what is said with the hand

/// A child past all lessons, with the dolls who live there.
Engine::Opening Known(LocationType club) {
    Engine::Opening opening{.scene = std::string(Engine::EnumName(ScenesGetter::GetSceneByLocation(club)))};
    for (const char* lesson : ClubLessons::all) opening.store.emplace_back(lesson, 1);
    return opening;
}

/// If she does just what the hand shows.
bool IsLedIntoAGame(Engine::Play& club, double longest = 90) {
    Connections links;
    bool isEntered = false;
    PlayButtonController::SwichTo.Add(&links, [&](KOZ::Scenes) { isEntered = true; });
    return Pupil(club).FollowHints([&] { return isEntered; }, longest);
}

class HandInClub : public testing::TestWithParam<LocationType> {};

TEST_P(HandInClub, LeadsToAnotherGameAfterEach) {
    Engine::Play game(Known(GetParam()));
    std::set<KOZ::Scenes> games;
    std::optional<KOZ::Scenes> entered;
    Connections links;
    PlayButtonController::SwichTo.Add(&links, [&](KOZ::Scenes scene) { entered = scene; });
    for (int visit = 1; visit <= 3; ++visit) {
        entered.reset();
        ASSERT_TRUE(Pupil(game).FollowHints([&] { return entered.has_value(); }, 240)) << visit;
        EXPECT_TRUE(games.insert(*entered).second) << Engine::EnumName(*entered) << " again";
        ASSERT_TRUE(game.RunUntil([] { return !World::FindObject("/Club"); }));
        game.Run(1);
        KOZ::SceneLoader::SwitchToScene(ScenesGetter::GetSceneByLocation(GetParam()));
        ASSERT_TRUE(game.RunUntilScene(Known(GetParam()).scene));
    }
}

TEST_P(HandInClub, TakesOutOnlySomeOfTheManyDollsWhomSheHasPutAway) {
    using namespace Game::Scripts::CharactersModule;
    using Dolls = Game::Scripts::SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;
    Engine::Opening opening = Known(GetParam());
    opening.store.emplace_back("Characters_first_time_creator" + opening.scene, 1);
    {
        Engine::Play before(opening);
        auto own = Dolls::Load();
        for (int id = 0; id < 49; ++id)
            own.ReplaceOrAddSkin(std::make_shared<CharacterSkin>(id, Text("Doll", id),
                                                                 CharacterSkins::SportClub()->SkinSlots()));
        Dolls::Save(own);
    }
    Engine::Play game({.scene = opening.scene, .keepsStore = true});
    EXPECT_TRUE(IsLedIntoAGame(game, 200)); // for all 49 she would need some 400 s
}

/// Else she would see one club an evening.
TEST_P(HandInClub, LeadsToTheMapOnceSheHasBeenToAllGames) {
    Engine::Play club(Known(GetParam()));
    for (const auto& game : World::FindAll<EntryPointController>())
        Game::Tutorial::NextGame::NoteVisit(game->nextCabinet);
    EXPECT_TRUE(Pupil(club).FollowHints([&] { return club.RunUntilScene("Map", 0); }, 120));
}

INSTANTIATE_TEST_SUITE_P(All, HandInClub,
                         testing::Values(LocationType::SPORT_CLUB, LocationType::WATER_CLUB,
                                         LocationType::DANCE_CLUB, LocationType::DRAW_CLUB),
                         [](const auto& club) { return std::string(Engine::EnumName(club.param)); });

/// One in which nobody wishes for anything.
struct CalmClub : RealClub {
    const IdleHint& hint = Get<IdleHint>("/Club/UI/WhatNext/ToPlay");

    explicit CalmClub(LocationType club) : RealClub(club) {
        World::Find<PersonsWishesController>()->StopGenerate();
    }
    bool Shows(const char* line, double longest) {
        return RunUntil([&] { return hint.Shown().point && hint.Shown().line == line; }, longest);
    }
};

TEST(HandInClub, GoesOnAtOnceForWhoPullsAsShownAndForNobodyElse) {
    CalmClub club(LocationType::SPORT_CLUB);
    club.Bring(-25);
    ASSERT_TRUE(club.Shows(way, 30));
    for (int pull = 0; pull < 2; ++pull) {
        Pupil(club).Follow(club.hint.Shown());
        EXPECT_FALSE(club.hint.Shown().point);
        EXPECT_TRUE(club.Shows(way, 2.5)) << pull;
    }
    Pupil(club).Follow(club.hint.Shown());
    club.Tap(EmptySpot());
    EXPECT_FALSE(club.Shows(way, 10)) << "she does something else";
}

TEST(HandInClub, ComesAlsoToASmallChildWhoOnlyTapsFloorOrDollsOrAPlayerWithoutADisc) {
    constexpr const char* player = "/Zones/Bar/Cinema/Player";
    for (const std::string thing : {"floor", "doll", player}) {
        CalmClub club(LocationType::DANCE_CLUB);
        auto& ana = club.Bring(thing == player ? Engine::Sought(player) : Engine::Sought("Soda"));
        const auto spot = [&] {
            if (thing == "floor") return EmptySpot();
            return thing == "doll" ? Engine::Spot(*ana.object) : club.InView(player);
        };
        for (const double end = club.Played() + 25; !club.hint.Shown().point && club.Played() < end;) {
            club.TapLong(spot(), 0.5);
            club.Run(0.8);
        }
        EXPECT_TRUE(club.hint.Shown().point) << thing;
    }
}

TEST(HandInClub, ComesAlsoWhileAThumbLiesOnAThing) {
    CalmClub club(LocationType::SPORT_CLUB);
    club.Bring("Soda");
    club.Press(club.InView("Soda"), 2);
    EXPECT_TRUE(club.RunUntil([&] { return bool(club.hint.Shown().point); }, 25));
}

TEST(HandInClub, KeepsThePausesOfItsWordsOverAGameButNotForWhoComesAfterAMinute) {
    const Engine::StartedSounds sounds;
    const auto timesSaid = [&] { return sounds.Count(Text("VOICE ", way)); };
    RealClub club(LocationType::SPORT_CLUB);
    const auto isSaidWithHand = [&] {
        World::Find<PersonsWishesController>()->StopGenerate();
        club.Bring(-25);
        const int before = timesSaid();
        club.Tap(EmptySpot());
        EXPECT_TRUE(club.RunUntil([] { return Pupil::Hint().line == way; }, 60));
        club.Run(1);
        return timesSaid() > before;
    };
    ASSERT_TRUE(isSaidWithHand());
    ASSERT_TRUE(club.RunUntil([&] { return timesSaid() == 2; }));
    for (const KOZ::Scenes scene : {KOZ::Scenes::Map, KOZ::Scenes::SportClubLocation}) {
        KOZ::SceneLoader::SwitchToScene(scene);
        ASSERT_TRUE(club.RunUntilScene(Engine::EnumName(scene)));
    }
    EXPECT_FALSE(isSaidWithHand());
    for (const int seconds : {61, 301}) {
        for (const double end = club.Played() + seconds; club.Played() < end;) club.Frame(0.1);
        EXPECT_TRUE(isSaidWithHand()) << "a sister who comes after " << seconds << " s has heard nothing yet";
    }
}

/// On the way there they would only hold her up.
TEST(HandInClub, ShowsWishesAgainOnceTheNextGameIsInView) {
    CalmClub club(LocationType::DANCE_CLUB);
    const float entrance = club["/Zones/Bar/Entrance"].transform->Position().x;
    auto& ana = club.Bring(entrance);
    ana.ActivateBlockingMode();
    club.LookAt({entrance - 10, 0});
    ASSERT_TRUE(club.Shows(way, 30));
    Pupil(club).Follow(club.hint.Shown());
    club.Run(3);
    ana.ActivateSimpleMode();
    ana.wishController->SetWishedActivity(club.Get<MovableActivity>("/Zones/Bar/Soda"));
    EXPECT_TRUE(club.Shows("variduv_38", 10));
}

/// A finger that pulls there would take her along.
TEST(HandInClub, ShowsNoPullWhereSomebodyStands) {
    CalmClub club(LocationType::SPORT_CLUB);
    auto& ana = club.Bring(-25);
    ASSERT_TRUE(club.Shows(way, 30));
    const Vec2 hand = club.hint.Shown().point->Position();
    ana.KillAllMovements();
    ana.transform->SetPosition(hand - Vec2{0, 1});
    club.Run(0.1);
    EXPECT_FALSE(club.hint.Shown().point);
}

/// Whoever follows the hand would never get to the others.
TEST(HandInClub, LeadsToWhatHasNoEndAfterAllOtherGames) {
    using enum CabinetType;
    for (const auto& [type, endless] :
         {std::pair(LocationType::DANCE_CLUB, ROCK_STAR), {LocationType::DRAW_CLUB, DIGITAL_ART}}) {
        RealClub club(type);
        std::set<CabinetType> games;
        for (const auto& one : World::FindAll<EntryPointController>()) games.insert(one->nextCabinet);
        for (const CabinetType dressing : {FITTING, DRESSING}) games.erase(dressing);
        for (int visits = 0; visits < 40 && games.size() > 1; ++visits) {
            const auto next = Game::Tutorial::NextGame::Find();
            ASSERT_NE(next->nextCabinet, endless) << games.size() - 1 << " left";
            games.erase(next->nextCabinet);
            Game::Tutorial::NextGame::NoteVisit(next->nextCabinet);
            club.LookAt(next->transform->Position());
        }
        EXPECT_EQ(games, std::set{endless});
    }
}

/// On a squarer screen the play button stands at its edge or outside, as may what she lacks.
TEST(HandInClub, StaysWithWhoWaitsAtAGame) {
    const struct {
        const char *game, *thing;
        float aside; // so far the view has gone on
        int width;
    } cases[] = {{"/Zones/Bowling/Lane", "/Zones/Bowling/Rack/Balls/Blue", 0, 1024},
                 {"/Zones/Bowling/Lane", "/Zones/Bowling/Rack/Balls/Blue", 10, 1280},
                 {"/Zones/Tennis/Batting", "/Zones/Tennis/Rack/BlueRacquet", 5, 1024}};
    for (const auto& [place, thing, aside, width] : cases) {
        SCOPED_TRACE(Text(place, " ", width));
        Engine::Display::Resize(width, 768);
        CalmClub club(LocationType::SPORT_CLUB);
        const auto& game = club.Get<AGamePlace>(place);
        const Vec3 at = game.transform->Position();
        auto& ana = club.Bring(at.x + 3);
        ana.wishController->SetWishedTaker(*game.takerComponent);
        ASSERT_TRUE(club.Carry(thing, ana) && club.Carry(ana, game));
        club.LookAt(at + Vec3{aside, 0});
        const int before = club.Diamonds();
        EXPECT_TRUE(Pupil(club).FollowHints([&] { return club.Diamonds() > before; }, 60));
    }
    Engine::Display::Resize(1280, 720);
}

/// She couldn't take it yet, and the view is there already.
TEST(HandInClub, ShowsNoTinyPullToWhatSomebodyHides) {
    CalmClub club(LocationType::SPORT_CLUB);
    const auto& game = club.Get<AGamePlace>("/Zones/Tennis/Batting");
    auto& ana = club.Bring(game.transform->Position().x + 3);
    ASSERT_TRUE(club.Carry("/Zones/Tennis/Rack/BlueRacquet", ana) && club.Carry(ana, game));
    auto& eva = club.Bring("/Zones/Tennis/Batting");
    const Vec3 ball = AGamePlace::ThingsOf(game.LackedBy(ana)).front()->transform->Position();
    club.LookAt(ball + Vec3{0.5f, 0});
    const auto isShown = [&] {
        eva.KillAllMovements();
        eva.transform->SetPosition(ball - Vec3{0, 2.5f, 1});
        return bool(club.hint.Shown().point);
    };
    ASSERT_TRUE(club.RunUntil(isShown, 30));
    const IdleHint::Move hand = club.hint.Shown();
    EXPECT_GT(Distance(hand.point->Position(), hand.to->Position()), 1.5f);
}

TEST(HandInClub, GoesOnForWhoPullsSlowly) {
    CalmClub club(LocationType::SPORT_CLUB);
    club.Bring(-25);
    ASSERT_TRUE(club.Shows(way, 30));
    const Vec2 from = Engine::Spot(*club.hint.Shown().point->object).screen,
               to = Engine::Spot(*club.hint.Shown().to->object).screen;
    club.Press(from);
    for (float part = 0; part <= 1; part += 0.1f) {
        club.Move(from + (to - from) * part);
        club.Run(0.4);
    }
    club.Release();
    EXPECT_TRUE(club.Shows(way, 2.5));
}

TEST(HandInClub, ComesBackAsSoonAsBeforeForWhoFollowsItAndDoesNotGetThere) {
    CalmClub club(LocationType::SPORT_CLUB);
    club.Bring("/Zones/Gymnastics/Entrance");
    const auto isSeen = [&] { return bool(club.hint.Shown().point); };
    for (int time = 0; time < 5; ++time) {
        ASSERT_TRUE(club.RunUntil(isSeen, 15)) << time;
        club.Run(1);
        const Vec2 hand = Engine::Spot(*club.hint.Shown().point->object).screen;
        club.Drag(hand, hand + Vec2(0, 60));
        EXPECT_FALSE(isSeen());
    }
}

TEST(HandInClub, ComesAsSoonAsBeforeForWhoFollowsItAfterPlayingAlone) {
    CalmClub club(LocationType::SPORT_CLUB);
    club.Bring("/Zones/Gymnastics/Entrance");
    const auto isSeen = [&] { return bool(club.hint.Shown().point); };
    const auto waitFrom = [&](Vec2 touched) { // she pulls something a little, and lets go
        club.Run(1);
        club.Drag(touched, touched + Vec2(0, 60));
        const double from = club.Played();
        EXPECT_TRUE(club.RunUntil(isSeen, 60));
        return club.Played() - from;
    };
    const auto alone = [&] { return waitFrom(EmptySpot().screen); };
    const auto following = [&] { return waitFrom(Engine::Spot(*club.hint.Shown().point->object).screen); };
    ASSERT_TRUE(club.RunUntil(isSeen, 15));
    for (int time = 0; time < 4; ++time) alone();
    EXPECT_GT(alone(), 40);
    EXPECT_LT(following(), 12);
    EXPECT_GT(alone(), 40) << "she plays by herself again";
}

/// Else she would be led for a quarter of an hour to the next game.
TEST(HandInClub, ComesBackSoonForWhoPullsAsShownOnlyNowAndThen) {
    CalmClub club(LocationType::SPORT_CLUB);
    club.Bring(-25);
    for (int time = 0; time < 4; ++time) {
        ASSERT_TRUE(club.Shows(way, 25)) << time;
        Pupil(club).Follow(club.hint.Shown());
        ASSERT_TRUE(club.RunUntil([&] { return bool(club.hint.Shown().point); }, 25));
        for (int tap = 0; tap < 3; ++tap) {
            club.Tap(EmptySpot());
            club.Run(1);
        }
        club.PanTo({-25, 0});
    }
}

TEST(HandInClub, LeadsAlsoADollWhoHoldsSomething) {
    CalmClub club(LocationType::WATER_CLUB);
    const float entrance = club["/Zones/Courts/Entrance"].transform->Position().x;
    auto& ana = club.Bring(entrance - 5);
    ASSERT_TRUE(club.Carry("/Zones/Courts/Rack/Gold", ana));
    club.LookAt({entrance, 0});
    ASSERT_TRUE(club.Shows(intoGame, 30));
    club.Run(1);
    Pupil(club).Follow(club.hint.Shown());
    EXPECT_TRUE(ana.IsOnTaker());
}

/// Else it would lead that doll away, also to an entrance to which a new player is invited.
TEST(HandInClub, LetsHerWatchUntilADollHasPaid) {
    const std::string hall = "/Zones/Gymnastics/";
    for (const auto& [thing, isInvited] :
         {std::pair<std::string, bool>("Book", false), {hall + "Shelves/Things/Pink", true}}) {
        SCOPED_TRACE(thing);
        CalmClub club(LocationType::SPORT_CLUB);
        if (isInvited) Engine::Preferences::Delete(ClubLessons::playingInSportClub);
        auto& ana = club.Bring(thing);
        ana.wishController->SetWishedActivity(club.Get<MovableActivity>(thing));
        if (isInvited) club.LookAt(club[hall + "Entrance"].transform->Position());
        const int before = club.Diamonds();
        ASSERT_TRUE(club.Carry(thing, ana));
        club.RunUntil([&] { return club.Diamonds() > before || Pupil::Hint().point; });
        EXPECT_GT(club.Diamonds(), before);
        EXPECT_TRUE(club.RunUntil([] { return bool(Pupil::Hint().point); })) << "it comes after that";
    }
}

/// Where dolls else only pass, and where the view can't go on. By herself she would stay there for good. On a
/// squarer screen she was carried from there past the next game, and back past it, again and again.
TEST(HandInClub, LeadsWhoStandsWithAThingRightBeforeAnEntranceOrAtTheClubsEnd) {
    constexpr auto ball = "/Zones/Football/Rack/White", pencil = "/Zones/Paper/Stand/Pencil";
    const struct {
        LocationType club;
        const char *thing, *entrance; // none: at the end
        int width, height;
    } cases[] = {{LocationType::SPORT_CLUB, ball, "/Zones/Football/Entrance", 1280, 720},
                 {LocationType::SPORT_CLUB, ball, nullptr, 1280, 720},
                 {LocationType::DRAW_CLUB, pencil, nullptr, 1024, 768}};
    for (const auto& [type, thing, entrance, width, height] : cases) {
        SCOPED_TRACE(Text(thing, " ", width));
        Engine::Display::Resize(width, height);
        CalmClub club(type);
        auto& ana = club.Bring(entrance ? club[entrance].transform->Position().x
                                        : LocationController::PersonageArea().xMIN);
        ana.KillAllMovements();
        ASSERT_TRUE(club.Carry(thing, ana));
        EXPECT_TRUE(IsLedIntoAGame(club));
    }
    Engine::Display::Resize(1280, 720);
}

/// A way so short is shown to nobody else: they walk on.
TEST(HandInClub, LeadsWhoStandsWithAThingBesideAnEntrance) {
    CalmClub club(LocationType::SPORT_CLUB);
    const Vec2 entrance = club["/Zones/Football/Entrance"].transform->Position();
    auto& ana = club.Bring("/Zones/Hoops/Scooter");
    ASSERT_TRUE(club.Carry("/Zones/Hoops/Scooter", ana));
    ana.transform->SetPosition(entrance - Vec2(0.5f, 0.8f));
    club.LookAt(entrance);
    EXPECT_TRUE(IsLedIntoAGame(club));
}

/// On a phone, and with a small child's finger, which lands 4 mm beside it.
TEST(HandInClub, GripsADollWhereNothingThatSheHoldsIsTorn) {
    using Engine::Screen;
    const float usual = std::exchange(Screen::pixelsPerMillimetre, 10.f);
    for (const auto& [type, place] : {std::pair(LocationType::SPORT_CLUB, "/Zones/Tennis/TableTennis"),
                                      {LocationType::SPORT_CLUB, "/Zones/Hoops/HalfPipe"},
                                      {LocationType::DANCE_CLUB, "/Zones/Deck/Table"}})
        for (const Vec2 aside : {Vec2{1, 1}, {1, -1}, {-1, 1}, {-1, -1}}) {
            SCOPED_TRACE(Text(place, " ", aside.x, " ", aside.y));
            CalmClub club(type);
            const auto& game = club.Get<AGamePlace>(place);
            auto& ana = club.Bring(game.transform->Position().x + 5);
            ana.wishController->SetWishedTaker(*game.takerComponent);
            ASSERT_TRUE(club.Carry(game.Things().front(), ana));
            club.LookAt((ana.transform->Position() + game.transform->Position()) / 2);
            ASSERT_TRUE(club.Shows("idle_bring", 30));
            const Vec2 finger = Engine::Spot(*club.hint.Shown().point->object).screen +
                                aside.Normalized() * 4 * Screen::pixelsPerMillimetre;
            club.Press(finger);
            club.Move(finger + Vec2{0, 9 * Screen::pixelsPerMillimetre});
            EXPECT_TRUE(ana.IsOnDraging());
            club.Release();
        }
    Screen::pixelsPerMillimetre = usual;
}

TEST(HandInClub, TakesADollOnlyWhereTheViewStandsStillMeanwhile) {
    for (const auto& [toEdge, isShown] : {std::pair(2.5f, false), {4.f, true}}) {
        CalmClub club(LocationType::SPORT_CLUB);
        auto& ana = club.Bring(10);
        club.LookAt({club["/Zones/Gymnastics/Entrance"].transform->Position().x, 0});
        ana.transform->SetPosition({Engine::Camera::Main()->View().Max().x - toEdge, -4});
        ana.KillAllMovements(); // she would walk on
        EXPECT_EQ(club.Shows(intoGame, 20), isShown) << toEdge;
    }
}

TEST(HandInClub, PullsThePictureToTheOnlyDollIfSheStaysAtItsEdge) {
    CalmClub club(LocationType::SPORT_CLUB);
    auto& ana = club.Bring(10);
    club.LookAt({club["/Zones/Gymnastics/Entrance"].transform->Position().x, 0});
    ana.transform->SetPosition({Engine::Camera::Main()->View().Max().x - 2.5f, -4});
    ana.KillAllMovements();
    ASSERT_TRUE(club.Shows(way, 22));
    club.Run(1);
    Pupil(club).Follow(club.hint.Shown());
    EXPECT_TRUE(club.Shows(intoGame, 5));
}

TEST(HandInClub, WaitsForWhoPassesInsteadOfPullingThePictureToAnotherDollAndBack) {
    CalmClub club(LocationType::DRAW_CLUB);
    auto &ana = club.Bring(2), &eva = club.Bring(-3);
    club.LookAt({0, 0});
    eva.transform->SetPosition({Engine::Camera::Main()->View().Min().x + 2.5f, -4});
    eva.KillAllMovements();
    for (int step = 0; step < 20; ++step) { // a long way
        ana.transform->SetPosition({2, -4});
        ana.movementController->StartRandomMoving({12, -4});
        EXPECT_FALSE(club.Shows(way, 1)) << step;
    }
    ana.transform->SetPosition({-3, -4});
    EXPECT_TRUE(club.Shows(intoGame, 5));
}

/// From her middle the way would be too short to be seen.
TEST(HandInClub, TakesWhoStandsCloseToTheEntranceByHerHeadOrFeet) {
    CalmClub club(LocationType::DANCE_CLUB);
    const Vec2 entrance = club["/Zones/Stage/Entrance"].transform->Position();
    auto& ana = club.Bring(entrance.x);
    ana.KillAllMovements(); // she would walk on
    ana.transform->SetPosition(entrance + Vec2{1.8f, -1});
    EXPECT_TRUE(club.Shows(intoGame, 20));
}

/// With what she needs for it in her hands she stays there, and the hand led her into another game.
TEST(HandInClub, LeadsWhoStandsRightBeforeTheGameThatSheWishesForOntoIt) {
    for (const auto& [path, beside] : {std::pair("/Zones/Tennis/TableTennis", 0.3f),
                                       {"/Zones/Hoops/HalfPipe", 0.f},
                                       {"/Zones/Bowling/Lane", 2.2f}}) {
        SCOPED_TRACE(path);
        CalmClub club(LocationType::SPORT_CLUB);
        const auto& game = club.Get<AGamePlace>(path);
        auto& ana = club.Bring(path);
        ana.wishController->SetWishedTaker(*game.takerComponent);
        ASSERT_TRUE(club.Carry(game.Things().front(), ana));
        ana.transform->SetX(game.transform->Position().x + beside);
        club.LookAt(game.transform->Position());
        ASSERT_TRUE(club.Shows("idle_bring", 20));
        Pupil(club).Follow(club.hint.Shown());
        EXPECT_TRUE(ana.IsOnTaker());
    }
}

/// Alone she would wait there for good, or float.
TEST(HandInClub, LeadsTheOnlyDollIntoAGameFromWhereverSheIsStuck) {
    struct Case {
        LocationType club;
        const char *thing, *place;
    };
    using enum LocationType;
    for (const auto& it : {Case{SPORT_CLUB, "Bowling/Rack/Balls/Pink", "Bowling/Lane"},
                           {SPORT_CLUB, "Tennis/Rack/PinkRacquet", "Tennis/Batting"},
                           {SPORT_CLUB, "Tennis/Paddles/RedPaddle", "Tennis/TableTennis"},
                           {SPORT_CLUB, "Football/Rack/White", "Football/Field"},
                           {SPORT_CLUB, "Football/Pen/Left", "Football/Rugby"},
                           {WATER_CLUB, "Courts/Rack/Gold", "Courts/Volleyball"},
                           {WATER_CLUB, "River/CoralBuoy", "River/Stream"}}) {
        SCOPED_TRACE(it.place);
        CalmClub club(it.club);
        const std::string zones = "/Zones/";
        auto& ana = club.Bring(zones + it.place);
        ASSERT_TRUE(club.Carry(zones + it.thing, ana));
        ASSERT_TRUE(club.Carry(ana, zones + it.place));
        EXPECT_TRUE(IsLedIntoAGame(club));
    }
}

/// If nobody else is in the picture, somebody comes.
TEST(HandInClub, BringsSomebodyToWhoWaitsAtAGameForTwo) {
    using enum LocationType;
    for (const auto& [type, thing, place] :
         {std::tuple(SPORT_CLUB, "/Zones/Tennis/Paddles/RedPaddle", "/Zones/Tennis/TableTennis"),
          {SPORT_CLUB, "/Zones/Football/Pen/Left", "/Zones/Football/Rugby"},
          {WATER_CLUB, "/Zones/Courts/Rack/Gold", "/Zones/Courts/Volleyball"}})
        for (const float away : {6.f, 40.f}) { // units
            SCOPED_TRACE(Text(place, " ", away));
            CalmClub club(type);
            const auto& game = club.Get<AGamePlace>(place);
            club.Bring(game.transform->Position().x - away);
            auto& ana = club.Bring(place);
            ana.wishController->SetWishedTaker(*game.takerComponent);
            ASSERT_TRUE(club.Carry(thing, ana) && club.Carry(ana, place));
            const int before = club.Diamonds();
            EXPECT_TRUE(Pupil(club).FollowHints([&] { return club.Diamonds() > before; }, 90));
        }
}

/// By herself she neither comes nor walks on.
TEST(HandInClub, DoesNotWaitForWhoStandsSomewhereWithAThing) {
    const char* rugby = "/Zones/Football/Rugby";
    for (const auto& [thing, beside, line] : {std::tuple("/Zones/Football/Pen/Right", 1.5f, "idle_bring"),
                                              {"/Zones/Bowling/Rack/Balls/Pink", 60.f, way}}) { // units
        SCOPED_TRACE(beside);
        CalmClub club(LocationType::SPORT_CLUB);
        auto& ana = club.Bring(rugby);
        ASSERT_TRUE(club.Carry("/Zones/Football/Pen/Left", ana) && club.Carry(ana, rugby));
        auto& eva = club.Bring(thing);
        ASSERT_TRUE(club.Carry(thing, eva));
        eva.transform->SetX(ana.transform->Position().x - beside);
        club.LookAt(ana.transform->Position());
        EXPECT_TRUE(club.Shows(line, 30));
    }
}

TEST(HandInClub, LeavesWhoWaitsAtAGameThereWhileAnotherDollRides) {
    CalmClub club(LocationType::WATER_CLUB);
    const char* court = "/Zones/Courts/Volleyball";
    auto& ana = club.Bring(court);
    ASSERT_TRUE(club.Carry("/Zones/Courts/Rack/Gold", ana));
    ASSERT_TRUE(club.Carry(ana, court));
    ASSERT_TRUE(club.Carry(club.Bring("/Zones/Lagoon/Ring"), "/Zones/Lagoon/Ring/Float/Seat"));
    club.LookAt(ana.transform->Position());
    EXPECT_FALSE(club.Shows(intoGame, 13));
}

/// She has been called to a talk, say.
TEST(HandInClub, ComesAfterWhoHasWalkedOn) {
    CalmClub club(LocationType::WATER_CLUB);
    const float entrance = club["/Zones/Courts/Entrance"].transform->Position().x;
    auto& ana = club.Bring(entrance - 5);
    club.LookAt({entrance, 0});
    ASSERT_TRUE(club.Shows(intoGame, 30));
    ana.transform->SetX(ana.transform->Position().x + 3);
    club.Run(0.1);
    ASSERT_TRUE(club.Shows(intoGame, 2));
    Pupil(club).Follow(club.hint.Shown());
    EXPECT_TRUE(ana.IsOnTaker());
}

/// On a phone a small child's finger goes some way before it counts as a pull.
TEST(HandInClub, StaysWhileSheBeginsToDoWhatItShows) {
    using Engine::Screen;
    CalmClub club(LocationType::SPORT_CLUB);
    auto& ana = club.Bring("/Zones/Bowling/Lane");
    ASSERT_TRUE(club.Carry("/Zones/Bowling/Rack/Balls/Pink", ana) && club.Carry(ana, "/Zones/Bowling/Lane"));
    ASSERT_TRUE(club.Shows("variduv_38", 30)); // shoes for her
    const float usual = std::exchange(Screen::pixelsPerMillimetre, 10.f);
    const auto way = club.hint.Shown();
    const Vec3 from = way.point->Position(), to = way.to->Position();
    const Vec2 finger = Engine::Spot(*way.point->object).screen;
    club.Press(finger);
    for (int mm = 1; mm <= 7; ++mm) {
        club.Move(finger - Vec2{mm * 10.f, 0});
        club.Run(0.1);
    }
    Screen::pixelsPerMillimetre = usual;
    EXPECT_EQ(club.hint.Shown(), way);
    EXPECT_EQ(way.point->Position(), from);
    EXPECT_EQ(way.to->Position(), to);
}

/// At its end she begins anew, and the hand would point at empty water.
TEST(HandInClub, GoesWhenTheRiverHasTakenHerAway) {
    CalmClub club(LocationType::WATER_CLUB);
    const std::string river = "/Zones/River/Stream";
    auto& ana = club.Bring(river);
    ASSERT_TRUE(club.Carry("/Zones/River/CoralBuoy", ana));
    ASSERT_TRUE(club.Carry(ana, river));
    club.LookAt(club[river + "/Bank7"].transform->Position());
    ASSERT_TRUE(club.Shows(intoGame, 40));
    const float seen = ana.transform->Position().x;
    ASSERT_TRUE(club.RunUntil([&] { return ana.transform->Position().x < seen - 10; }, 30));
    club.Run(0.1);
    EXPECT_FALSE(club.hint.Shown().point);
}

} // namespace
} // namespace Location
