#include "WholeClub.h"

namespace Location::SportClub {
namespace {

/// What it takes to play at a game place. Paths count from its zone.
struct Recipe {
    using Things = std::vector<std::string>;
    WishType wish;
    std::vector<Things> players; ///< what each one needs
    std::string startButton;     ///< if it has one
};
const std::vector<Recipe> recipes = {
    {WishType::PLAY_BOWLING, {{"Rack/Balls/Pink", "Mat/Top/RedShoes"}}, "Lane/Start/Face/Play"},
    {WishType::BADMINTON_RACKET, {{"Rack/PinkRacquet"}}},
    {WishType::TENNIS_RACQUET, {{"Paddles/RedPaddle"}, {"Paddles/BluePaddle"}}},
    {WishType::PLAY_BALL, {{"Rack/Orange"}, {}}},
    {WishType::RUGBY_BALL, {{"Pen/Left"}, {}}},
    {WishType::BASKET_BALL, {{"Basketball/Pen/Ball"}}},
};

void Follow(const Recipe& recipe, Wishing& club) {
    const std::string& zone = club.zone;
    if (recipe.wish == WishType::BADMINTON_RACKET)
        club.Carry(zone + "Rack/Shuttlecock", zone + "BallMachine");
    for (const Recipe::Things& things : recipe.players) {
        PersonageController& doll = club.ana.IsOnTaker() ? club.BringIntoZone(7) : club.ana;
        for (const std::string& thing : things) EXPECT_TRUE(club.Carry(zone + thing, doll)) << thing;
        EXPECT_TRUE(club.Carry(doll, club.goal));
    }
    if (recipe.startButton.empty()) return;
    club.Run(1);
    club.Touch(zone + recipe.startButton);
}

void Fulfil(Wishing& club) {
    const auto recipe = std::ranges::find(recipes, club.wish, &Recipe::wish);
    if (recipe != recipes.end() && club.goal.Get<ActivityTaker>()) return Follow(*recipe, club);
    if (const auto door = club.goal.Parent()->Find("Shut"); door && club.goal.Get<Activity>())
        club.Touch(door);
    club.Grant();
    if (club.wish == WishType::SCOOTER) EXPECT_TRUE(club.Carry(club.ana, club.zone + "HalfPipe"));
}

TEST(SportClub, EveryWishIsForSomethingInHerZoneAndCanBeFulfilled) {
    EXPECT_GT(ExpectEveryWishIsPaid(LocationType::SPORT_CLUB, Fulfil), 30u);
}

TEST(SportClub, DollsAndRewardsAppearOnFreeFloor) { ExpectPointsOnFreeFloor(LocationType::SPORT_CLUB); }

} // namespace
} // namespace Location::SportClub
