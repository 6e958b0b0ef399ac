/*
 * These tests check the score lists that ScoreService keeps as JSON text in Preferences, one key
 * for each list. Services are made anew for the same key and have to see what others stored there.
 * Covered are the order and length a handler gives a list, the exact text that is written, and
 * what remains when that text is damaged.
 */
#include "metagame/minigame_frame/scores/ScoreService.h"

#include "engine/device/Preferences.h"

#include <gtest/gtest.h>

using namespace Game::Scripts::GameScore;
namespace Preferences = Engine::Preferences;

struct ScoreLists : testing::Test {
    ScoreLists() { Preferences::Open(); }

    static std::vector<int> Results(const ScoreService& service) {
        std::vector<int> results;
        for (const Score& score : service.ProvideScore()) results.push_back(score.Result);
        return results;
    }
};

// The ordered lists hold four scores, and the newest is among them even if it is the worst. From
// 20, 50, 30, 40 the new 10 pushes out 20, which leaves 50, 40, 30, 10. Without a handler neither
// order nor length is touched, so all five stay as they were played.
TEST_F(ScoreLists, ANewScoreAlwaysGetsAPlace) {
    const auto higher = ScoreContainerHandlers::LeaderboardGameScoreHandler();
    const auto lower = ScoreContainerHandlers::LeaderboardGameTimeScoreHandler();
    const struct {
        ScoreContainerHandlers::Handler handler;
        std::vector<int> played, listed;
    } cases[] = {
        {higher, {}, {}},
        {higher, {20, 50, 30, 40, 10}, {50, 40, 30, 10}},
        {higher, {50, 40, 30, 20, 45}, {50, 45, 40, 30}},
        {lower, {30, 40, 35}, {30, 35, 40}},
        {nullptr, {3, 1, 2, 5, 4}, {3, 1, 2, 5, 4}},
    };
    for (const auto& one : cases) {
        Preferences::DeleteAll();
        // A new service for each score means that nothing can be carried over in the object; each
        // has to read what the one before it stored.
        for (int result : one.played)
            ScoreService("Scores", one.handler).RegisterScore(Score("Mira", result));
        // This service has no handler, so the order it shows was already made when the scores were
        // registered.
        EXPECT_EQ(Results(ScoreService("Scores")), one.listed);
    }
}

TEST_F(ScoreLists, KeepTheTextOfPlayersDevices) {
    // The text has to come back unchanged, with its Cyrillic letters unescaped and the odd name of
    // the GUID field, because lists stored earlier use it.
    const std::string saved =
        R"({"OwnerName":"Мира","Result":7,"<GUID>k__BackingField":"0f8fad5b-d9cb-469f-a165-70867728950e"})";
    Preferences::SetString("Hoops_score", R"({"Scores":[)" + saved + "]}");
    const Score score("Lina", -2);
    ScoreService("Hoops_score").RegisterScore(score);
    EXPECT_EQ(Preferences::GetString("Hoops_score"),
              R"({"Scores":[)" + saved + R"(,{"OwnerName":"Lina","Result":-2,"<GUID>k__BackingField":")" +
                  score.GUID + R"("}]})");
    EXPECT_NE(score.GUID, Score().GUID);
}

TEST_F(ScoreLists, DamageCostsOneListAndItsTextIsKept) {
    // The first text breaks off inside a name, the second isn't an object and the third has a word
    // where a number belongs. The fourth is well-formed, yet its entry is refused as well.
    for (const char* damaged :
         {R"({"Scores":[{"OwnerName":"Mi)", "[1,2]", R"({"Scores":[{"Result":"many"}]})",
          R"({"Scores":[{"OwnerName":"Mira","Result":2000000000,"<GUID>k__BackingField":""}]})"}) {
        Preferences::DeleteAll();
        const ScoreService bowling("Bowling_Score"), hoops("Hoops_score");
        hoops.RegisterScore(Score("Mira", 12));
        // Both services exist by now, so the damage has to be noticed when the score is registered
        // and not when a service is made.
        Preferences::SetString("Bowling_Score", damaged);

        bowling.RegisterScore(Score("Lina", 5));
        EXPECT_EQ(Results(bowling), std::vector{5}) << damaged;
        EXPECT_EQ(Results(hoops), std::vector{12});
        EXPECT_EQ(Preferences::GetString("Bowling_Score.damaged"), damaged);
    }
}

TEST_F(ScoreLists, WholeScoresOutliveADamagedOne) {
    const ScoreService bowling("Bowling_Score");
    for (int result : {7, 8, 9}) bowling.RegisterScore(Score("Mira", result));
    std::string text = Preferences::GetString("Bowling_Score");
    // The middle result turns from 8 into x, which breaks the JSON inside one entry. If the text
    // had no such place, replace would throw std::out_of_range and the test would fail.
    Preferences::SetString("Bowling_Score", text.replace(text.find(":8,"), 3, ":x,"));
    EXPECT_EQ(Results(bowling), (std::vector{7, 9}));
}
