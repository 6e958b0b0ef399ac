#include "EndPanel.h"
#include "Pitch.h"
#include "RealClub.h"
#include "StartedSounds.h"

using namespace Game::SportClub::Soccer::Scripts;
using Engine::Hand;
using Game::Tutorial::IdleHint;

namespace {

constexpr Vec3 inHerGate{-6.2f, 0, 0}, inEnemysGate{6.2f, 0, 0};
constexpr float grass = -1.068f;

void TakeRewardAndLeave(Pitch& game, int reward) {
    EXPECT_EQ(Diamonds(), reward);
    EXPECT_TRUE(DoubleRewardAndLeave(game, "SportClubLocation"));
    EXPECT_EQ(Diamonds(), 2 * reward);
}

void SendOpponentToSleep(Pitch& game) {
    auto& mind = game.Get<InputSystems::AiInputSystem>("/Enemy");
    mind.SetEnabled(false);
    mind.SetHorizontalInput(0);
}

bool StepsAreHeard() {
    return KOZ::AudioController::IsSoundPlaying("SFX_football_grass_run_loop", KOZ::StreamGroup::FX);
}

} // namespace

TEST(Soccer, WhoRunsAndShootsWins) {
    Pitch game(5);
    game.PlayMatch(Hand(game));
    ASSERT_GT(game.Score().PlayerScore(), game.Score().EnemyScore());
    TakeRewardAndLeave(game, 30);
}

TEST(Soccer, WhoLosesToAGoodOpponentIsComforted) {
    for (int seed = 1; seed <= 8; ++seed) { // one match in three she wins
        Pitch game(seed, "1");
        game.PlayMatch(Hand::Clumsy(game, seed));
        if (game.Score().PlayerScore() < game.Score().EnemyScore()) return TakeRewardAndLeave(game, 10);
    }
    FAIL() << "she never lost";
}

TEST(Soccer, TheSameSeedGivesTheSameMatchWhateverWasPlayedBefore) {
    const auto play = [] {
        Pitch game(1);
        game.PlayMatch(Hand::Clumsy(game, 1));
        return std::tuple(game.Played(), game.At("/Ball").x, game.Score().PlayerScore());
    };
    const auto first = play();
    EXPECT_EQ(play(), first);
}

TEST(Soccer, OnlyTheFirstKickOffShowsTheButtonsOfEachHand) {
    Pitch game;
    SendOpponentToSleep(game);
    const auto glows = [&](const std::string& button) {
        return game.Button(button + "/Glow").Get<Engine::Image>()->color.a > 0.5f;
    };
    game.Run(0.75);
    EXPECT_EQ(std::pair(glows("Left"), glows("Kick")), std::pair(true, false));
    game.Run(2);
    EXPECT_EQ(std::pair(glows("Left"), glows("Kick")), std::pair(false, true));

    game.PutBall(inEnemysGate);
    ASSERT_TRUE(game.RunUntilIs(GameStatus::Paused));
    ASSERT_TRUE(game.RunUntilIs(GameStatus::Running));
    EXPECT_FALSE(game.RunUntil([&] { return glows("Left") || glows("Kick"); }, 3));
}

TEST(Soccer, ADrawPaysAsAWinAndLaterGoalsDoNotCount) {
    Pitch game;
    game.Clock().AddTime(0.5f - game.Clock().CurrentTime());
    ASSERT_TRUE(game.RunUntilIs(GameStatus::Completed));
    game.PutBall(inHerGate);
    game.Run(1);
    EXPECT_EQ(game.Score().EnemyScore(), 0);
    EXPECT_EQ(Diamonds(), 30);
    EXPECT_EQ(game.Get<Engine::Label>("/UI/Score/Board/Time").text, "00:00");
}

