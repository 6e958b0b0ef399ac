#include "Player.h"

#include "Diamonds.h"
#include "Fairness.h"

using namespace Game::WaterClub::Volleyball::Scripts;
using Engine::Fairness;

namespace {

using Child = std::function<void(Play& game, int seed)>;

Fairness::Match OneMatch(int seed, const Child& child) {
    Play game({.scene = "Volleyball", .store = {{Engine::diamondsKey, 0}}, .seed = seed});
    game.RunUntil([&] { return game.Get<GameLogic>("/Game").InGame(); });
    const double start = game.Played();
    child(game, seed);
    EXPECT_TRUE(HasEnded());
    return {game.Get<Score>("/UI/Canvas/Safe/Score").PlayerScore() == 3, game.Played() - start,
            Engine::Diamonds()};
}

/// Pushes an arrow for a moment, then another, or none.
void Push(Play& game, int seed) {
    std::mt19937 chance{unsigned(seed)};
    double next = 0;
    float way = 0;
    RunMatch(game, Hand(game), [&] {
        if (game.Played() >= next) {
            next = game.Played() + std::uniform_real_distribution(0.1, 0.6)(chance);
            way = float(std::uniform_int_distribution(-1, 1)(chance));
        }
        return way;
    });
}

} // namespace

TEST(Volleyball, DISABLED_Fairness) {
    Fairness fairness;
    const auto tryAs = [&](const char* name, const Child& child) {
        return fairness.Try(name, [&](int seed) { return OneMatch(seed, child); });
    };
    tryAs("exact", [](Play& game, int) { PlayMatch(game, Hand(game), true); });
    const auto clumsy =
        tryAs("clumsy", [](Play& game, int seed) { PlayMatch(game, Hand::Clumsy(game, seed), true); });
    const auto chasing = tryAs("chasing", [](Play& game, int) { Chase(game); });
    tryAs("hasty", Push);
    const auto idle = tryAs("idle", [](Play& game, int) { game.RunUntil(HasEnded, 600); });

    EXPECT_GE(chasing.wins, 8);
    EXPECT_LE(idle.diamonds, std::min(chasing.diamonds, clumsy.diamonds));
}
