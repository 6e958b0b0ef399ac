#include "Alley.h"
#include "EndPanel.h"
#include "RealClub.h"
#include "StartedSounds.h"
#include "engine/draw/Display.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "framework/audio/AudioController.h"
#include "metagame/minigame_frame/scores/ScoreService.h"
#include "minigames/sport/bowling/show/CutScene.h"

using namespace Engine;
using namespace Game::Bowling;

namespace {

constexpr float edge = 0.99f; // of the arrow's sweep

std::vector<int> SavedScores() {
    std::vector<int> results;
    for (const auto& score : Game::Scripts::GameScore::ScoreService("Bowling_Score").ProvideScore())
        results.push_back(score.Result);
    return results;
}

void TakeRewardAndLeave(Alley& game, int reward) {
    EXPECT_EQ(Diamonds(), reward) << "hers even if she leaves during the cut scene";
    ASSERT_FALSE(HasEndPanel());
    ASSERT_TRUE(game.RunUntil(HasEndPanel, 5));
    EXPECT_EQ(Diamonds(), reward);
    EXPECT_EQ(SavedScores(), std::vector{game.Manager().GetScore(BowlerType::Player)});
    EXPECT_TRUE(DoubleRewardAndLeave(game, "SportClubLocation"));
    EXPECT_EQ(Diamonds(), 2 * reward);
}

} // namespace

TEST(Bowling, WhoAimsWellLearnsItAndWins) {
    for (int seed = 1; seed <= 4; ++seed) { // now and then the opponent is luckier
        Alley game(seed);
        const auto& lesson = game.Get<Game::Tutorial::TutorialBase>("/Match");
        game.Run(10);
        EXPECT_TRUE(lesson.InStep() && game.IsHerAim()) << "she is waited for";

        game.PlayMatch(Hand(game), [&] { return game.MiddleOfPins(); });
        EXPECT_TRUE(lesson.IsComplete());
        if (game.Lead() > 0) return TakeRewardAndLeave(game, 30);
    }
    FAIL() << "she never won";
}

TEST(Bowling, OnANearlySquareScreenTheLaneReachesItsLowerEdgeAndNothingPeeksIn) {
    Alley game;
    Display::Resize(1092, 984);
    game.Run(0.1);
    const auto lower = [&](const char* path) { return game.Get<Rectangle>(path).WorldCorners()[0].y; };
    const auto upper = [&](const char* path) { return game.Get<Rectangle>(path).WorldCorners()[2].y; };
    EXPECT_LT(upper("/Game/Board/Power/Way/Knob"), lower("/Game/Board"))
        << "the strength is not yet asked for";

    auto& boards = game.Get<MeshRenderer>("/Game/Lane/Boards");
    for (const Vec3& corner : boards.HullPoints()) {
        const Vec3 place = boards.transform->Position() + corner;
        if (corner.z < 0) EXPECT_LT(Camera::Find("Eye")->WorldToScreen(place).y, 0);
    }
    Display::Resize(1280, 720);
}

TEST(Bowling, WhoHesitatesIsToldAgainToAimAndThenToThrow) {
    Alley game;
    Hand hand(game);
    for (const char* line : {"variduv_26", "variduv_27"}) {
        const auto isHeard = [&] { return KOZ::AudioController::IsSoundPlaying(line); };
        for (int time = 1; time <= 2; ++time) {
            ASSERT_TRUE(game.RunUntil(isHeard, 15)) << line << ", time " << time;
            ASSERT_TRUE(game.RunUntil([&] { return !isHeard(); }, 5)) << line;
        }
        hand.Tap(Alley::onLane);
    }
}

