#include "EndPanel.h"
#include "Fairness.h"
#include "Pool.h"
#include "RealClub.h"
#include "engine/device/Screen.h"
#include "engine/draw/Display.h"
#include "framework/audio/AudioController.h"
#include "metagame/minigame_frame/scores/ScoreService.h"

using namespace ZudoZizo::Snake;
using Engine::Hand;
namespace Preferences = Engine::Preferences;

namespace {

auto Saved(const char* list) { return Game::Scripts::GameScore::ScoreService(list).ProvideScore(); }

/// Also waits for the end panel.
int Paid(Pool& game) {
    const int beforeThePanel = Diamonds();
    game.Run(2.5);
    return beforeThePanel;
}

void ExpectLoss(Pool& game) {
    EXPECT_EQ(Paid(game), 10);
    EXPECT_FALSE(World::FindObject("Board")) << "a lost game has no leaderboard";
}

void Gather(Pool& game) {
    game.Swim(Hand(game), [&] { return game.Gathering(); });
}

/// Round the middle of the pool.
Vec2 Circling(const Pool& game) {
    return Rotated(game.Head(), 90) + game.Head() * (4 - game.Head().Length());
}

/// Puts a lifebuoy before a snake, and waits until it is taken.
void Feed(Pool& game, const BasePlayer& snake, int count) {
    for (; count > 0; --count) {
        game.Rings().Lifebuoys().front()->transform->SetPosition(snake.transform->Position());
        game.Run(0.06);
    }
}

/// Her move, and a star when some turn round her head.
std::string Mood(const Object& doll) {
    return doll.Get<Engine::WorldSkeleton>()->Playing() +
           (doll.FindBelow("Dizziness")->IsActive() ? "*" : "");
}

/// No snake finds a lifebuoy by itself any more.
void ClearThePool(Pool& game) {
    game.Rings().IsNeedSwpawn(false);
    for (const auto& ring : game.Rings().Lifebuoys()) ring->transform->SetPosition({100, 0});
}

} // namespace

TEST(Snake, TheLessonLeadsToAWinThatAsksForMoreNextTime) {
    Pool game({}, false);
    game.Run(1);
    game.Touch("/Modes/Crowd");
    EXPECT_TRUE(game.Rings().Lifebuoys().empty()) << "the other modes wait for the lesson";
    const auto hops = [&](const char* wanted) {
        return game.RunUntil([&] { return game[wanted].transform->Scale().x > 1.05f; }, 0.5);
    };
    EXPECT_TRUE(hops("/Modes/Time")) << "and the right one answers for them";

    game.Choose("Time");
    EXPECT_EQ(game.Rings().Lifebuoys().size(), 5u);
    game.Run(2);
    const Vec2 waiting = game.Head();
    game.Tap({640, 360});
    EXPECT_TRUE(hops("Stick"));
    game.Swim(Hand(game), [] { return Vec2{-1, 0}; }, 1);
    EXPECT_TRUE(hops("Stick"));
    game.Run(70);
    EXPECT_EQ(game.Head(), waiting);
    ASSERT_FALSE(game.IsOver()) << "the clock waits too";

    const double start = game.Played();
    game.Swim(Hand(game), [] { return Vec2{1, -0.3f}; }, 0.3);
    EXPECT_FALSE(hops("Stick")) << "now she may do as she likes";
    Gather(game);
    const double used = game.Played() - start;
    EXPECT_EQ(Preferences::GetInt("SnakeTutorial"), 1);
    EXPECT_EQ(Preferences::GetInt("SnakeCount"), 10);
    const int reward = Paid(game);
    EXPECT_EQ(reward, 10) << "no less than who is put out, although she has only the head and four";
    ASSERT_EQ(Saved("Snake_Time_Score").size(), 1u);
    EXPECT_NEAR(Saved("Snake_Time_Score")[0].Result, used, 1.5);
    EXPECT_FALSE(KOZ::AudioController::IsSoundPlaying("WaterSwim")) << "she has stopped";
    EXPECT_TRUE(DoubleRewardAndLeave(game, "WaterClubLocation"));
    EXPECT_EQ(Diamonds(), 2 * reward);
    EXPECT_FALSE(KOZ::AudioController::IsSoundPlaying("WaterSwim"));
}

