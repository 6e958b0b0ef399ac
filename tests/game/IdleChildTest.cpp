#include "StartedSounds.h"
#include "framework/audio/AudioController.h"
#include "metagame/tutorials/IdleHint.h"
#include "minigames/sport/bowling/Alley.h"
#include "minigames/sport/gymnastics/Arena.h"
#include "minigames/sport/hoops/Race.h"
#include "minigames/sport/soccer/Pitch.h"
#include "minigames/sport/tennis/Court.h"
#include "minigames/water/ice_cream/Player.h"
#include "minigames/water/snake/Pool.h"

using namespace Engine;
using Game::Bowling::AlleyPlayer, Game::Tennis::CourtPlayer, SportClub::Gymnastics::ArenaPlayer;
using Game::SportClub::Hoops::Scripts::RacePlayer, Game::SportClub::Soccer::Scripts::PitchPlayer;
using Game::Tutorial::IdleHint;

namespace {

/// A moment of a game that waits for the child. She has had the lesson long ago.
struct Pause {
    std::string name, scene;
    std::function<void(Play&)> reach;
    std::string line;
    std::function<float(Play&)> progress; ///< changes when she does what is wanted
};

void PrintTo(const Pause& pause, std::ostream* out) { *out << pause.name; }

void ReachAim(Play& game) {
    game.RunUntil([&] { return AlleyPlayer(game).IsOn(); });
}
void ReachApparatus(Play& game) {
    game.RunUntil([&] { return bool(ArenaPlayer(game).Offered()); });
}

Pause Stand(const char* part, size_t partsPlaced, const char* line) {
    const auto place = [partsPlaced](Play& game) {
        IceCream::AwaitFirstStep(game);
        Hand hand(game);
        for (const auto& slot : std::span(IceCream::slots).first(partsPlaced)) Fill(game, hand, slot, true);
    };
    return {part, "IceCreamCreation", place, line, [](Play& game) {
                return float(game.Get<IceCream::AssemblyController>("/Game").CompareResult());
            }};
}

const Pause pauses[] = {
    {"Aim", "Bowling", ReachAim, "variduv_26",
     [](Play& game) { return float(game.Get<MeshRenderer>("/Game/Lane/Ball").IsShown()); }},
    {"Throw", "Bowling",
     [](Play& game) {
         ReachAim(game);
         game.Tap(AlleyPlayer::onLane);
     },
     "variduv_27", [](Play& game) { return game["/Game/Lane/Ball"].transform->Position().z; }},
    {"Serve", "Tennis", [](Play& game) { CourtPlayer(game).AwaitPlay(); }, "variduv_31",
     [](Play& game) { return game["/Ball"].transform->Position().z; }},
    {"Apparatus", "Gymnastics", ReachApparatus, "variduv_38",
     [](Play& game) { return float(bool(ArenaPlayer(game).Offered())); }},
    {"Medals", "Gymnastics",
     [](Play& game) {
         ReachApparatus(game);
         Hand hand(game);
         ArenaPlayer(game).HandOver(hand);
     },
     "variduv_39", [](Play& game) { return ArenaPlayer(game).Bar(); }},
    {"Hoop", "Hoops",
     [](Play& game) {
         RacePlayer player(game);
         player.WaitForGo();
         Hand hand(game);
         for (int hoop = 0; hoop < 7; ++hoop) player.Choose(hand, player.NextID());
     },
     "variduv_35", [](Play& game) { return float(RacePlayer(game).Player().ScoreToCome()); }},
    {"Ball", "Soccer",
     [](Play& game) { PitchPlayer(game).RunUntilIs(Game::SportClub::Soccer::Scripts::GameStatus::Running); },
     "variduv_40", [](Play& game) { return game["/Player"].transform->Position().x; }},
    Stand("Ball", 1, "variduv_83"),
    Stand("LastBall", 3, "variduv_81"),
    Stand("Syrup", 4, "variduv_84"),
    Stand("Sprinkle", 5, "variduv_85"),
    {"Mode", "Snake", [](Play&) {}, "variduv_76",
     [](Play& game) { return float(game.Get<Canvas>("/Modes").IsShown()); }},
};

IdleHint::Move Shown() {
    for (const auto& hint : World::FindAll<IdleHint>())
        if (hint->Shown().point) return hint->Shown();
    return {};
}

void DoAsShown(Play& game) {
    const auto seen = [](const Transform& point) -> Vec2 {
        return Camera::Main()->WorldToScreen(point.Position());
    };
    const IdleHint::Move move = Shown();
    if (!move.point) return;
    if (move.to)
        game.Drag(seen(*move.point), seen(*move.to));
    else
        game.Tap(seen(*move.point));
}

class IdleChild : public testing::TestWithParam<Pause> {};

} // namespace