TEST(Soccer, AGoalStopsPlayAndMovesTheDifficultyAndTheFifthEndsTheMatch) {
    Pitch game(7, "0.75");
    game.PutBall(inHerGate);
    ASSERT_TRUE(game.RunUntilIs(GameStatus::Paused));
    EXPECT_NEAR(GameDifficulty().Difficulty(), 0.65f, 1e-4);

    for (int goal = 1; goal <= 5; ++goal) {
        const float timeLeft = game.Clock().CurrentTime();
        EXPECT_FALSE(game["/Ball"].IsActive());
        ASSERT_TRUE(game.RunUntilIs(GameStatus::Running));
        EXPECT_NEAR(game.Clock().CurrentTime(), timeLeft, 0.05f);
        EXPECT_NEAR(game.At("/Ball").y, 3, 0.05f);
        game.PutBall(inEnemysGate);
        game.Run(0.1);
        EXPECT_EQ(game.Score().PlayerScore(), goal);
    }
    EXPECT_TRUE(game.Is(GameStatus::Completed));
    EXPECT_EQ(GameDifficulty().Difficulty(), 1);
    game.Run(6);
    EXPECT_TRUE(game.Is(GameStatus::Completed));
    EXPECT_EQ(Diamonds(), 30);
}

/// The move over that of her legs.
static std::string MoodOf(Pitch& game, const char* doll) {
    const auto move = game.Get<Engine::SkeletonPlayer>(doll).GetAnimations().Current(1);
    return move ? move->Name() : "";
}

TEST(Soccer, AGoalIsSeenUntilTheNextKickOffInTheNetAndOnBothDolls) {
    Pitch game;
    const auto moodOf = [&](const char* doll) { return MoodOf(game, doll); };
    struct Case {
        Vec3 goal;
        const char *gate, *glad, *sad;
    };
    for (const Case& scored : {Case{inEnemysGate, "/Field/EnemysGate", "/Player/Doll", "/Enemy/Doll"},
                               Case{inHerGate, "/Field/PlayersGate", "/Enemy/Doll", "/Player/Doll"}}) {
        const Object& caught = game[Text(scored.gate, "/Caught")];
        EXPECT_FALSE(caught.IsActive());
        game.PutBall(scored.goal);
        ASSERT_TRUE(game.RunUntilIs(GameStatus::Paused));
        game.Run(0.2);
        EXPECT_GT(std::abs(game[Text(scored.gate, "/Back")].transform->Scale().x), 1.2f) << "the net bulges";
        ASSERT_TRUE(game.RunUntil([&] { return moodOf(scored.glad) == "happy_finish_1"; }, 4));
        ASSERT_TRUE(game.RunUntil([&] { return moodOf(scored.sad) == "sad"; }, 4));
        EXPECT_TRUE(caught.IsActive());
        EXPECT_NEAR(caught.transform->Position().x, scored.goal.x, 0.5f);

        ASSERT_TRUE(game.RunUntilIs(GameStatus::Running));
        game.Run(0.3);
        EXPECT_FALSE(caught.IsActive());
        EXPECT_EQ(moodOf(scored.glad) + moodOf(scored.sad), "");
    }
}

TEST(Soccer, SheCheersAtTheDecidingGoalAlsoWithAnArrowHeld) {
    Pitch game;
    for (int goal = 1; goal <= 5; ++goal) {
        ASSERT_TRUE(game.RunUntilIs(GameStatus::Running));
        if (goal == 5) game.Press(game.Button("Left"));
        game.PutBall(inEnemysGate);
        game.Run(0.1);
    }
    ASSERT_TRUE(game.Is(GameStatus::Completed));
    game.Run(0.7);
    EXPECT_EQ(MoodOf(game, "/Player/Doll"), "happy_finish_1");
}

TEST(Soccer, AtTheFinalWhistleEachCheersOrSulks) {
    struct Case {
        std::vector<Vec3> goals;
        const char *hers, *opponents;
    };
    for (const Case& match :
         {Case{{inEnemysGate}, "happy_finish_1", "sad"}, Case{{inHerGate}, "sad", "happy_finish_1"},
          Case{{}, "happy_finish_1", "happy_finish_1"}}) {
        Pitch game;
        for (const Vec3& goal : match.goals) {
            game.PutBall(goal);
            ASSERT_TRUE(game.RunUntilIs(GameStatus::Paused));
            ASSERT_TRUE(game.RunUntilIs(GameStatus::Running));
        }
        game.Run(3);
        game.Clock().AddTime(0.1f - game.Clock().CurrentTime());
        const Engine::StartedSounds sounds;
        ASSERT_TRUE(game.RunUntilIs(GameStatus::Completed));
        game.Run(0.7);
        EXPECT_EQ(sounds.Count("FX SFX_goal"), 0);
        EXPECT_EQ(MoodOf(game, "/Player/Doll"), match.hers);
        EXPECT_EQ(MoodOf(game, "/Enemy/Doll"), match.opponents);
    }
}

