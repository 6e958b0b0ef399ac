#include "Child.h"

#include "metagame/minigame_frame/scores/ScoreService.h"
#include "minigames/water/gun/Player.h"
#include "minigames/water/ice_cream/Player.h"
#include "minigames/water/slide/Race.h"
#include "minigames/water/snake/Pool.h"
#include "minigames/water/volleyball/Player.h"

namespace LongWay {

using Engine::Hand;

static void ShootWater(Child& child) {
    using namespace Game::WaterClub::WaterGun::Scripts;
    constexpr double untilTired = 70; // s; the last level has no end
    Spray(child, Hand(child), untilTired);
    child.Await("the end of the round", [] { return !Rules().IsEnabled(); }, 60);
    child.account[Row::Score("WaterGun_Score")] = Rules().Score();
    child.TakeReward();
}

static void MakeIceCream(Child& child) {
    Hand hand(child);
    IceCream::Build(child, hand, std::size(IceCream::slots));
    IceCream::Serve(child, hand);
    child.TakeReward();
}

static void PlayVolleyball(Child& child) {
    Game::WaterClub::Volleyball::Scripts::PlayMatch(child, Hand(child), true);
    child.TakeReward();
}

static void Slide(Child& child) {
    Game::WaterSlide::RacePlayer player(child);
    player.AwaitStart();
    player.Chase(Hand(child), {"Boost", "Diamond"});
    child.TakeReward();
}

static void GatherLifebuoys(Child& child) {
    constexpr auto times = "Snake_Time_Score";
    ZudoZizo::Snake::PoolPlayer player(child);
    child.Run(2);
    player.Choose("Time");
    child.Run(2);
    player.Swim(Hand(child), [] { return Vec2{1, -0.3f}; }, 0.3); // as the hand shows
    player.Swim(Hand(child), [&] { return player.Gathering(); });
    child.Await("the end panel", [] { return bool(World::FindObject("Continue")); });
    for (const auto& time : Game::Scripts::GameScore::ScoreService(times).ProvideScore())
        child.account[Row::Score(times)] = time.Result;
    child.TakeReward();
}

std::vector<Visit> WaterVisits() {
    return {{"Splash", "WaterGun", ShootWater},
            {"Lagoon", "IceCreamCreation", MakeIceCream},
            {"Courts", "Volleyball", PlayVolleyball},
            {"Slides", "WaterSlide", Slide},
            {"River", "Snake", GatherLifebuoys}};
}

} // namespace LongWay