TEST(Snake, TheSerpentThatIsTappedFirstSqueaksAndNods) {
    Pool game;
    const Object& head = game["SerpentHead"];
    game.Tap(Vec2(Engine::Camera::Main()->WorldToScreen(head.transform->Position() + Vec3{0, 3})));
    game.Run(0.15);
    EXPECT_TRUE(KOZ::AudioController::IsSoundPlaying("SFX_take_baloon"));
    EXPECT_LT(head.transform->LocalAngles().z, -5);
}

TEST(Snake, TheLessonsHandLeadsHerToALifebuoy) {
    for (const float slip : {0.2f, 0.03f, -0.35f}) { // children push only roughly to the right
        Pool game({}, false);
        game.Run(1);
        game.Choose("Time");
        game.Run(2);
        const int before = game.Me().Scores();
        game.Swim(Hand(game), [&] { return Vec2{1, slip}; }, 4);
        EXPECT_GT(game.Me().Scores(), before) << slip;
    }
}

TEST(Snake, AFingerOnTheWaterSteersNothingAndBringsTheHandThatShowsTheJoystick) {
    for (const bool hasHadLesson : {true, false}) {
        SCOPED_TRACE(hasHadLesson);
        const auto headAfter = [&](bool touches) {
            Pool game({}, hasHadLesson);
            game.Run(1);
            game.Choose("Time");
            game.Run(2);
            if (!hasHadLesson) game.Swim(Hand(game), [] { return Vec2{1, -0.3f}; }, 0.3);
            ClearThePool(game);
            const auto& hint = game.Get<Game::Tutorial::IdleHint>("/Controls");
            int shown = 0;
            for (int tries = 0; tries < 20; ++tries) {
                const Vec2 beside = game.Head() + Vec2{-3, 1.5f};
                const Vec2 onWater = Engine::Camera::Main()->WorldToScreen(beside);
                touches ? game.Press(onWater) : game.Frame();
                game.Run(tries % 2 ? 0.05 : 0.9);
                shown += hint.Shown().point && hint.Shown().point->object->name == "Stick";
                touches ? game.Release() : game.Frame();
            }
            if (touches) EXPECT_GE(shown, 8);
            return game.Head();
        };
        EXPECT_LT(Distance(headAfter(true), headAfter(false)), 0.1);
    }
}

TEST(Snake, AThumbThatHasWaitedForTheJoystickSteers) {
    const auto headAfter = [](Vec2 thumb, Vec2 push) {
        Pool game;
        game.Run(1);
        game.Press(thumb, 2);
        game.Run(1);
        game.Choose("Time");
        game.Run(0.1);
        game.Move(thumb + push, 2);
        game.Run(2);
        return game.Head();
    };
    const Vec2 beside{175, 165}, onModeButton{205, 165};
    for (const Vec2 thumb : {beside, onModeButton})
        EXPECT_LT(headAfter(thumb, {-90, -30}).x, headAfter(thumb, {-2, 0}).x - 1) << thumb.x;
}

TEST(Snake, AnOpenLessonHoldsHerBackOnlyInTheTimedMode) {
    Pool game({}, false);
    game.Run(1);
    game.Get<Engine::Button>("/Modes/Score").SetInteractable(true);
    game.Choose("Score");
    game.Run(1.5); // the jump's glide is over
    const Vec2 landed = game.Head();
    game.Run(1);
    EXPECT_GT(Distance(landed, game.Head()), 2);
    EXPECT_FALSE(Preferences::Has("SnakeTutorial"));
}

TEST(Snake, TheSavedCountHasItsLimitsAndMayBeDamaged) {
    using Stored = std::variant<int, std::string>;
    for (const auto& [stored, asked, next] :
         {std::tuple{Stored(15), 15, 20}, {20, 20, 20}, {0, 5, 10}, {"many", 5, 10}, {2000000, 5, 10}}) {
        Pool game({.store = {{"SnakeCount", stored}}});
        game.Touch("/Modes/Time");
        game.Get<Engine::Button>("/Modes/Duel").Click(); // a second finger, too late
        EXPECT_EQ(std::ssize(game.Rings().Lifebuoys()), asked);
        game.WaitForLanding();
        EXPECT_EQ(game.Spawner().Players().size(), 1u);
        while (!game.IsOver()) Feed(game, game.Me(), 1);
        EXPECT_EQ(Preferences::GetInt("SnakeCount"), next);
    }
}