TEST(Soccer, WhoRunsAndKicksAwayFromTheBallIsCalledBackUntilSheTurns) {
    Pitch game;
    SendOpponentToSleep(game);
    const auto& rings = game.Get<Engine::Particles>("/Ball/Rings");
    const auto& glow = *game.Button("Left/Glow").Get<Engine::Image>();
    game.Press(game.Button("Right"));
    game.Run(2);
    game.PutBall({-4, grass + 0.33f, 0});
    const auto playOn = [&](double seconds) {
        for (const double end = game.Played() + seconds; game.Played() < end; game.Run(0.2))
            game.Tap(game.Button("Kick"), 2);
    };
    playOn(3);
    EXPECT_FALSE(rings.IsPlaying()) << "she may find it by herself";
    game.Release();
    game.Tap(game.Button("Left")); // one step doesn't mean that she has seen it
    game.Press(game.Button("Right"));
    playOn(2);
    EXPECT_TRUE(rings.IsPlaying());
    EXPECT_TRUE(game.RunUntil([&] { return glow.color.a > 0.5f; }, 1.2));
    EXPECT_EQ(game.Get<IdleHint>("/UI").Shown().point, game.Button("Left").transform);

    game.Release();
    game.Press(game.Button("Left"));
    game.Run(1.2);
    EXPECT_FALSE(rings.IsPlaying());
    EXPECT_FALSE(game.Get<IdleHint>("/UI").Shown().point);
}

TEST(Soccer, WhoIsHeldUpOnHerWayToTheBallIsNotCalledThere) {
    Pitch game;
    SendOpponentToSleep(game);
    game["/Player"].transform->SetX(0);
    game["/Enemy"].transform->SetX(1);
    game.PutBall({3, grass + 0.33f, 0});
    game.Press(game.Button("Right"));
    game.Run(8);
    EXPECT_LT(game["/Player"].transform->Position().x, 1);
    EXPECT_FALSE(game.Get<IdleHint>("/UI").Shown().point);
}

TEST(Soccer, TheBetterShePlaysTheLowerIsTheCushionBeforeHerGate) {
    for (const auto& [difficulty, rolls] : {std::pair{"0", 3}, {"0.3", 2}, {"0.6", 1}, {"1", 0}}) {
        Pitch game(7, difficulty);
        EXPECT_EQ(std::ranges::count_if(game["/Field/Cushion"].Children(), &Object::IsActive), rolls);
        game.PutBall({-4.6f, grass + 0.33f, 0});
        game.Get<Engine::Body>("/Ball").SetVelocity({-6, 0});
        game.Run(0.5);
        EXPECT_EQ(game.Score().EnemyScore(), rolls ? 0 : 1);
    }
}

TEST(Soccer, BothWalkBackAfterAGoalWhateverSheHolds) {
    Pitch game;
    game.Press(game.Button("Right"));
    game.Run(0.8);
    game["/Enemy"].transform->SetX(5);
    game.PutBall(inEnemysGate);
    game.Run(0.3);
    EXPECT_EQ(MoodOf(game, "/Player/Doll"), "soccer_run_glad");
    EXPECT_EQ(MoodOf(game, "/Enemy/Doll"), "soccer_run_sad");
    game.Run(2.7);
    EXPECT_NEAR(game.At("/Player").x, game.At("/Field/PlayersStart").x, 0.01f);
    EXPECT_NEAR(game.At("/Enemy").x, game.At("/Field/EnemysStart").x, 0.01f);
    EXPECT_EQ(game.Get<DirectionFlipper>("/Player/Doll").GetDirection(), Direction::Right);

    game.Release();
    ASSERT_TRUE(game.RunUntilIs(GameStatus::Running));
    game.Run(0.3);
    EXPECT_NEAR(game.At("/Player").x, game.At("/Field/PlayersStart").x, 0.15f);
}