TEST(Bowling, WhoTouchesOnlyWhenAHandAsksHerToPlaysAWholeMatch) {
    for (const double late : {1, 2}) { // s, as small children are
        Alley game;
        const auto isHandShown = [] {
            return std::ranges::any_of(World::FindAll<KOZ_Tutorials::Finger>(),
                                       [](const auto& hand) { return hand->IsShown(); });
        };
        const auto isBallHeld = [&] {
            const Object& ball = game["/Game/Lane/Ball"];
            return ball.Get<MeshRenderer>()->IsShown() && game.IsPink("/Game/Lane/Ball") &&
                   ball.transform->Position().z < 0.1f;
        };
        while (game.RunUntil([&] { return isHandShown() || !game.IsOn(); }, 40) && game.IsOn()) {
            ASSERT_TRUE(game.IsHerAim() || isBallHeld()) << "nothing to do for her at " << game.Played();
            game.Run(late);
            if (game.IsHerAim())
                EXPECT_LT(std::abs(game.X("/Game/Lane/Arrow")), 0.6f) << "far from the middle";
            game.Tap(Alley::onLane);
            ASSERT_FALSE(isHandShown());
        }
        EXPECT_FALSE(game.IsOn());
        EXPECT_GE(game.balls[0].size(), 4u);
        EXPECT_FALSE(game.RunUntil(isHandShown, 8)) << "the match is over";
    }
}

TEST(Bowling, WhoAimsAtTheEdgeLosesAndIsComforted) {
    Alley game;
    game.PlayMatch(Hand(game), [] { return edge; });
    EXPECT_EQ(game.balls[0].size(), 6u);
    ASSERT_LT(game.Lead(), 0);
    EXPECT_EQ(game.Manager().Win, 2);
    TakeRewardAndLeave(game, 10);
}

TEST(Bowling, AnEagerBallHitsAboutHalfOfThePins) {
    int pins = 0;
    for (int seed = 1; seed <= 6; ++seed) {
        Alley game(seed);
        for (int tap = 0; tap < 2; ++tap) {
            game.Run(0.45);
            game.Tap(Alley::onLane);
        }
        ASSERT_TRUE(game.RunUntil([&] { return !game.balls[0].empty(); }, 20));
        pins += game.balls[0][0];
    }
    EXPECT_GE(pins, 6 * 4);
}

TEST(Bowling, WhoTapsEverythingTwiceStillChoosesHerStrength) {
    Alley game;
    int throws = 0;
    auto& ball = game.Get<BowlingBall>("/Game/Lane/Ball");
    ball.ThrowBall.Add(&ball, [&] { ++throws; });
    for (const int thrown : {0, 1}) {
        game.Tap(Alley::onLane);
        game.Run(0.3);
        game.Tap(Alley::onLane);
        game.Run(0.6);
        EXPECT_EQ(throws, thrown);
    }
}

TEST(Bowling, TheOpponentsArrowIsSeenBeforeSheBowls) {
    Alley game;
    const auto isOpponentsAim = [&] {
        return game.Get<MeshRenderer>("/Game/Lane/Arrow").IsShown() && !game.IsPink("/Game/Lane/Arrow");
    };
    Hand hand(game);
    int aims = 0;
    while (game.RunUntil([&] { return game.IsHerAim() || isOpponentsAim() || !game.IsOn(); }) &&
           game.IsOn()) {
        if (game.IsHerAim()) {
            game.Throw(hand, 0);
            continue;
        }
        const double start = game.Played();
        ASSERT_TRUE(game.RunUntil([&] { return !isOpponentsAim(); }, 5));
        EXPECT_GE(game.Played() - start, 0.45);
        ++aims;
    }
    EXPECT_GE(aims, 4);
}

TEST(Bowling, StrikesEndATurnButTheLastOneAndADrawIsNoWin) {
    Alley game;
    // Without a floor under them all pins fall, for both bowlers.
    game["/Game/Lane/Pins"].transform->SetZ(30);
    game.PlayMatch(Hand(game), [] { return 0.f; });
    EXPECT_EQ(game.Get<Label>("/Game/Word/Banner/Text").text, "Strike");
    for (const auto& balls : game.balls) EXPECT_EQ(balls, std::vector(4, 10));
    EXPECT_EQ(game.Get<Label>("/Game/Board/Safe/PlayersSheet/Fold/Plate/Frame2/Total").text, "60");
    EXPECT_EQ(game.Get<Label>("/Game/Board/Safe/OpponentsSheet/Fold/Plate/Frame3/Second").text, "X");
    TakeRewardAndLeave(game, 10);
}