TEST_P(IdleChild, IsShownAndToldHowToPlayOn) {
    const Pause& pause = GetParam();
    Opening opening{.scene = pause.scene, .store = {{diamondsKey, 0}}};
    for (const char* lesson : {"BowlingTutorial", "TennisTutorial", "SnakeTutorial", "GymnasticsItemTutorial",
                               "GymnasticsTapTutorial", "GymnasticsSwipeTutorial"})
        opening.store.emplace_back(lesson, 1);
    Play game(opening);
    pause.reach(game);
    game.Run(3);
    EXPECT_FALSE(Shown().point) << "she may think first";
    EXPECT_TRUE(game.RunUntil([] { return bool(Shown().point); }, 7));
    EXPECT_TRUE(game.RunUntil([&] { return KOZ::AudioController::IsSoundPlaying(pause.line); }, 5));

    const float before = pause.progress(game);
    const auto hasGoneOn = [&] { return pause.progress(game) != before; };
    for (int tries = 0; tries < 3 && !hasGoneOn(); ++tries) {
        ASSERT_TRUE(game.RunUntil([] { return bool(Shown().point); }, 12));
        game.Run(0.5);
        DoAsShown(game);
        EXPECT_FALSE(Shown().point);
        game.RunUntil(hasGoneOn, 3);
    }
    EXPECT_TRUE(hasGoneOn()) << "the hand shows what doesn't help";
}

INSTANTIATE_TEST_SUITE_P(Games, IdleChild, testing::ValuesIn(pauses),
                         [](const auto& row) { return row.param.scene + row.param.name; });

namespace {

/// A game that waits beside a lesson's hand.
struct FirstVisit {
    const char *scene, *line;
    bool hasTapped = false; ///< what the hand shows first
};

void PrintTo(const FirstVisit& visit, std::ostream* out) { *out << visit.scene << ' ' << visit.line; }

const FirstVisit firstVisits[] = {{"Tennis", "variduv_31"},
                                  {"Hoops", "variduv_35"},
                                  {"StackJump", "variduv_36"},
                                  {"Gymnastics", "variduv_38"},
                                  {"MusicVideo", "variduv_45"},
                                  {"FindTheDoll", "variduv_56"},
                                  {"NumbersPainting_SelectPicture", "variduv_58"},
                                  {"NumbersPainting_SelectPicture", "variduv_59", true},
                                  {"WaterColorSort", "variduv_68"},
                                  {"Snake", "variduv_76"},
                                  {"Snake", "snake_steer", true},
                                  {"IceCreamCreation", "variduv_82"}};

class IdleNewcomer : public testing::TestWithParam<FirstVisit> {};

} // namespace

TEST_P(IdleNewcomer, IsToldAgainBesideTheLessonsHandMoreAndMoreRarely) {
    const StartedSounds sounds;
    Play game(Opening{.scene = GetParam().scene});
    if (GetParam().hasTapped) {
        game.RunUntil([] { return bool(World::Find<KOZ_Tutorials::Finger>()); });
        game.Touch(World::Find<KOZ_Tutorials::Finger>());
    }
    const auto timesSaid = [&] { return sounds.Count(Text("VOICE ", GetParam().line)); };
    ASSERT_TRUE(game.RunUntil([&] { return timesSaid() > 0; }));
    double pause = 3; // she may listen and look first
    for (int times = 1; times < 4; ++times) {
        const double said = game.Played();
        ASSERT_TRUE(game.RunUntil([&] { return timesSaid() > times; }, times == 1 ? 12 : 60));
        EXPECT_GT(game.Played() - said, 1.2 * pause);
        EXPECT_FALSE(Shown().point) << "the lesson has a hand";
        pause = game.Played() - said;
    }
}

INSTANTIATE_TEST_SUITE_P(Games, IdleNewcomer, testing::ValuesIn(firstVisits),
                         [](const auto& row) { return Text(row.param.scene, "_", row.param.line); });

namespace {

/// A game in which she taps where nothing listens.
struct VainVisit {
    const char* scene;
    Vec2 nothing;
    const char* dragged = nullptr; ///< a thing that she can play with, or play on
};

} // namespace

TEST(VainChild, IsShownHowToPlayOnButNotSoonAfterSheHasPlayed) {
    for (const VainVisit& visit : {VainVisit{"ColorsInOrder", {40, 400}, "/Shelf1/Bottles/Bottle1"},
                                   {"MixColors", {1200, 290}, "/Tools/BrushPanel/Brush"},
                                   {"Snake", {860, 260}},
                                   {"WaterColorSort", {640, 560}},
                                   {"ColorsInOrder2", {150, 500}},
                                   {"Piano", {640, 360}, "/Keys/C4"}}) {
        SCOPED_TRACE(visit.scene);
        Play game(Opening{
            .scene = visit.scene,
            .store = {{"ColorMixTutorial", 1}, {"SnakeTutorial", 1}, {"Water_Color_Sort_Tutorial", 1}}});
        game.Run(4);
        if (visit.dragged) {
            const Spot from(visit.dragged);
            game.Press(from);
            for (int part = 1; part <= 100; ++part) game.Move(from.screen + Vec2(0, -float(part) / 2));
            game.Run(3); // she holds it still
            game.Release();
            game.Run(2.5);
            EXPECT_FALSE(Shown().point);
        }
        for (int tap = 0; tap < 8; ++tap) {
            game.Tap(visit.nothing);
            game.Run(0.9);
        }
        EXPECT_TRUE(Shown().point);
    }
}
