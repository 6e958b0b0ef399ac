#pragma once

#include "WholeClub.h"

namespace Location::SportClub {

/// What it takes to play at a game place.
struct Recipe {
    using Things = std::vector<ActivityType>;
    WishType wish;
    std::vector<Things> players;  ///< what each one needs
    std::string startButton = ""; ///< if it has one; the path counts from its zone
};
inline const std::vector<Recipe> recipes = {
    {WishType::PLAY_BOWLING,
     {{ActivityType::BOWLING_BALL, ActivityType::BOWLING_SHOES}},
     "Lane/Start/Face/Play"},
    {WishType::BADMINTON_RACKET, {{ActivityType::BADMINTON_RACQUET}}},
    {WishType::TENNIS_RACQUET, {{ActivityType::TENNIS_RACQUET}, {ActivityType::TENNIS_RACQUET}}},
    {WishType::PLAY_BALL, {{ActivityType::FOOT_BALL}, {}}},
    {WishType::RUGBY_BALL, {{ActivityType::OVOID_BALL}, {}}},
    {WishType::BASKET_BALL, {{ActivityType::BASKETBALL_BALL}}},
};

inline void Follow(const Recipe& recipe, Wisher& her) {
    if (recipe.wish == WishType::BADMINTON_RACKET)
        her.club.Carry(her.zone + "Rack/Shuttlecock", her.zone + "BallMachine");
    for (const Recipe::Things& things : recipe.players) {
        PersonageController& doll = her.ana.IsOnTaker() ? her.Partner() : her.ana;
        for (const ActivityType thing : things) her.Give(thing, doll);
        her.Put(doll, her.goal);
    }
    if (recipe.startButton.empty() || !her.ana.IsOnTaker()) return;
    her.club.Run(1);
    her.club.Touch(her.zone + recipe.startButton);
}

inline void Fulfil(Wisher& her) {
    const auto recipe = std::ranges::find(recipes, her.wish, &Recipe::wish);
    if (recipe != recipes.end() && her.goal.Get<ActivityTaker>()) return Follow(*recipe, her);
    if (const auto door = her.goal.Parent()->Find("Shut"); door && her.goal.Get<Activity>())
        her.club.Touch(door);
    her.Grant();
    if (her.wish == WishType::SCOOTER) her.Put(her.ana, her.zone + "HalfPipe");
}

} // namespace Location::SportClub