TEST(Snake, WhoDoesNothingLosesAtTheEdge) {
    for (const char* mode : {"Time", "Duel", "Crowd"}) {
        SCOPED_TRACE(mode);
        Pool game;
        game.Choose(mode);
        ASSERT_TRUE(game.RunUntil([&] { return game.IsOver(); }, 40));
        EXPECT_EQ(KOZ::AudioController::GetGroup(KOZ::StreamGroup::VOICE)->GetAllPlaying().size(), 1u)
            << "comfort ends the hint";
        ExpectLoss(game);
        EXPECT_FALSE(Preferences::Has("SnakeCount"));
        game.Run(5);
        EXPECT_EQ(Diamonds(), 10);
    }
}

TEST(Snake, WhoHesitatesIsShownTheJoystickAndHasTimeToFindIt) {
    for (const char* mode : {"Time", "Crowd"}) {
        SCOPED_TRACE(mode);
        Pool game({.seed = 4}); // no bot gets at her
        game.Choose(mode);
        const auto& hint = game.Get<Game::Tutorial::IdleHint>("/Controls");
        EXPECT_TRUE(game.RunUntil([&] { return bool(hint.Shown().point); }, 2.5));
        game.Run(16);
        ASSERT_FALSE(game.IsOver());

        const int before = game.Me().Scores();
        Hand hand(game);
        for (int tries = 0; tries < 12 && game.Me().Scores() == before; ++tries) {
            ASSERT_TRUE(game.RunUntil([&] { return bool(hint.Shown().point); }, 5));
            const Engine::Spot from(*hint.Shown().point->object);
            const Vec2 to = Engine::Spot(*hint.Shown().to->object).screen + Vec2{4, 3}; // about there
            hand.Press(from);
            hand.Steer(to);
            game.Run(0.7);
            hand.Release();
        }
        EXPECT_GT(game.Me().Scores(), before) << "the hand shows the way to a lifebuoy";
        EXPECT_FALSE(game.IsOver());
    }
}

TEST(Snake, WhoFollowsTheHandHasItBackBeforeAnEdge) {
    Pool game;
    game.Choose("Score");
    const auto isShown = [&] { return bool(game.Get<Game::Tutorial::IdleHint>("/Controls").Shown().point); };
    game.Run(20); // now she no longer turns by herself
    game.Me().transform->SetPosition({});
    ASSERT_TRUE(game.RunUntil(isShown, 1));
    game.Press("Stick");
    game.Move(game.Stick({1, 0}));
    game.Run(0.7);
    game.Release();
    game.Me().transform->SetPosition({12, 0});
    EXPECT_TRUE(game.RunUntil(isShown, 1.2));
}

TEST(Snake, WhoLetsGoByACornerIsTurnedBackIntoThePool) {
    for (const float side : {-1.f, 1.f}) {
        for (const Vec2 way : {Vec2{side, 0}, Vec2{0, side}, Vec2{0, -side}}) {
            Pool game;
            game.Choose("Score");
            game.Swim(Hand(game), [&] { return Vec2{-way.y, -way.x}; }, 0.5);
            game.Swim(Hand(game), [&] { return way; }, 0.5);
            game.Me().transform->SetPosition(Vec2{side * 12, std::copysign(way.x == 0 ? 5.f : 7.5f, side)});
            game.Run(10);
            EXPECT_FALSE(game.IsOver()) << side << ": " << way.x << ", " << way.y;
        }
    }
}

TEST(Snake, AKnockTurnsHerToNoEdge) {
    Pool game;
    game.Choose("Score");
    game.Run(1); // she has glided to where she may steer
    game.Me().transform->SetPosition(Vec2{-12, -7.5f});
    game.Swim(Hand(game), [] { return Vec2{1, 0.01f}; }, 1);
    game.Me().transform->Move({0, -0.1f}); // as a lifebuoy does
    game.Run(3);
    EXPECT_NEAR(game.Head().y, -7.5f, 0.3f);
}

TEST(Snake, TheEdgeWarnsHerBeforeItPutsHerOutAndThenSheIsSeenThere) {
    Pool game;
    game.Choose("Time");
    const Object& warning = *game.Me().object->FindBelow("EdgeWarning");
    const Ref<Object> doll = game.Me().object->FindBelow("Doll");
    EXPECT_EQ(warning.transform->Scale().x, 0) << "she lands far from every edge";
    double warned = 0;
    game.Swim(Hand(game), [&] {
        if (!warned && warning.transform->Scale().x > 0) warned = game.Played();
        return Vec2{1, 0};
    });
    ASSERT_GT(warned, 0);
    EXPECT_GT(game.Played() - warned, 1);
    EXPECT_FALSE(game.Me().IsShown());
    game.Run(2);
    EXPECT_TRUE(doll->IsShown());
    EXPECT_LT(Distance(doll->transform->Position(), game.Me().transform->Position()), 2);
    EXPECT_EQ(Mood(*doll), "snake_dazed*");
}

