#include "Account.h"

#include "Play.h"
#include "location/life/rewards/balls/BuyingMasterBall.h"

namespace LongWay {

// diamonds, with the doubling that every end panel gives
constexpr int wonGame = 60, lostGame = 20, usualGame = (wonGame + lostGame) / 2;
constexpr int gamesOfAnAfternoon = 45; // two hours, with the ways between them

TEST(Prices, AreWithinThreeGamesAndLeaveWishesAfterAnAfternoon) {
    Engine::Play game;
    int cheapestWayToAll = 0;
    for (const Ware& ware : Wares()) {
        EXPECT_LE(ware.price, 3 * usualGame) << ware.name;
        cheapestWayToAll += std::min(ware.price, Location::BuyingMasterBall::price); // a ball may hold it
    }
    EXPECT_GT(cheapestWayToAll, firstDiamonds + gamesOfAnAfternoon * wonGame);
}

} // namespace LongWay