TEST(Soccer, TheKickOffEndsAWalkBackThatWasBlocked) {
    Pitch game;
    game["/Player"].transform->SetX(2);
    game["/Enemy"].transform->SetX(-2);
    game.PutBall(inEnemysGate);
    ASSERT_TRUE(game.RunUntilIs(GameStatus::Paused));
    ASSERT_TRUE(game.RunUntilIs(GameStatus::Running));
    ASSERT_GT(game.At("/Player").x, game.At("/Enemy").x);
    for (const char* doll : {"/Player", "/Enemy"})
        EXPECT_EQ(game.Get<PlayerPositionReset>(doll).HorizontalInput(), 0) << doll;
}

TEST(Soccer, AKickComesLateAndOnlyOnTheSideThatSheFaces) {
    struct Case {
        const char* button;
        float ballBeside;
        bool flies, isHigh;
    };
    Pitch game;
    SendOpponentToSleep(game);
    const auto& ball = game.Get<Engine::Body>("/Ball");
    for (const Case& shot : {Case{"Kick", 0.9f, true, false}, Case{"Lob", 0.9f, true, true},
                             Case{"Kick", -0.9f, false, false}}) {
        game.PutBall({game.At("/Player").x + shot.ballBeside, grass + 0.33f, 0});
        game.Tap(game.Button(shot.button));
        game.Run(0.2);
        EXPECT_NEAR(ball.Velocity().x, 0, 0.01f);
        game.Tap(game.Button("Lob")); // one kick at a time
        game.Run(0.15);
        EXPECT_EQ(ball.Velocity().Length() > 3, shot.flies);
        EXPECT_EQ(ball.Velocity().y > ball.Velocity().x && shot.flies, shot.isHigh);
        game.Run(0.5);
    }
}

TEST(Soccer, FacingHerGateSheKicksTheBallAwayFromItAlsoFromHerHeels) {
    Pitch game;
    SendOpponentToSleep(game);
    game.Press(game.Button("Left"));
    game.Run(0.2);
    game.Release();
    for (const float ballBeside : {-0.9f, 0.9f}) {
        game.PutBall({game.At("/Player").x + ballBeside, grass + 0.33f, 0});
        game.Tap(game.Button("Kick"));
        game.Run(1.3); // by then it has met what is in its way
        EXPECT_GT(game.At("/Ball").x, game.At("/Player").x + 1.5f) << ballBeside;
    }
}

TEST(Soccer, SheHeadsTheBallInAJumpAndCannotJumpAgainInTheAir) {
    Pitch game;
    SendOpponentToSleep(game);
    game.Run(0.2);
    game.Tap(game.Button("Jump"));
    game.Run(0.45);
    game.Tap(game.Button("Jump"));
    game.PutBall(game.At("/Player") + Vec3{0.75f, 2.1f, 0});
    game.Run(0.1);
    EXPECT_NEAR(game.Get<Engine::Body>("/Ball").Velocity().x, 4, 0.5f);
    game.Run(0.45);
    EXPECT_NEAR(game.At("/Player").y, grass, 0.05f);
}

TEST(Soccer, AJumpIsShownAsOneAtAnyPace) {
    for (const int framesPerSecond : {60, 30, 20}) {
        Pitch game;
        game.framesPerSecond = framesPerSecond;
        SendOpponentToSleep(game);
        game.PutBall({3, grass + 0.33f, 0});
        for (int jump = 0; jump < 9; ++jump) {
            game.Tap(game.Button("Jump"));
            game.Run(0.3);
            EXPECT_GT(game.At("/Player").y, grass + 0.2f);
            EXPECT_TRUE(
                game["/Player"].GetBelow<Animations::AnimationStateMachine>()->IsIn<Animations::Jump>())
                << framesPerSecond << ", " << jump;
            game.Run(1.01);
        }
    }
}

TEST(Soccer, ABallBetweenBothDollsPopsOutAndIsThrownClear) {
    for (float apart : {0.6f, 0.64f, 0.7f}) {
        Pitch game;
        SendOpponentToSleep(game);
        game["/Player"].transform->SetX(-apart);
        game["/Enemy"].transform->SetX(apart);
        game.PutBall({0, grass + 0.33f, 0});
        EXPECT_TRUE(game.RunUntil([&] { return game.At("/Ball").y > 1.5f; }, 2));
        EXPECT_TRUE(game.RunUntil([&] { return std::abs(game.At("/Ball").x) > 1.2f; }, 1.5)) << apart;
    }
}

