#include "Fairness.h"
#include "Court.h"

using namespace Game::Tennis;
using Engine::Fairness, Engine::Hand;

namespace {

using Child = std::function<bool(Court& game, int seed)>;

Fairness::Match OneMatch(int seed, const Child& child) {
    Court game(seed);
    const double start = game.Played();
    EXPECT_TRUE(child(game, seed));
    return {game.Points("Player") == 7, game.Played() - start, Engine::Diamonds()};
}

/// Holds the finger where the ball is now.
bool Chase(Court& game, int) {
    return game.PlayMatch(Hand(game), [&] { return game.At("/Ball").x; });
}

/// Wipes to and fro, without looking.
bool Wipe(Court& game, int seed) {
    std::mt19937 chance{unsigned(seed)};
    double next = 0;
    float x = 0;
    return game.PlayMatch(Hand(game), [&] {
        if (game.Played() >= next) {
            next = game.Played() + std::uniform_real_distribution(0.1, 0.6)(chance);
            x = std::uniform_real_distribution(-12.f, 12.f)(chance);
        }
        return x;
    });
}

} // namespace

TEST(Tennis, DISABLED_Fairness) {
    Fairness fairness;
    const auto tryAs = [&](const char* name, const Child& child) {
        return fairness.Try(name, [&](int seed) { return OneMatch(seed, child); });
    };
    tryAs("exact", [](Court& game, int) { return game.PlayMatch(Hand(game), [&] { return game.Swing(); }); });
    tryAs("clumsy", [](Court& game, int seed) {
        return game.PlayMatch(Hand::Clumsy(game, seed), [&] { return game.Swing(); });
    });
    const auto chasing = tryAs("chasing", Chase);
    tryAs("hasty", Wipe); // there is no idle one: her serve is waited for
    EXPECT_GE(chasing.wins, 8);
}
