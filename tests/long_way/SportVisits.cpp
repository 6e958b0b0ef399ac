#include "Child.h"

#include "minigames/sport/bowling/Alley.h"
#include "minigames/sport/gymnastics/Arena.h"
#include "minigames/sport/hoops/Race.h"
#include "minigames/sport/soccer/Pitch.h"
#include "minigames/sport/stack_jump/Tower.h"
#include "minigames/sport/tennis/Court.h"

namespace LongWay {

using Engine::Hand;

static void Bowl(Child& child) {
    Game::Bowling::AlleyPlayer player(child);
    child.Await("the lane", [&] { return player.IsOn(); });
    player.PlayMatch(Hand(child), [&] { return player.MiddleOfPins(); });
    child.account[Row::Score("Bowling_Score")] = player.Manager().GetScore(Game::Bowling::BowlerType::Player);
    child.TakeReward();
}

static void PlayTennis(Child& child) {
    Game::Tennis::CourtPlayer player(child);
    player.AwaitPlay();
    player.PlayMatch(Hand(child), [&] { return player.Swing(); });
    child.TakeReward();
}

static void JumpThroughHoops(Child& child) {
    Game::SportClub::Hoops::Scripts::RacePlayer player(child);
    player.PlayMatch(Hand(child), 0.9);
    child.Await("the end panel", Engine::HasEndPanel);
    child.account[Row::Score("Hoops_score")] = player.Player().Score();
    child.TakeReward();
}

static void ClimbPillows(Child& child) {
    constexpr int pastTheDiamonds = 30;
    Game::StackJump::TowerPlayer player(child);
    child.TapWhereShown();
    player.Climb(Hand(child), pastTheDiamonds);
    child.Await("her fall", Engine::HasEndPanel, 60);
    child.account[Row::Score("StackJump_Score")] = player.Score();
    child.TakeReward();
}

static void PlayFootball(Child& child) {
    Game::SportClub::Soccer::Scripts::PitchPlayer(child).PlayMatch(Hand(child));
    child.TakeReward();
}

static void DoGymnastics(Child& child) {
    SportClub::Gymnastics::ArenaPlayer(child).PlayRoutine(Hand(child));
    child.TakeReward();
}

/// The lesson leads into the first, and a hand shows the way to the second.
std::vector<Visit> SportVisits() {
    return {{"Bowling", "Bowling", Bowl},
            {"Fitting", "FittingScene", [](Child& child) { child.DressUp("Dress"); }},
            {"Tennis", "Tennis", PlayTennis},
            {"Hoops", "Hoops", JumpThroughHoops},
            {"Trampoline", "StackJump", ClimbPillows},
            {"Gymnastics", "Gymnastics", DoGymnastics},
            {"Football", "Soccer", PlayFootball}};
}

} // namespace LongWay