TEST(Soccer, ABallThatBothHoldIsHeardAsSingleHits) {
    Pitch game;
    SendOpponentToSleep(game);
    const Engine::StartedSounds sounds;
    for (const double end = game.Played() + 1; game.Played() < end;) {
        game["/Player"].transform->SetX(-0.6f);
        game["/Enemy"].transform->SetX(0.6f);
        game.PutBall({0, grass + 0.33f, 0});
        game.Frame();
    }
    EXPECT_GE(sounds.Count("FX SFX_ball_hit"), 4);
    EXPECT_LE(sounds.Count("FX SFX_ball_hit"), 7);
}

TEST(Soccer, ABallThatSheHoldsAgainstHerCushionHopsOverHerHead) {
    for (const char* difficulty : {"0", "0.6"}) {
        for (const bool kicks : {false, true}) {
            Pitch game(7, difficulty);
            SendOpponentToSleep(game);
            game["/Player"].transform->SetX(-4);
            game.PutBall({-4.8f, grass + 0.33f, 0});
            float highest = 0;
            for (const double end = game.Played() + 2.5; game.Played() < end; game.Run(0.1)) {
                game.Press(game.Button("Left"));
                if (kicks) game.Tap(game.Button("Kick"), 2);
                game.Run(0.2);
                game.Release();
                highest = std::max(highest, game.At("/Ball").y - grass);
            }
            if (!kicks) EXPECT_GT(highest, 2.5f) << difficulty;
            EXPECT_GT(game.At("/Ball").x, -3) << difficulty << kicks;
            EXPECT_EQ(game.Score().EnemyScore(), 0) << difficulty << kicks;
        }
    }
}

TEST(Soccer, OnceAnOpponentHasStoodBehindTheBallForAWhileAShotHopsOverHerHead) {
    for (const float opponent : {1.9f, 2.1f, 2.5f}) {
        Pitch game;
        SendOpponentToSleep(game);
        game["/Player"].transform->SetX(0);
        game["/Enemy"].transform->SetX(opponent);
        game.PutBall({0.8f, grass + 0.33f, 0});
        const auto isPast = [&] { return game.At("/Ball").x > opponent; };
        for (const double end = game.Played() + 5; !isPast() && game.Played() < end;) {
            game.Tap(game.Button("Kick"));
            game.RunUntil(isPast, 0.3);
        }
        EXPECT_TRUE(isPast()) << opponent;
        EXPECT_GT(game.At("/Ball").y, grass + 2.5f) << "not through her";
    }
}

TEST(Soccer, ABallThatOnlyBouncesDoesNotHopOverTheOpponent) {
    Pitch game;
    SendOpponentToSleep(game);
    game["/Player"].transform->SetX(0);
    game["/Enemy"].transform->SetX(1.9f);
    game.PutBall({0.8f, grass + 0.33f, 0});
    game.Run(2);
    game.Get<Engine::Body>("/Ball").SetVelocity({6, 0});
    EXPECT_FALSE(game.RunUntil([&] { return game.At("/Ball").y > grass + 1.5f; }, 1));
}

TEST(Soccer, WhoRunsAgainstHerCushionIsCalledBackToo) {
    Pitch game;
    SendOpponentToSleep(game);
    game["/Player"].transform->SetX(-4.5f);
    game.Press(game.Button("Left"));
    EXPECT_TRUE(game.RunUntil([&] { return game.Get<Engine::Particles>("/Ball/Rings").IsPlaying(); }, 6));
}

TEST(Soccer, WhoJumpsAgainstHerCushionComesDownAgain) {
    Pitch game;
    SendOpponentToSleep(game);
    game.Press(game.Button("Left"));
    for (const float height : {1.f, 1.7f, 2.2f}) {
        game["/Player"].transform->SetPosition({-4.9f, grass + height, 0});
        game.Run(1.5);
        EXPECT_NEAR(game.At("/Player").y, grass, 0.05f) << height;
    }
}

TEST(Soccer, BothStopAtTheGoalLines) {
    Pitch game(7, "1"); // without the cushion
    const auto standsAt = [&](const std::string& doll, float line) {
        game.Run(3);
        EXPECT_NEAR(game.At(doll.c_str()).x, line, 0.1f);
        EXPECT_FALSE(game.Get<Animations::AnimationStateMachine>(doll + "/Doll").IsIn<Animations::Run>());
    };
    game.Get<Engine::Body>("/Ball").SetEnabled(false);
    game.Press(game.Button("Left"));
    standsAt("/Player", -5);

    game.Release();
    game["/Player"].transform->SetX(2.5f);
    game["/Enemy"].transform->SetX(4);
    game.PutBall({5.8f, 2.5f, 0}); // over her gate
    standsAt("/Enemy", 5.1f);
}