TEST(Snake, WhoPushesOneWayFromTheStartHasTimeToLook) {
    for (const auto& [way, least] :
         {std::pair{Vec2{1, -0.35f}, 9}, {Vec2{-1, -0.35f}, 9}, {Vec2{0.1f, 1}, 5}, {Vec2{0, -1}, 5}}) {
        Pool game;
        game.Choose("Score");
        const double start = game.Played();
        game.Swim(Hand(game), [&] { return way; });
        EXPECT_GT(game.Played() - start, least) << way.x << ", " << way.y;
    }
}

TEST(Snake, TheTimedModeIsLostAfterAMinute) {
    Pool game;
    game.Choose("Time");
    const double start = game.Played();
    game.Swim(Hand(game), [&] { return Circling(game); });
    EXPECT_NEAR(game.Played() - start, 59, 1);
    EXPECT_EQ(Mood(game["Doll"]), "snake_lose");
    ExpectLoss(game);
    EXPECT_TRUE(DoubleRewardAndLeave(game, "WaterClubLocation"));
    EXPECT_EQ(Diamonds(), 20);
}

TEST(Snake, TheScoreGameIsWonAtTheEdgeAndAfterTwoMinutes) {
    for (const bool steers : {false, true}) {
        Pool game;
        game.Choose("Score");
        const double start = game.Played();
        if (steers) game.Swim(Hand(game), [&] { return Circling(game); });
        ASSERT_TRUE(game.RunUntil([&] { return game.IsOver(); }, 40));
        EXPECT_EQ(game.Played() - start > 118, steers);
        EXPECT_EQ(Mood(game["Doll"]), "snake_win");
        EXPECT_EQ(game.Rings().Lifebuoys().size(), 20u);
        const int reward = Paid(game);
        ASSERT_EQ(Saved("Snake_By_Score").size(), 1u);
        EXPECT_EQ(std::max(Saved("Snake_By_Score")[0].Result, 10), reward);
    }
}

TEST(Snake, PaysThirtyAtMost) {
    Pool game;
    auto& saver = game.Get<SaveResult>("/Game");
    saver.Start(saver.Save(GameType::ScoreGame, {"Lina", 44, -1}, 2));
    EXPECT_EQ(Diamonds(), 30);
    EXPECT_EQ(Saved("Snake_By_Score").at(0).Result, 44);
}

TEST(Snake, HerOwnTailCutsOnlyInTheModesWithoutBots) {
    struct Case {
        const char* mode;
        int lifebuoys;
        float turn; // degrees a second
        bool cuts;
    };
    // The first two are at her back whenever she turns round.
    for (const auto& [mode, lifebuoys, turn, cuts] :
         {Case{"Score", 10, 100, true}, {"Duel", 10, 100, false}, {"Score", 2, 300, false}}) {
        Pool game;
        game.Choose(mode);
        for (const auto& snake : game.Spawner().Players())
            if (snake.Get() != &game.Me()) snake->Stop();
        game.Run(1);
        game.Me().transform->SetPosition({0, 8}); // a long way before her
        Feed(game, game.Me(), lifebuoys);
        game.Run(3);
        ASSERT_GE(game.Me().Scores(), lifebuoys + 1);
        ASSERT_FALSE(game.IsOver()) << "many at once must not cut her";
        game.Swim(Hand(game), [&] { return Engine::Rotated({0, -1}, float(game.Played()) * turn); }, 9);
        EXPECT_EQ(game.IsOver(), cuts) << mode << ", " << lifebuoys;
    }
}

TEST(Snake, ATailOfOneLifebuoyCutsToo) {
    Pool game;
    game.Choose("Duel");
    ClearThePool(game);
    BasePlayer& bot = *game.Spawner().Players().at(1);
    bot.Stop();
    game.Me().Stop();
    game.Run(1);
    bot.transform->SetPosition({5, 0});
    game.Me().transform->SetPosition({-5, 0});
    const auto ring = game.Rings().Lifebuoys().front();
    Feed(game, bot, 1);
    game.Run(0.5);
    ASSERT_EQ(bot.Scores(), 2);
    bot.CheckPosition();
    game.Me().transform->SetPosition(ring->transform->Position());
    game.Run(0.2);
    EXPECT_TRUE(game.IsOver());
}