TEST(Bowling, TheRestOfThePinsWithTheSecondBallIsASpare) {
    Alley game;
    Hand hand(game);
    game.Throw(hand, edge);
    ASSERT_TRUE(game.RunUntil([&] { return game.IsHerAim(); }));
    game["/Game/Lane/Pins"].transform->SetZ(30); // off the lane
    game.Throw(hand, edge);
    ASSERT_TRUE(game.RunUntil([&] { return game.balls[0].size() == 2; }));
    game.Run(0.5);
    EXPECT_EQ(game.Get<Label>("/Game/Word/Banner/Text").text, "Spare");
    EXPECT_EQ(game.Get<Label>("/Game/Board/Safe/PlayersSheet/Fold/Plate/Frame1/Second").text, "/");
    EXPECT_EQ(game.Manager().GetScore(BowlerType::Player), 10);
}

TEST(Bowling, AllAreGladWhileThePinsFallAndNewPinsComeDownOnceTheWordHasBeenRead) {
    Alley game;
    const auto moveOf = [&](const char* doll) {
        return game.Get<SkeletonPlayer>(Text("/Game/Lane/Eye/Backdrop/", doll)).Playing();
    };
    const auto seenPins = [&] {
        return std::ranges::count_if(game["/Game/Lane/Pins"].GetAllBelow<MeshRenderer>(),
                                     [](const auto& pin) { return pin->IsShown(); });
    };
    Hand hand(game);
    game.Throw(hand, 0.1f);
    ASSERT_EQ(moveOf("Player"), "idle_1");
    ASSERT_TRUE(game.RunUntil([&] { return moveOf("Player") == "happy_finish_1"; }, 3));
    EXPECT_EQ(moveOf("Opponent"), "joy_2");
    EXPECT_EQ(game.Get<Animator>("/Game/Lane/Eye/Backdrop/Muncher").Current(), "Cheer");
    EXPECT_TRUE(game.balls[0].empty()) << "the ball still rolls";

    const StartedSounds sounds;
    const auto whooshes = [&] { return sounds.Count("FX SFX_panel_1_whoosh"); };
    ASSERT_TRUE(game.RunUntil([&] { return !game.balls[0].empty(); }, 1.2)) << "the word comes at once";
    ASSERT_EQ(game.balls[0], std::vector{10});
    game.Run(0.9);
    EXPECT_EQ(seenPins(), 0);
    EXPECT_EQ(whooshes(), 1) << "for the word";
    EXPECT_TRUE(game.RunUntil([&] { return seenPins() > 0; }, 0.5) && seenPins() < 10)
        << "one comes after the other";
    EXPECT_EQ(whooshes(), 2) << "for the pins";
    ASSERT_TRUE(game.RunUntil([&] { return game.Get<MeshRenderer>("/Game/Lane/Arrow").IsShown(); }, 2));
    EXPECT_EQ(seenPins(), 10);
    for (const auto& pin : game["/Game/Lane/Pins"].Children())
        EXPECT_TRUE(pin->Get<Skittle>()->CheckGround());
}

TEST(Bowling, TouchesOnASheetAndOutOfTurnThrowNothing) {
    Alley game;
    int throws = 0, contacts = 0;
    auto& ball = game.Get<BowlingBall>("/Game/Lane/Ball");
    ball.ThrowBall.Add(&ball, [&] { ++throws; });
    ball.FirstContact.Add(&ball, [&] { ++contacts; });
    game.Touch("/Game/Board/Safe/OpponentsSheet");
    EXPECT_FALSE(game["/Game/Board/Safe/OpponentsSheet/Folded"].IsActive());
    EXPECT_TRUE(game.IsHerAim());

    Hand hand(game);
    game.Throw(hand, 1);
    game.Run(0.3);
    EXPECT_EQ(contacts, 0) << "the lane is no contact";
    for (int tap = 0; tap < 2000 && game.balls[1].empty(); ++tap) game.Tap(Alley::onLane);
    EXPECT_EQ(game.balls[1].size(), 1u);
    EXPECT_EQ(throws, int(game.balls[0].size()) + 1);
    EXPECT_GT(contacts, 0);
}

TEST(Bowling, ABallThatStopsOnTheLaneCountsAsGone) {
    Alley game;
    Hand hand(game);
    game.Throw(hand, 0);
    game.Run(0.2);
    game.Get<Body3D>("/Game/Lane/Ball").Halt();
    ASSERT_TRUE(game.RunUntil([&] { return !game.balls[0].empty(); }, 4));
    EXPECT_EQ(game.Get<SkeletonPlayer>("/Game/Lane/Eye/Backdrop/Player").Playing(), "sad");
    EXPECT_TRUE(game.RunUntil([&] { return game.IsHerAim(); }, 8));
    EXPECT_EQ(game.balls[0], std::vector{0});
}

