#include "WholeClub.h"

#include "location/life/games/AGamePlace.h"

namespace Location::WaterClub {
namespace {

/// From the top of that stack.
void GiveBuoy(Wishing& club, Object& stack) {
    club.LookAt((stack.transform->Position() + club.ana.transform->Position()) / 2);
    club.Run(0.5);
    club.Drag(*stack.Find("Pile/Ring3"), *club.ana.object->Find("Hint"));
}

void PlayBall(Wishing& club, Engine::Sought ball, const std::string& courtHolder) {
    ASSERT_TRUE(club.Carry(ball, club.ana));
    AGamePlace& court = *club[club.zone + courtHolder].GetBelow<AGamePlace>();
    EXPECT_TRUE(club.Carry(club.ana, court));
    EXPECT_TRUE(club.Carry(club.BringIntoZone(7), court));
}

void GiveBalloon(Wishing& club) {
    Object& balloon = club[club.zone + "Balloons/Gold"];
    Object& string = *balloon.Find("String");
    ASSERT_TRUE(club.Carry(*balloon.Find("Skin"), club.goal));
    club.Run(5);
    EXPECT_TRUE(club.Carry(string, club.ana));
}

void Fulfil(Wishing& club) {
    if (club.wish == WishType::VOLLEY_BALL)
        return PlayBall(club, club[club.zone + "Rack/Gold"], "Volleyball");
    if (club.wish == WishType::PLAY_WATER_BALL) return PlayBall(club, club.goal, "Spots");
    if (club.wish == WishType::WANT_BALLOON) return GiveBalloon(club);
    if (club.wish == WishType::WANT_HILL) GiveBuoy(club, *club.goal.Parent()->Find("Stack"));
    if (club.goal.name == "Stream") EXPECT_TRUE(club.Carry(club.zone + "CoralBuoy", club.ana));
    club.Grant();
}

TEST(WaterClub, EveryWishIsForSomethingInHerZoneAndCanBeFulfilled) {
    EXPECT_GT(ExpectEveryWishIsPaid(LocationType::WATER_CLUB, Fulfil), 30u);
}

TEST(WaterClub, DollsAndRewardsAppearOnFreeFloor) { ExpectPointsOnFreeFloor(LocationType::WATER_CLUB); }

/// Lower down she would go into the panel.
TEST(WaterClub, EachSeatTakesADollWhoIsLetGoAtItsFoot) {
    RealClub club(LocationType::WATER_CLUB);
    int seats = 0;
    for (const auto& place : World::FindAll<ActivityTaker>()) {
        if (place->takerType != TakerType::LONGUE && place->takerType != TakerType::PILLOW) continue;
        const Ref doll(&club.Bring(place));
        club.CarryTo(doll, place->transform->Position());
        EXPECT_TRUE(doll && doll->IsOnTaker()) << place->object->name << place->transform->Position().x;
        ++seats;
    }
    EXPECT_GE(seats, 6);
}

} // namespace
} // namespace Location::WaterClub