TEST(Snake, ABotGathersAndIsNeverHerTwin) {
    Pool game({.seed = 2, .character = "Rami"}); // the scene's opponent
    game.Choose("Duel");
    const auto bot = game.Spawner().Players().at(1);
    EXPECT_NE(bot->GetCharacter(), Character::Rami);
    game.Me().Stop();
    game.Me().ActivateCollider(false);
    game.Run(40);
    EXPECT_GT(bot->Scores(), 18) << "it doesn't circle on one spot";
    EXPECT_FALSE(game.IsOver()) << "it keeps off the edge";
}

TEST(Snake, ABotBendsAwayFromASnakeAhead) {
    // The same game twice; she waits once on the bot's way, and once out of its feelers' reach.
    const auto headingAfter = [](bool isFelt) {
        Pool game;
        game.framesPerSecond = 60; // in each of them it bends a little
        game.Choose("Duel");
        game.Run(1);
        game.Me().Stop();
        Engine::Transform& bot = *game.Spawner().Players().at(1)->transform;
        const auto heading = [&] {
            const Vec2 before = bot.Position();
            game.Frame();
            return (Vec2(bot.Position()) - before).Normalized();
        };
        game.Me().ActivateCollider(false);
        EXPECT_TRUE(game.RunUntil([&] { return heading().y < -0.5f; })) << "it bends most on its way down";
        game.Me().transform->SetPosition(Vec2(bot.Position()) + heading() * 2);
        game.Me().ActivateCollider(isFelt);
        game.Run(0.25);
        return heading();
    };
    EXPECT_GT(std::abs(SignedAngle(headingAfter(true), headingAfter(false))), 15);
}

TEST(Snake, ALifebuoyThatTwoTouchAtOnceGoesToOne) {
    Pool game;
    game.Choose("Duel");
    game.Run(1);
    int taken = 0;
    for (float x = -0.6f; const auto& snake : game.Spawner().Players()) {
        snake->Stop();
        snake->transform->SetPosition({std::exchange(x, -x), 0});
        snake->AddtoTail.Add(snake.Get(), [&] { ++taken; });
    }
    ClearThePool(game);
    game.Rings().Lifebuoys().front()->transform->SetPosition({});
    game.Run(0.1);
    EXPECT_EQ(taken, 1);
}

TEST(Snake, TheTableHasTheLongestFirstAndIsOnePickUpLate) {
    Pool game;
    game.Choose("Duel");
    ClearThePool(game);
    const auto bot = game.Spawner().Players().at(1);
    bot->Stop();
    game.Me().ActivateCollider(false);
    for (int ring = 0; ring < 3; ++ring) {
        Feed(game, *bot, 1);
        game.Run(0.7);
    }
    const Object& first = *game["Rows"].Children().front();
    EXPECT_EQ(first.FindBelow("Name")->Get<Engine::Label>()->text, "Rami");
    EXPECT_TRUE(first.GetBelow<Engine::UiSkeleton>()->GetSkeleton().GetSkin())
        << "his head, for who can't read";
    EXPECT_EQ(first.FindBelow("Score")->Get<Engine::Label>()->text, Text(bot->Scores() - 1));
}

TEST(Snake, WhoOutlastsTheBotsWins) {
    for (const auto& [mode, list] :
         {std::pair{"Duel", "Snake_PlayWithBot_Score"}, {"Crowd", "Snake_Multiplayer_Score"}}) {
        bool hasWon = false;
        for (int seed = 1; seed <= 6 && !hasWon; ++seed) {
            Pool game({.seed = seed});
            game.Choose(mode);
            const auto& table = game.Get<Engine::Rectangle>("Table");
            const float row = table.Size().y / float(game.Spawner().Players().size());
            Gather(game);
            hasWon = game.IsOver() && game.Me().IsShown();
            if (!hasWon) continue;
            EXPECT_EQ(game.Spawner().Players().size(), 1u);
            EXPECT_EQ(table.Size().y, row);
            const int reward = Paid(game);
            EXPECT_EQ(reward, std::clamp(Saved(list).at(0).Result, 10, 30));
        }
        EXPECT_TRUE(hasWon) << mode;
    }
}

