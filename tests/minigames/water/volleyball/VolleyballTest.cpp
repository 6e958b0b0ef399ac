#include "Player.h"

#include "engine/skeleton/WorldSkeleton.h"
#include "foundation/sounds/VoicePlayer.h"
#include "framework/audio/AudioController.h"
#include "minigames/water/volleyball/hitting/HitBallStates.h"
#include "minigames/water/volleyball/match/PlayerPreview.h"

#include "Diamonds.h"
#include "EndPanel.h"
#include "RealClub.h"

using namespace Game::WaterClub::Volleyball::Scripts;

namespace {

using Engine::Diamonds, Engine::diamondsKey;
using Game::Tutorial::IdleHint;
bool Says(const char* line) { return KOZ::AudioControllerBase::IsSoundPlaying(line); }

struct Match : Play {
    explicit Match(int seed = 7) : Play({.scene = "Volleyball", .store = {{diamondsKey, 0}}, .seed = seed}) {}

    bool InRally() const { return Get<GameLogic>("/Game").InGame(); }
    void AwaitServe() {
        ASSERT_TRUE(RunUntil([this] { return InRally(); }));
    }
    /// The rally goes on, but nothing comes down.
    void HoldBall() const { Get<Engine::Body>("/Ball").SetEnabled(false); }
    void DropBall(float x) { Get<Ball>("/Ball").Spawn({x, -1.4f}); }
    /// From the other side, where nobody stands in its way; she stands at `place`.
    Ball& Serve(Vec2 landing, float place) {
        AwaitServe();
        (*this)["/Player"].transform->SetX(place);
        (*this)["/Enemy"].transform->SetX(11);
        Ball& ball = Get<Ball>("/Ball");
        ball.Spawn({5, 1.3f});
        ball.PushTo(landing, 58);
        return ball;
    }
    Engine::WorldSkeleton& Figure(const std::string& doll) const {
        return Get<Engine::WorldSkeleton>(doll + "/Figure/Doll");
    }
    float FromHandToBall(const std::string& doll) const {
        auto& figure = Figure(doll);
        const Vec2 ball((*this)["/Ball"].transform->Position());
        const auto from = [&](const char* hand) {
            const Vec3 at(figure.Posed().PlaceOf(figure.GetRig().FindBone(hand)).at);
            return Distance(Vec2(figure.ToWorld() * at), ball);
        };
        return std::min(from("hand_r"), from("hand_l"));
    }
    const Score& Points() const { return Get<Score>("/UI/Canvas/Safe/Score"); }
    template <class State> bool Is(const char* doll) const {
        return Get<CharacterStateMachine>(doll).IsIn<State>();
    }
};

TEST(Volleyball, IsWonFromTheClubAndBack) {
    Location::RealClub club(LocationType::WATER_CLUB);
    ASSERT_TRUE(club.EnterGame("/Zones/Courts/Entrance", "Volleyball"));
    const int before = Diamonds();
    PlayMatch(club, Hand(club), true);
    EXPECT_EQ(Diamonds(), before + 30);
    EXPECT_TRUE(DoubleRewardAndLeave(club, "WaterClubLocation"));
    EXPECT_EQ(Diamonds(), before + 60);
}

TEST(Volleyball, WhoRunsFromTheBallLosesAndIsStillPaid) {
    Match game;
    PlayMatch(game, Hand(game), false);
    EXPECT_EQ(game.Points().EnemyScore(), 3);
    EXPECT_EQ(Diamonds(), 10);
    EXPECT_TRUE(DoubleRewardAndLeave(game, "WaterClubLocation"));
    EXPECT_EQ(Diamonds(), 20);
}

TEST(Volleyball, TheLastPointIsPaidBeforeTheCheering) {
    Match game;
    for (const int paid : {0, 0, 30}) {
        game.AwaitServe();
        game.DropBall(5);
        ASSERT_TRUE(game.RunUntil([&] { return !game.InRally(); }));
        EXPECT_EQ(Diamonds(), paid);
    }
    EXPECT_FALSE(HasEnded());
    game.Tap("/Frame/Exit/Safe/Back");
    EXPECT_TRUE(game.RunUntilScene("WaterClubLocation"));
    EXPECT_EQ(Diamonds(), 30);
}

TEST(Volleyball, EachPointIsReadForAWhileAndTheLastOneCelebratedBeforeThePanelCoversIt) {
    Match game;
    const auto& score = game.Get<Engine::Group>("/UI/Canvas/Safe/Score");
    for (int point = 1; point <= 3; ++point) {
        game.AwaitServe();
        game.DropBall(5);
        ASSERT_TRUE(game.RunUntil([&] { return game.Points().PlayerScore() == point; }));
        EXPECT_EQ(game["/Triumph"].IsActive(), point == 3);
        game.Run(0.3);
        EXPECT_FALSE(game.RunUntil([&] { return score.opacity < 0.8f; }, 1.1)) << point;
    }
    EXPECT_TRUE(game.Is<FunState>("/Player"));
    EXPECT_FALSE(World::FindObject("Backdrop"));
}

TEST(Volleyball, TheOnlookersRejoiceOnlyAtHerPoints) {
    Match game;
    for (const bool isHers : {false, true, false}) {
        game.AwaitServe();
        game.DropBall(isHers ? 5 : -9);
        ASSERT_TRUE(game.RunUntil([&] { return !game.InRally(); }));
        game.Frame();
        for (const auto& doll : game["/Crowd"].GetAllBelow<Engine::WorldSkeleton>())
            EXPECT_EQ(doll->Playing() != "idle_1", isHers) << doll->object->name;
    }
}

TEST(Volleyball, ArrowsAndKeysRunHerBetweenTheBorders) {
    Match game;
    game.AwaitServe();
    game.HoldBall();
    game.Press(leftArrow);
    game.Run(2);
    EXPECT_NEAR(X("/Player"), X("/Court/Back"), 0.2);
    EXPECT_TRUE(game.Is<IdleState>("/Player"));

    game.Press(rightArrow, 2); // the other thumb, before the first is up
    game.Release();
    game.Run(2);
    EXPECT_NEAR(X("/Player"), X("/Court/Front"), 0.2);

    Engine::Keys::Press('a'); // against the arrow
    game.Run(0.3);
    EXPECT_TRUE(game.Is<IdleState>("/Player"));
    Engine::Fingers::SetMousePosition(game.InView(rightArrow).screen); // only hovers there
    game.Move({640, 360}, 2);                                          // slides off
    game.Run(0.3);
    EXPECT_TRUE(game.Is<RunBackwardState>("/Player"));
}

TEST(Volleyball, WhoHasNotWonARallyByAHitYetIsShownTheArrowToTheBall) {
    Match game;
    game["/Court/LeftNear"].transform->SetX(-10.5f); // she has to run for each ball
    const auto shown = [&] { return game.Get<IdleHint>("/UI").Shown().point; };
    const auto glows = [&] { return game["/BallShadow/Light"].IsShown(); };
    for (int rally = 1; rally <= 2; ++rally) {
        game.AwaitServe();
        ASSERT_TRUE(game.RunUntil([&] { return bool(shown()); }, 3)) << "rally " << rally;
        game.Tap({640, 300}); // on the water
        EXPECT_TRUE(shown() && glows());
        if (rally == 1) {
            game.DropBall(-9);
            game.RunUntil([&] { return !game.InRally(); });
            game.Frame();
            EXPECT_FALSE(shown() || glows());
        }
    }
    const float goal = *game.Get<Ball>("/Ball").Goal(), before = std::abs(X("/Player") - goal);
    EXPECT_NEAR(X("/BallShadow/Light"), goal, 0.01f);
    game.Press(*shown()->object);
    game.Run(0.3);
    EXPECT_LT(std::abs(X("/Player") - goal), before - 0.5f);
    EXPECT_FALSE(shown());
    game.Release();
    game["/Player"].transform->SetX(goal < -6 ? -4 : -8);
    EXPECT_TRUE(game.RunUntil([&] { return shown() && glows(); }, 0.6)) << "she has stopped too early";

    constexpr float hers = -9, theOthers = 5;
    const auto isHelpedAfter = [&](bool hit, float landing) {
        if (hit) game.Get<Ball>("/Ball").Push(VolleyballEntities::Player);
        game.DropBall(landing);
        game.RunUntil([&] { return !game.InRally(); });
        game.AwaitServe();
        return game.RunUntil([&] { return shown() || glows(); }, 2);
    };
    EXPECT_TRUE(isHelpedAfter(false, theOthers)) << "she knows the arrows, but not when to press them";
    game.Get<Ball>("/Ball").Push(VolleyballEntities::Player);
    game.Get<Ball>("/Ball").Push(VolleyballEntities::Enemy);
    game.Frame();
    EXPECT_TRUE(glows()) << "one hit may have been chance";
    EXPECT_FALSE(isHelpedAfter(true, theOthers));
    EXPECT_TRUE(isHelpedAfter(true, hers)) << "she has lost again";
}

TEST(Volleyball, NoArrowIsShownToWhomTheBallComesByItself) {
    for (const float place : {-4.2f, -5.2f, -6.2f, -9.f})
        for (const char* target : {"/Court/LeftNear", "/Court/LeftFar"}) {
            Match game;
            const Ball& ball = game.Serve(game[target].transform->Position(), place);
            game.Run(0.2);
            const bool isShown = bool(game.Get<IdleHint>("/UI").Shown().point);
            game.RunUntil([&] { return !game.InRally() || ball.Velocity().x > 0; });
            EXPECT_EQ(isShown, !game.InRally()) << place << " " << target;
        }
}

TEST(Volleyball, WhoStaysBelowTheBallMissesNone) {
    int missed = 0;
    for (int seed = 20; seed < 30; ++seed) {
        Match game(seed);
        Chase(game);
        missed += game.Points().EnemyScore();
    }
    EXPECT_LE(missed, 1);
}

TEST(Volleyball, WhoOnlyStandsInOnePlaceLosesWhereverThatIs) {
    for (const float place : {-5.4f, -5.8f}) {
        int won = 0;
        for (int seed = 1; seed <= 8; ++seed) {
            Match game(seed);
            while (!HasEnded()) {
                game["/Player"].transform->SetX(place);
                game.RunUntil([&] { return !game.InRally(); }, 120);
                game.RunUntil([&] { return game.InRally() || HasEnded(); });
            }
            won += game.Points().PlayerScore() == 3;
        }
        EXPECT_LE(won, 2) << place;
    }
}

TEST(Volleyball, AnArrowHeldAtABorderLeavesHerIdle) {
    Match game;
    game.AwaitServe();
    game.HoldBall();
    game.Press(leftArrow);
    game.Run(2);
    const auto& moves = game.Get<Engine::WorldSkeleton>("/Player/Figure/Doll").GetAnimations();
    const float before = moves.Current(0)->Time();
    game.Run(0.5);
    EXPECT_NEAR(std::abs(moves.Current(0)->Time() - before), 0.5, 0.05) << "it runs on";
}

TEST(Volleyball, AfterAPointBothGoBackAndTheOpponentForgetsHerRun) {
    Match game;
    game.AwaitServe();
    EXPECT_TRUE(Says("variduv_86"));
    game.HoldBall();
    game.Press(leftArrow);
    game.Get<EnemyMovementController>("/Enemy").SetTargetPoint(game["/Court/RightFar"].transform);
    game.Run(0.2);
    game.DropBall(1.5f);
    ASSERT_TRUE(game.RunUntil([&] { return !game.InRally(); }));
    game.Release();
    EXPECT_TRUE(game.Is<FunState>("/Player"));
    EXPECT_TRUE(game.Is<SadState>("/Enemy"));
    EXPECT_EQ(game.Points().PlayerScore(), 0) << "not before the voice has ended";
    Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo("variduv_18"); // cuts it off

    game.AwaitServe();
    EXPECT_FALSE(Says("variduv_86")) << "only at the first serve";
    game.Run(0.3);
    EXPECT_EQ(game.Points().PlayerScore(), 1);
    EXPECT_EQ(game.Points().EnemyScore(), 0);
    EXPECT_NEAR(X("/Player"), X("/Court/PlayerStart"), 0.15);
    EXPECT_NEAR(X("/Enemy"), X("/Court/EnemyStart"), 0.15);
    EXPECT_TRUE(game.RunUntil([] { return X("/Ball") < 0; }, 3)) << "her serve crosses the net";
}

TEST(Volleyball, LongFramesDoNotCarryTheOpponentOffTheCourt) {
    Match game;
    game.AwaitServe();
    game.HoldBall();
    game.Get<EnemyMovementController>("/Enemy").SetTargetPoint(game["/Court/RightFar"].transform);
    for (int frame = 0; frame < 30; ++frame) game.Frame(0.1);
    EXPECT_NEAR(X("/Enemy"), X("/Court/RightFar"), 1);
}

TEST(Volleyball, NoHitIsAimedAtATargetCloseToTheBall) {
    Match game;
    game.AwaitServe();
    Ball& ball = game.Get<Ball>("/Ball");
    for (int hit = 0; hit < 20; ++hit) {
        const Vec2 from{-3, game["/Court/LeftFar"].transform->Position().y}; // 1.3 from the nearest target
        ball.Spawn(from);
        ball.Push(VolleyballEntities::Enemy);
        const float range = 2 * ball.Velocity().x * ball.Velocity().y / gravity;
        EXPECT_NEAR(from.x + range, X("/Court/LeftFar"), 0.01f);
    }
}

TEST(Volleyball, ABallThatHasLeftTheHitZoneIsMissed) {
    Match game;
    game.AwaitServe();
    auto& hits = game.Get<CharacterHitBallStateMachine>("/Enemy");
    ASSERT_TRUE(game.RunUntil([&] { return !hits.IsIn<NoHitBallState>(); }));
    game.Get<Ball>("/Ball").Spawn({2, 12});
    ASSERT_TRUE(game.RunUntil([&] { return hits.IsIn<NoHitBallState>(); }));
    EXPECT_EQ(X("/Ball"), 2);
}

TEST(Volleyball, AJumpHitHoldsHerRunBackUntilItIsOver) {
    Match game;
    game.AwaitServe();
    game.HoldBall();
    game.Press(rightArrow);
    auto& hits = game.Get<CharacterHitBallStateMachine>("/Player");
    const float start = X("/Player");
    hits.Enter<JumpHitBallState>();
    const auto& motion = game.Get<Engine::RootMotion>("/Player/Figure/Doll");
    std::vector<float> shares{motion.horizontalScale};
    ASSERT_TRUE(game.RunUntil([&] {
        if (motion.horizontalScale != shares.back()) shares.push_back(motion.horizontalScale);
        return hits.IsIn<NoHitBallState>();
    }));
    EXPECT_EQ(shares, (std::vector<float>{0, 0.5f, 0, 1}));
    EXPECT_NEAR(X("/Player"), start + 0.2f, 0.15) << "only the leap has carried her";
    game.Run(0.3);
    EXPECT_GT(X("/Player"), start + 1);
}

TEST(Volleyball, TheOpponentReturnsWhatSheRunsToAndIsSometimesFooled) {
    int returned = 0, missed = 0;
    for (int seed = 1; seed <= 12; ++seed) {
        Match game(seed);
        game.AwaitServe();
        Ball& ball = game.Get<Ball>("/Ball");
        const Vec2 from{-2.5f, 1.3f};
        game["/Player"].transform->SetX(-9); // or she would hit it, too
        ball.Spawn(from);
        ball.Push(VolleyballEntities::Player);
        const float landing = from.x + ball.Velocity().x * TimeToFall(from.y - waterLine, ball.Velocity().y);
        ASSERT_TRUE(
            game.RunUntil([&] { return !game.InRally() || (X("/Ball") > 1 && ball.Velocity().x < 0); }));
        EXPECT_TRUE(game.InRally() || std::abs(X("/Enemy") - landing) > 2) << "seed " << seed;
        ++(game.InRally() ? returned : missed);
    }
    EXPECT_GT(returned, missed);
    EXPECT_GT(missed, 0);
}

TEST(Volleyball, ABallThatBrushesHerHeadIsReturned) {
    Match game;
    game.AwaitServe();
    Ball& ball = game.Get<Ball>("/Ball");
    ball.Spawn({2, 1.3f}); // out of the reach of the opponent
    ball.PushTo({X("/Player") - 1, 1.3f}, 55);
    ASSERT_TRUE(game.RunUntil([] { return X("/Ball") < 0; }));
    game.RunUntil([&] { return !game.InRally() || X("/Ball") > 0; });
    EXPECT_TRUE(game.InRally());
}

/// She runs by as it comes down, and reaches out for it.
TEST(Volleyball, NoBallThatHerHandTouchesIsLost) {
    for (const auto& [start, arrow, landing] :
         {std::tuple{-8.5f, rightArrow, -10.9f}, {-4.5f, leftArrow, -9.4f}, {-4.78f, leftArrow, -10.9f}})
        for (int seed = 1; seed <= 8; ++seed) {
            Match game(seed);
            const Ball& ball = game.Serve({landing, waterLine}, start);
            ASSERT_TRUE(game.RunUntil([&] { return X("/Ball") < 0 && ball.transform->Position().y < 4.2f; }));
            game.Press(arrow);
            float nearest = 99;
            game.RunUntil([&] {
                nearest = std::min(nearest, game.FromHandToBall("/Player"));
                return !game.InRally() || ball.Velocity().x > 0;
            });
            EXPECT_TRUE(game.InRally() || nearest > 0.8f) << arrow << ", seed " << seed;
        }
}

TEST(Volleyball, EachHitIsSeenToMeetAHand) {
    Match game;
    std::set<std::string> moves;
    Ball& ball = game.Get<Ball>("/Ball");
    ball.OnCallPush.Add(&ball, [&](VolleyballEntities side) {
        const std::string doll = side == VolleyballEntities::Player ? "/Player" : "/Enemy";
        moves.insert(game.Figure(doll).GetAnimations().Current(1)->Name());
        EXPECT_LT(game.FromHandToBall(doll), 0.96f) << *moves.rbegin();
    });
    PlayMatch(game, Hand(game), true);
    EXPECT_EQ(moves.size(), 3);
}

TEST(Volleyball, SheReachesForTheFarBallWithinThePicture) {
    Match game;
    const Ball& ball = game.Serve(game["/Court/LeftFar"].transform->Position(), -5);
    ASSERT_TRUE(game.RunUntil([&] { return X("/Ball") < 0 && ball.transform->Position().y < 4.2f; }));
    game.Press(leftArrow); // late: she runs on during the stroke
    float farthest = 0;
    ASSERT_TRUE(game.RunUntil([&] {
        farthest = std::min(farthest, game.Figure("/Player").transform->Position().x);
        return ball.Velocity().x > 0;
    }));
    EXPECT_GT(farthest, Engine::Camera::Main()->View().Min().x + 1.5f);
}

TEST(Volleyball, NoBallStaysOnTheNet) {
    Match game;
    game.AwaitServe();
    for (const float x : {-0.15f, 0.f, 0.14f, 0.16f}) {
        game.Get<Ball>("/Ball").Spawn({x, 2});
        EXPECT_TRUE(game.RunUntil([] { return std::abs(X("/Ball")) > 0.6f; }, 5)) << x;
    }
}

TEST(Volleyball, CanBeLeftInMidRally) {
    Match game;
    game.AwaitServe();
    game.Press(leftArrow, 2);
    game.Run(1);
    game.Touch("/Frame/Exit/Safe/Back");
    EXPECT_TRUE(game.RunUntilScene("WaterClubLocation"));
    EXPECT_EQ(Diamonds(), 0);
}

TEST(VolleyballChances, FollowTheListAndStayAtItsEnd) {
    Play game(
        R"({ "namespace": "Game.WaterClub.Volleyball", "Game": { "EnemyChanceController": { "chances": [0, 0.5, 1] } } })");
    auto& chances = game.Get<EnemyChanceController>("Game");
    for (const float wanted : {0.f, 0.5f, 1.f, 1.f}) {
        EXPECT_EQ(chances.Probability(), wanted);
        chances.NextStep();
    }
    chances.ClearProbability();
    EXPECT_EQ(chances.Probability(), 0);
}

TEST(VolleyballPreview, DrawsBackToWhereTheCameraStood) {
    Play game(R"({ "namespace": "Game.WaterClub.Volleyball",
                   "Camera": { "at": [0, 1, -10], "Camera": { "halfHeight": 5 }, "PlayerPreview": { "camera": "." } } })");
    auto& preview = game.Get<PlayerPreview>("Camera");
    bool isComplete = false;
    preview.OnComplete.Add(&preview, [&] { isComplete = true; });
    preview.Activate();
    EXPECT_EQ(X("Camera"), -4.25f);
    ASSERT_TRUE(game.RunUntil([&] { return isComplete; }, 5.1));
    EXPECT_EQ(X("Camera"), 0);
    EXPECT_EQ(game.Get<Engine::Camera>("Camera").halfHeight, 5);
}

} // namespace
