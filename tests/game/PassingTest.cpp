#include "RealClub.h"

#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageMovementController.h"

namespace Location {
namespace {

struct Spot {
    const char* name;
    LocationType club;
    Vec2 at;
};
const Spot corners[] = {{"BehindTheDiceSeat", LocationType::DRAW_CLUB, {77.5f, -5.5f}},
                        {"BehindTheDrawingDesk", LocationType::DRAW_CLUB, {-35.8f, -2.2f}},
                        {"BesideTheFilmTrolley", LocationType::DANCE_CLUB, {-23.4f, -2.7f}}};

class Corner : public testing::TestWithParam<Spot> {};

/// Far from the view, where nobody calls her.
TEST_P(Corner, LetsADollOut) {
    const auto& [name, place, corner] = GetParam();
    for (const int seed : {1, 2, 3}) {
        ClubWithoutWishes club(place, {.seed = seed});
        auto& ana = club.Bring(0);
        club.LookAt({corner.x > 0 ? -60.f : 60.f, 0});
        ana.transform->SetPosition(corner);
        ana.ActivateMoving(0);
        EXPECT_TRUE(club.RunUntil([&] { return Distance(Vec2(ana.transform->Position()), corner) > 8; }, 60))
            << "seed " << seed;
    }
}

INSTANTIATE_TEST_SUITE_P(Narrow, Corner, testing::ValuesIn(corners),
                         [](const auto& row) { return std::string(row.param.name); });

/// There is hardly room for two.
TEST(Meeting, TwoPassEachOtherBeforeTheSoundWall) {
    constexpr float middle = 42.3f, height = -5;
    for (const int seed : {1, 2, 3}) {
        ClubWithoutWishes club(LocationType::DANCE_CLUB, {.seed = seed});
        club.LookAt({-60, 0});
        const auto send = [&](float from, float to) -> PersonageController& {
            auto& doll = club.Bring(-60);
            doll.KillAllMovements();
            doll.EnableObstaclesDetectionCollider(true);
            doll.transform->SetPosition({middle + from, height});
            doll.animationController->SetWalkAnimation();
            doll.movementController->StartRandomMoving({middle + to, height});
            return doll;
        };
        const auto &ana = send(-3, 9), &eva = send(3, -9);
        const auto between = [&] { return eva.transform->Position().x - ana.transform->Position().x; };
        ASSERT_TRUE(club.RunUntil([&] { return between() < 2; }, 10));
        EXPECT_TRUE(club.RunUntil([&] { return between() < -1; }, 5)) << "seed " << seed;
    }
}

} // namespace
} // namespace Location