TEST(Snake, SwimsAsFastAtEveryFrameRate) {
    std::vector<float> ways;
    for (const int rate : {30, 60, 120}) {
        Pool game;
        game.Choose("Time");
        game.Run(1);
        const Vec2 start = game.Head();
        for (int frame = 0; frame < 2 * rate; ++frame) game.Frame(1.0 / rate);
        ways.push_back(Distance(start, game.Head()));
    }
    EXPECT_GT(ways[1], 4);
    EXPECT_NEAR(ways[0], ways[1], 0.1);
    EXPECT_NEAR(ways[2], ways[1], 0.1);
}

TEST(Snake, IsEnteredFromTheClubAndCanBeLeftWhileSwimming) {
    Location::RealClub club(LocationType::WATER_CLUB);
    auto& ana = club.Bring("/Zones/River/Entrance");
    ASSERT_TRUE(club.Carry(ana, "/Zones/River/Entrance"));
    club.Touch("/Club/PlayButton/Holder/Face");
    ASSERT_TRUE(club.RunUntilScene("Snake"));
    club.Touch("/Modes/Time");
    club.Run(6);
    EXPECT_TRUE(KOZ::AudioController::IsSoundPlaying("WaterSwim"));
    club.Tap("/Frame/Exit/Safe/Back");
    EXPECT_TRUE(club.RunUntilScene("WaterClubLocation"));
    EXPECT_FALSE(KOZ::AudioController::IsSoundPlaying("WaterSwim"));
}

TEST(Snake, TheViewKeepsItsHeightInPlayWhenTheWindowChanges) {
    Pool game({}, false); // she waits for the first touch
    game.Run(1);
    game.Choose("Time");
    game.Run(6);
    const Engine::Camera& camera = game.Get<Engine::Camera>("/Frame/Camera");
    const float inPlay = camera.halfHeight;
    Engine::Display::Resize(1024, 768);
    EXPECT_FLOAT_EQ(camera.halfHeight, inPlay) << "a higher view looks past the pool's ends";
    Engine::Display::Resize(1280, 720);
}

TEST(Snake, ClockBarAndMapKeepApartAlsoOnAnAlmostSquareScreen) {
    for (const auto& [width, height] : {std::pair(1280, 720), {1088, 906}, {900, 900}}) {
        SCOPED_TRACE(width);
        Engine::Screen::Resize(width, height);
        Pool game;
        game.Choose("Time");
        const auto edges = [&](const std::string& thing) {
            const auto corners = game.Get<Engine::Rectangle>("/Displays/Safe/" + thing).WorldCorners();
            return std::pair(corners[0].x, corners[2].x);
        };
        EXPECT_LT(edges("Clock").second, edges("Bar").first);
        EXPECT_LT(edges("Bar").second, edges("Map/Frame").first);
    }
    Engine::Screen::Resize(1280, 720);
}

TEST(Snake, DISABLED_Fairness) {
    for (const auto& [mode, leastWins] : {std::pair{"Duel", 8}, {"Crowd", 5}}) {
        std::printf("%s\n", mode);
        Engine::Fairness fairness;
        const auto tryOut = [&](const char* player, const std::function<void(Pool&, int seed)>& play) {
            return fairness.Try(player, [&](int seed) {
                Pool game({.seed = seed});
                game.Choose(mode);
                const double start = game.Played();
                play(game, seed);
                return Engine::Fairness::Match{game.IsOver() && game.Me().IsShown(), game.Played() - start,
                                               Paid(game)};
            });
        };
        tryOut("exact", [](Pool& game, int) { Gather(game); });
        const auto clumsy = tryOut("clumsy", [](Pool& game, int seed) {
            game.Swim(Hand::Clumsy(game, seed), [&] { return game.Gathering(); });
        });
        const auto chasing =
            tryOut("chasing", [](Pool& game, int) { game.Swim(Hand(game), [&] { return game.Chasing(); }); });
        tryOut("hasty", [](Pool& game, int seed) {
            std::mt19937 chance{unsigned(seed)};
            double next = 0;
            Vec2 push;
            game.Swim(Hand(game), [&] {
                if (game.Played() >= next) {
                    next = game.Played() + 0.3 + double(chance() % 10) / 10;
                    push = Engine::Rotated({1, 0}, float(chance() % 360));
                }
                return push;
            });
        });
        const auto idle =
            tryOut("idle", [](Pool& game, int) { game.RunUntil([&] { return game.IsOver(); }, 130); });
        EXPECT_GE(chasing.wins, leastWins) << mode;
        EXPECT_LE(idle.diamonds, std::min(chasing.diamonds, clumsy.diamonds)) << mode;
    }
}
