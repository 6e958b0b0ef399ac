#include "Fairness.h"
#include "Pitch.h"

using namespace Game::SportClub::Soccer::Scripts;
using Engine::Fairness, Engine::Hand;

TEST(Soccer, DISABLED_Fairness) {
    const auto matches = [](const char* difficulty, void (*play)(Pitch&, int seed)) {
        return [=](int seed) {
            Pitch game(seed, difficulty);
            const double kickOff = game.Played();
            play(game, seed);
            return Fairness::Match{game.Score().PlayerScore() > game.Score().EnemyScore(),
                                   game.Played() - kickOff, Diamonds()};
        };
    };
    constexpr auto playExactly = [](Pitch& game, int) { game.PlayMatch(Hand(game)); };
    constexpr auto lowest = "0", top = "1";

    Fairness fairness;
    const auto exact = fairness.Try("exact", matches(lowest, playExactly));
    const auto atTheTop = fairness.Try("at the top", matches(top, playExactly));
    fairness.Try("clumsy",
                 matches(lowest, [](Pitch& game, int seed) { game.PlayMatch(Hand::Clumsy(game, seed)); }));
    const auto chasing = fairness.Try("chasing", matches(lowest, [](Pitch& game, int) { game.Chase(); }));
    fairness.Try("hasty", matches(lowest, [](Pitch& game, int seed) { game.PushAnything(seed); }));
    fairness.Try("idle", matches(lowest, [](Pitch& game, int) { game.LookOn(); }));

    EXPECT_GE(chasing.wins, 8);
    EXPECT_LT(atTheTop.wins, exact.wins);
    EXPECT_LE(atTheTop.wins, 12); // also with FOURCLUBS_RATE=20
}
