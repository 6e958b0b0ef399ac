#include "Pitch.h"

using namespace Game::SportClub::Soccer::Scripts;

namespace {

/// Holds the three where they are told, so that only the opponent's mind is at work.
struct Board : Pitch {
    explicit Board(const char* difficulty) : Pitch(7, difficulty) {
        for (const char* thing : {"/Ball", "/Player", "/Enemy"}) Get<Engine::Body>(thing).SetEnabled(false);
    }
    void Set(float player, Vec2 ball, float enemy) {
        (*this)["/Player"].transform->SetX(player);
        (*this)["/Enemy"].transform->SetX(enemy);
        PutBall({ball, 0});
        Frame(2 * Time::stepLength); // so that she decides
    }
    InputSystems::AiInputSystem& Mind() const { return Get<InputSystems::AiInputSystem>("/Enemy"); }
};

} // namespace

TEST(SoccerOpponent, RunsAsBallAndDifficultySay) {
    struct Case {
        const char* what;
        float difficulty, player;
        Vec2 ball;
        float enemy, input;
    };
    const Case cases[] = {
        {"leaves the other half alone", 0.33f, -4, {-1, 0}, -0.1f, 0},
        {"attacks a near ball", 0.34f, -4, {-1, 0}, -0.1f, -1},
        {"but no farther one", 0.6f, -4, {-1, 0}, 0.1f, 0},
        {"until she is at her best", 0.7f, -4, {-1, 0}, 0.9f, -1},
        {"goes for a ball in her half", 0, -4, {1, 0}, 3, -1},
        {"stops at it", 0, -4, {1, 0}, 1.4f, 0},
        {"follows one behind her", 0, -4, {3, 0}, 1, 1},
        {"falls back from a high one", 0, 0, {1, 1.9f}, 2, 1},
        {"goes to her half when it is behind the player", 1, -3, {-4, 0}, -1, 1},
    };
    Board game("0");
    for (const Case& test : cases) {
        GameDifficulty().SetDifficulty(test.difficulty);
        game.Set(test.player, test.ball, test.enemy);
        EXPECT_EQ(game.Mind().HorizontalInput(), test.input) << test.what;
    }
}

TEST(SoccerOpponent, GuardsHerGateFromASecondAfterTheKickOff) {
    Board game("0");
    game.Set(-4, {1, 1.6f}, 3);
    EXPECT_EQ(game.Mind().HorizontalInput(), -1);
    game.Run(1.1);
    EXPECT_EQ(game.Mind().HorizontalInput(), 1);
    game.Set(-4, {1, 1.6f}, game.At("/Field/Defence").x - 0.05f);
    EXPECT_EQ(game.Mind().HorizontalInput(), 0);
    EXPECT_EQ(game.Get<DirectionFlipper>("/Enemy/Doll").GetDirection(), Direction::Left);
}

TEST(SoccerOpponent, WaitsAtOneSpotOfHerHalfAfterTheOther) {
    Pitch game;
    game.Get<Engine::Body>("/Ball").SetEnabled(false);
    game.PutBall({-4, 0, 0});
    const auto& mind = game.Get<InputSystems::AiInputSystem>("/Enemy");
    const auto runs = [&] { return mind.HorizontalInput() != 0; };
    for (int spot = 0; spot < 3; ++spot) {
        game.Frame();
        ASSERT_TRUE(game.RunUntil([&] { return !runs(); }, 3));
        EXPECT_GT(game.At("/Enemy").x, game.At("/Field/Center").x - 0.1f);
        EXPECT_LT(game.At("/Enemy").x, game.At("/Field/Defence").x + 0.1f);
        EXPECT_FALSE(game.RunUntil(runs, 1.9));
        EXPECT_EQ(game.Get<DirectionFlipper>("/Enemy/Doll").GetDirection(), Direction::Left);
        ASSERT_TRUE(game.RunUntil(runs, 3.2));
    }
}

TEST(SoccerOpponent, KicksEveryTwoSecondsAndAtHerBestHigh) {
    Board game("0");
    int forward = 0, up = 0;
    game.Set(-4, {-3, 0}, 2);
    game.Run(2.1);
    game.Mind().OnForwardKick.Add(&game.Mind(), [&] { ++forward; });
    game.Mind().OnUpKick.Add(&game.Mind(), [&] { ++up; });
    game.Set(-4, {1, 0}, 2);
    game.Run(3);
    EXPECT_EQ(std::pair(forward, up), std::pair(2, 0));
    GameDifficulty().SetDifficulty(1);
    game.Run(3);
    EXPECT_EQ(std::pair(forward, up), std::pair(2, 2));
}
