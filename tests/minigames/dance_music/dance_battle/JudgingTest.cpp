/*
 * Checks which random moves a provider hands out and how the judge compares presses with a move.
 * The tests build their objects from one short JSON instead of a scene. The judging test writes a
 * sign for each event, so a verdict that is missing, doubled or in the wrong order shows as a
 * different string.
 */
#include "minigames/dance_music/dance_battle/core/InputsHandler.h"

#include "Play.h"

#include <set>

namespace Game::RurerEdar::DanceBattle::Scripts {
namespace {

using Engine::Play;

constexpr const char* dance = R"({ "namespace": "Game.RurerEdar.DanceBattle",
    "Usual": { "ActionsFactory": { "maxActionID": 3 }, "ActionsProvider": { "actionsFactory": "." } },
    "Pairs": { "ActionsFactory": { "doubleActionProbability": 2 }, "ActionsProvider": { "actionsFactory": "." } } })";

TEST(Moves, EveryFourthIsAPairOfTwoKindsBelowTheHighest) {
    Play game(dance);
    auto& moves = game.Get<ActionsProvider>("Usual");
    const ActionRef late = moves.GetAction(999);
    int pairs = 0;
    std::set<int> alone, paired;
    for (int index = 0; index < 1000; ++index) {
        const std::vector<int>& ids = moves.GetAction(index)->IDs;
        (ids.size() == 1 ? alone : paired).insert(ids.begin(), ids.end());
        if (ids.size() == 1) continue;
        ++pairs;
        EXPECT_NE(ids[0], ids[1]);
    }
    // With a chance of one in four, the count of 1000 draws has a deviation of about 14, so 50
    // leaves ample room for luck.
    EXPECT_NEAR(pairs, 250, 50);
    EXPECT_EQ(alone, (std::set{0, 1, 2, 3}));
    EXPECT_EQ(paired, (std::set{0, 1, 2}));
    // Move 999 was asked for before those below it. It must still be the same object, so moves are
    // kept by index.
    EXPECT_EQ(moves.GetAction(999), late);
}

TEST(Moves, TheFirstIsNeverAPair) {
    Play game(dance);
    EXPECT_EQ(game.Get<ActionsProvider>("Pairs").GetAction(0)->IDs.size(), 1u);
    EXPECT_EQ(game.Get<ActionsProvider>("Pairs").GetAction(1)->IDs.size(), 2u);
}

TEST(Judging, TellsRightFromWrong) {
    const struct {
        std::vector<int> move, presses;
        double pause; // s after each press
        std::string verdicts;
    } cases[] = {
        {{1, 3}, {3, 1}, 0.2, "+"},     {{1, 3}, {1, 3}, 0, "+"}, {{1, 3}, {3}, 0, "-"},
        {{1, 3}, {3, 3}, 0, "-"},       {{1, 3}, {2}, 0, "-"},    {{1, 3}, {3, 1}, 0.3, "--"},
        {{1, 3}, {2, 3, 1}, 0.2, "-+"}, {{2}, {0, 2}, 1, "-+"},   {{2}, {}, 0, ""},
    };
    for (const auto& row : cases) {
        Play game(dance);
        InputsHandler judge(game.Get<ActionsProvider>("Usual"));
        std::string verdicts;
        judge.OnSucceededInput.Add(&judge, [&](ActionRef) { verdicts += '+'; });
        // The same move is set again after a fault, so the next press is judged afresh: for {1, 3}
        // the press 2 gives "-", then 3 and 1 give "+".
        judge.OnWrongInput.Add(&judge, [&](ActionRef move) {
            verdicts += '-';
            judge.SetAction(move);
        });
        judge.Handle(0); // no move yet
        judge.SetAction(std::make_shared<ActionDanceBattle>(ActionDanceBattle{row.move}));
        for (const int id : row.presses) {
            judge.Handle(id);
            game.Run(row.pause);
        }
        // Half a pair fails only by waiting: the lone 3 gets its "-" within this second.
        game.Run(1);
        EXPECT_EQ(verdicts, row.verdicts) << "case " << &row - cases;
    }
}

} // namespace
} // namespace Game::RurerEdar::DanceBattle::Scripts
