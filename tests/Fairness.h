#pragma once

#include <functional>
#include <gtest/gtest.h>
#include <random>

namespace Engine {

/// Twenty matches of each kind of player, with seeds to which nobody has tuned the game: they are new each
/// time, unless FOURCLUBS_SEED names the first one. Prints a table.
///
///     Fairness fairness;
///     const auto chasing = fairness.Try("chasing", [](int seed) { return Fairness::Match{...}; });
///     EXPECT_GE(chasing.wins, 8);
///
/// It takes minutes. So its tests are called `DISABLED_Fairness` and run by hand, with
/// --gtest_also_run_disabled_tests.
class Fairness {
public:
    struct Match {
        bool isWon;
        double seconds;
        int diamonds;
    };
    struct Sum {
        int wins = 0;
        double seconds = 0;
        int diamonds = 0;
    };

    Fairness() {
        std::printf("20 matches, first seed %d\n%-10s %5s %10s %10s\n", firstSeed, "player", "wins",
                    "seconds", "diamonds");
    }
    Sum Try(const char* player, const std::function<Match(int seed)>& play) {
        Sum sum;
        for (int seed = firstSeed; seed < firstSeed + matches; ++seed) {
            const Match match = play(seed);
            sum.wins += match.isWon;
            sum.seconds += match.seconds;
            sum.diamonds += match.diamonds;
        }
        std::printf("%-10s %5d %10.1f %10.1f\n", player, sum.wins, sum.seconds / matches,
                    double(sum.diamonds) / matches);
        std::fflush(stdout);
        return sum;
    }

private:
    static constexpr int matches = 20;
    static int FirstSeed() {
        const char* named = std::getenv("FOURCLUBS_SEED");
        return named ? std::atoi(named) : int(std::random_device()() % 100000);
    }

    int firstSeed = FirstSeed();
};

} // namespace Engine