TEST(Soccer, KeysAndButtonsAddUp) {
    Pitch game;
    const auto& body = game.Get<Engine::Body>("/Player");
    Engine::Keys::Press('a');
    game.Run(0.1);
    const float speed = body.Velocity().x;
    EXPECT_LT(speed, -1);
    game.Press(game.Button("Left"));
    game.Run(0.1);
    EXPECT_NEAR(body.Velocity().x, speed, 0.01f);
    game.Release();
    game.Press(game.Button("Right"));
    game.Run(0.1);
    EXPECT_NEAR(body.Velocity().x, 0, 0.01f);
}

TEST(Soccer, AnArrowIsPressedWhileAThumbIsOnItAlsoOneThatCameBeforeTheKickOff) {
    Engine::Play game({.scene = "Soccer", .store = {{Pitch::difficultyKey, "0"}}});
    PitchPlayer pitch(game);
    const auto isDark = [&](const char* arrow) {
        return pitch.Button(arrow).Get<Engine::Control>()->Shade() != Color();
    };
    const auto expectRun = [&](int way) {
        game.Run(0.2);
        const float speed = game.Get<Engine::Body>("/Player").Velocity().x;
        EXPECT_EQ(int(speed > 1) - int(speed < -1), way);
        EXPECT_EQ(int(isDark("Right")) - int(isDark("Left")), way);
    };
    const auto awaitKickOff = [&] {
        ASSERT_TRUE(pitch.RunUntilIs(GameStatus::Running));
        EXPECT_NEAR(pitch.At("/Player").x, pitch.At("/Field/PlayersStart").x, 0.15f);
    };
    game.Press(game.InView(pitch.Button("Left")));
    awaitKickOff();
    expectRun(-1);
    game.Move(pitch.Button("Right"));
    expectRun(1);
    game.Get<Ball>("/Ball").RespawnAt(inEnemysGate);
    ASSERT_TRUE(pitch.RunUntilIs(GameStatus::Paused));
    awaitKickOff();
    expectRun(1);
    game.Move(pitch.Button("Jump"));
    expectRun(0);
    game.Move(pitch.Button("Left"));
    expectRun(-1);
    game.Run(0.4);
    for (const auto& [other, then, after] : {std::tuple{"Jump", -1, -1}, {"Right", 1, 0}}) {
        game.Press(pitch.Button(other), 2); // the first thumb only lies there
        expectRun(then);
        game.Release(2);
        expectRun(after);
    }
    game.Release();
    expectRun(0);
}

TEST(Soccer, LeftWhileRunningItFallsSilent) {
    Pitch game;
    game.Press(game.Button("Left"), 2);
    game.Run(0.3);
    EXPECT_TRUE(StepsAreHeard());
    game.Touch("/Frame/Exit/Safe/Back");
    ASSERT_TRUE(game.RunUntilScene("SportClubLocation"));
    EXPECT_FALSE(StepsAreHeard());
    EXPECT_EQ(Diamonds(), 0);
}

TEST(SoccerDifficulty, ADamagedValueIsPutAside) {
    Engine::Play game;
    for (const auto& [damaged, keptAs] :
         {std::pair{"hard", ".damaged"}, {"nan", ".damaged2"}, {"7", ".damaged3"}}) {
        Engine::Preferences::SetString(Pitch::difficultyKey, damaged);
        EXPECT_EQ(GameDifficulty().Difficulty(), 0);
        EXPECT_EQ(Engine::Preferences::GetString(Text(Pitch::difficultyKey, keptAs)), damaged);
    }
}

TEST(SoccerEntrance, LeadsToThePitch) {
    Location::RealClub club(LocationType::SPORT_CLUB);
    ASSERT_TRUE(club.EnterGame("/Zones/Football/Entrance", "Soccer"));
    EXPECT_TRUE(club.RunUntil([&] { return club["/Ball"].IsActive(); }));
}