TEST(Bowling, ABallThatHitsNothingSoundsNoHitWhenItIsBack) {
    Alley game;
    game["/Game/Lane/Pins"].transform->SetZ(30);
    auto& ball = game.Get<BowlingBall>("/Game/Lane/Ball");
    ball.FirstContact.Add(&ball, [] { ADD_FAILURE(); });
    Hand hand(game);
    game.Throw(hand, 0);
    ASSERT_TRUE(game.RunUntil([&] { return !game.balls[0].empty(); }));
    game.Run(1);
}

TEST(Bowling, APinThatRocksIsJudgedOnceItStandsAgain) {
    Alley game;
    Hand hand(game);
    game.Throw(hand, 0);
    Transform& ball = *game["/Game/Lane/Ball"].transform;
    ball.SetZ(15); // past the pins
    ASSERT_TRUE(game.RunUntil([&] { return ball.Position().y < -60.5f; }));
    Transform& pin = *game["/Game/Lane/Pins"].Children()[0]->transform;
    pin.Move({0, 0.08f, 0});
    pin.Rotate({0, 0, 8});
    ASSERT_TRUE(game.RunUntil([&] { return !game.balls[0].empty(); }, 1.6));
    EXPECT_EQ(game.balls[0], std::vector{0});
}

TEST(Bowling, ALeaningPinIsCountedOnceAndNoLongerAimedAt) {
    Alley game;
    auto& pins = game.Get<SkittleSpawnController>("/Match");
    int count = 0;
    pins.HittedSkittles.Add(&pins, [&](int fallen) { count = fallen; });
    Transform& first = *game["/Game/Lane/Pins"].Children()[0]->transform;
    first.Move({0.2f, 0.06f, 0});
    first.Rotate({0, 0, 20});
    pins.CheckPoints();
    pins.CheckPoints();
    EXPECT_EQ(count, 1);
    for (int aim = 0; aim < 50; ++aim) EXPECT_NE(pins.GetPositionXForHit(), first.Position().x);
}

TEST(Bowling, ACrowdDollWithoutAPlaceStaysAway) {
    Alley game;
    auto& fan = game.Get<CutSceneDoll>("/Stage/Crowd/Fan1");
    for (int taken = 0; taken < 2; ++taken) fan.Initialize(Contestant::Character::Mira);
    game.Get<CutScene>("/Match").DollsVisible(true);
    EXPECT_FALSE(fan.object->IsActive());
    EXPECT_TRUE(game["/Stage/Crowd/Fan2"].IsActive());
}

TEST(Bowling, LeftWhileAimingItFallsSilent) {
    Alley game;
    const auto ticks = [] {
        return KOZ::AudioController::IsSoundPlaying("SFX_bowling_aim_loop", KOZ::StreamGroup::FX);
    };
    EXPECT_TRUE(ticks());
    game.Touch("/Frame/Exit/Safe/Back");
    ASSERT_TRUE(game.RunUntilScene("SportClubLocation"));
    EXPECT_FALSE(ticks());
    EXPECT_EQ(Diamonds(), 0);
}

TEST(BowlingPins, TheLoaderReusesItsCopies) {
    Play game(R"({ "namespace": "Game.Bowling",
        "Pins": { "SkittleLoader": { "formation": "Bowling/TenPins", "parent": ".", "prefab": "@Bowling/FarPin" } } })");
    auto& loader = game.Get<SkittleLoader>("Pins");
    const auto shown = [&] { return std::ranges::count_if(game["Pins"].Children(), &Object::IsActive); };
    EXPECT_EQ(shown(), 10);
    loader.Hide();
    EXPECT_EQ(shown(), 0);
    loader.Show();
    EXPECT_EQ(shown(), 10);
    EXPECT_EQ(game["Pins"].Children().size(), 10u);
}

TEST(BowlingEntrance, LeadsToTheLane) {
    Location::RealClub club(LocationType::SPORT_CLUB);
    ASSERT_TRUE(club.EnterGame("/Zones/Bowling/Entrance", "Bowling"));
    EXPECT_TRUE(club.RunUntil([&] { return club["/Game"].IsActive(); }));
}
