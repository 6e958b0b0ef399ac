#include "clubs/sport_water/sport/Yard.h"
#include "clubs/sport_water/sport/skating/SkatingStates.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/sounds/LocationSounds.h"

namespace Location::SportClub {

class Skating : public Yard {
protected:
    static bool IsHeard(ActivityType kind) { return bool(LocationSounds::GetActivitySound(kind)); }

    Object &pipe = At("HalfPipe"), &scooter = At("Scooter"), &skateboard = At("Kiosk/Skateboard");
};

TEST_F(Skating, SheRidesTheHalfPipeLongerIfSheWishedForItAndPays) {
    struct Case {
        Object& board;
        bool isWished;
        float seconds;
    };
    for (const auto& [board, isWished, seconds] :
         {Case{skateboard, false, 6}, {scooter, false, 6}, {scooter, true, 13}}) {
        SCOPED_TRACE(board.name);
        const ActivityType kind = board.Get<Activity>()->activityType;
        const Vec3 home = board.transform->Position();
        const int before = club.Diamonds();
        ana.wishController->EndWish();
        if (isWished) ana.wishController->SetWishedActivity(*board.Get<Activity>());
        ASSERT_TRUE(club.Carry(board, ana));
        ASSERT_TRUE(club.Carry(ana, pipe));
        EXPECT_TRUE(IsHeard(kind));
        EXPECT_NEAR(SecondsOfPlay(ana), seconds, 0.3);
        EXPECT_FALSE(IsHeard(kind));
        EXPECT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }, 6.5));
        EXPECT_LT(Distance(board.transform->Position(), home), 0.01);
        EXPECT_EQ(club.Diamonds(), before + (isWished ? PersonageController::wishReward : 0));
    }
}

TEST_F(Skating, AFingerCatchesHerHighOnTheRamp) {
    for (int round = 0; round < 2; ++round) {
        ASSERT_TRUE(club.Carry(skateboard, ana));
        ASSERT_TRUE(club.Carry(ana, pipe));
        club.LookAt(pipe.transform->Position());
        const Transform& hips = *ana.object->Find("Body/Middle")->transform;
        ASSERT_TRUE(club.RunUntil([&] { return hips.Position().x > ana.transform->Position().x + 2.2f; }, 3));
        const Vec2 at = Engine::Camera::Main()->WorldToScreen(hips.Position());
        club.Press(at);
        club.Move(at + Vec2{0, 30});
        EXPECT_TRUE(ana.IsOnDraging());
        club.Release();
        club.Run(1);
        EXPECT_FALSE(ana.IsOnTaker() || HoldsAnything(ana) || IsHeard(ActivityType::SKATE_BOARD));
        EXPECT_EQ(ana.Get<Engine::Collider>()->Offset().x, 0);
        EXPECT_FALSE(club.MoveOf(ana).starts_with("skateboard"));
    }
}

TEST_F(Skating, ADollWithoutBoardAsksForOneAndSetsOffWithIt) {
    auto& ben = club.Bring(At("Bench"));
    ASSERT_TRUE(club.Carry(scooter, ben));
    ASSERT_TRUE(club.Carry(ana, pipe));
    club.Run(1);
    EXPECT_TRUE(ana.IsWishCloudShowed());
    ASSERT_TRUE(club.Carry(skateboard, ana));
    EXPECT_TRUE(IsHeard(ActivityType::SKATE_BOARD));
    club.CarryTo(skateboard, Vec2(pipe.transform->Position()) + Vec2{-4, 5});
    EXPECT_FALSE(IsHeard(ActivityType::SKATE_BOARD));
    EXPECT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }, 13));
}

TEST_F(Skating, WhoGetsAnotherBoardOnTheHalfPipeRidesOnUntilHerTimeIsUp) {
    ASSERT_TRUE(club.Carry(scooter, ana));
    ASSERT_TRUE(club.Carry(ana, pipe));
    const double start = Engine::Time::Now();
    club.Run(1.5);
    ASSERT_TRUE(club.Carry(skateboard, ana));
    EXPECT_TRUE(IsHeard(ActivityType::SKATE_BOARD));
    EXPECT_FALSE(IsHeard(ActivityType::SCOOTER));
    const Transform& hips = *ana.object->Find("Body/Middle")->transform;
    EXPECT_TRUE(club.RunUntil([&] { return hips.Position().x > ana.transform->Position().x + 2.2f; }, 3));
    SecondsOfPlay(ana);
    EXPECT_NEAR(Engine::Time::Now() - start, 6, 0.3);
}

TEST_F(Skating, OnTheHalfPipeSheTakesOnlyABoard) {
    ASSERT_TRUE(club.Carry(scooter, club.Bring(At("Bench"))));
    ASSERT_TRUE(club.Carry(ana, pipe));
    EXPECT_FALSE(club.Carry(At("Kiosk/RollerShoes"), ana));
    ASSERT_TRUE(club.Carry(skateboard, ana));
    EXPECT_FALSE(club.Carry(At("Kiosk/RollerShoes"), ana));
    EXPECT_TRUE(IsHeard(ActivityType::SKATE_BOARD));
}

static Vec2 MiddleOf(const Object& thing) {
    const Vec3 middle = thing.transform->ToWorld(thing.Get<Engine::Collider>()->Offset());
    return Engine::Camera::Main()->WorldToScreen(middle);
}

TEST_F(Skating, AFingerTakesWhoOrWhatStandsInFront) {
    struct Case {
        const char* thing;
        float floor; // on which she stands
        bool isBehindHer;
    };
    for (const auto& [name, floor, isBehindHer] : {Case{"Kiosk/RollerShoes", -3.2f, true},
                                                   {"Kiosk/Skateboard", -3.2f, true},
                                                   {"Scooter", -5, true},
                                                   {"Scooter", -3, false}}) {
        SCOPED_TRACE(Text(name, " ", floor));
        const Object& thing = At(name);
        ana.transform->SetPosition({thing.transform->Position().x, floor});
        club.LookAt(ana.transform->Position());
        const Vec2 middle = MiddleOf(thing);
        club.Press(middle);
        club.Move(middle + Vec2{0, 30});
        EXPECT_EQ(ana.IsOnDraging(), isBehindHer);
        EXPECT_EQ(thing.Get<MovableActivity>()->isThisObject, !isBehindHer);
        club.Release();
        club.Run(0.5);
    }
}

TEST_F(Skating, AFingerTakesTheBoardFromUnderHerFeet) {
    for (Object* board : {&skateboard, &scooter}) {
        SCOPED_TRACE(board->name);
        ASSERT_TRUE(club.Carry(*board, ana));
        club.Run(0.5);
        club.Press(MiddleOf(*board));
        club.Move({640, 700});
        EXPECT_TRUE(board->Get<MovableActivity>()->isThisObject);
        club.Release();
        club.Run(1);
        EXPECT_EQ(board->Get<MovableActivity>()->indexDarg, ana.activityComponent->indexDarg) << "at home";
    }
}

TEST_F(Skating, OnABoardThatIsAPlaceSheWaitsUntilSheIsTakenOff) {
    auto& places = PersonageTakersStateController::table;
    const auto usual = places;
    places.Add<ScateWoodTakerState, ScateWoodBreakTakerState>({TakerType::SCATE_WOOD});
    Object& board = At("Bench/Left");
    board.Get<ActivityTaker>()->takerType = TakerType::SCATE_WOOD;
    const Vec2 floor = Vec2(scooter.transform->Position()) + Vec2{3, 0.8f};

    for (int round = 0; round < 2; ++round) {
        EXPECT_TRUE(club.Carry(scooter, ana) && club.Carry(ana, board));
        club.Run(20);
        EXPECT_TRUE(ana.IsOnTaker() && HoldsAnything(ana));
        EXPECT_EQ(ana.movementController->direction, 1);
        club.CarryTo(ana, floor);
        EXPECT_FALSE(ana.IsOnTaker() || HoldsAnything(ana));
        EXPECT_NEAR(ana.transform->Position().x, floor.x, 0.5);
        EXPECT_TRUE(club.RunUntil([&] { return ana.movementController->isMoving; }, 8));
    }
    places = usual;
}

TEST_F(Skating, TheRidesGoRoundTheTrackAndAreParkedAgain) {
    for (const char* name : {"GyroScooter", "OneWheel"})
        for (const bool isTakenOff : {true, false}) {
            SCOPED_TRACE(name);
            Object& ride = At(name);
            const Vec3 home = ride.transform->Position();
            ASSERT_TRUE(club.Carry(ana, ride));
            EXPECT_TRUE(IsHeard(ActivityType::GYROSCOOTER));
            club.Run(4);
            EXPECT_LT(ana.transform->Position().y, -4.5);
            EXPECT_TRUE(club.MoveOf(ana).ends_with("cycleBack"));
            if (isTakenOff) TakeOff(ana);
            EXPECT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }, 6));
            EXPECT_LT(Distance(ride.transform->Position(), home), 0.05);
            EXPECT_TRUE(ride.Find("Body")->IsShown());
            EXPECT_FALSE(IsHeard(ActivityType::GYROSCOOTER));
        }
}

TEST_F(Skating, SheTakesATurnOnRollerShoes) {
    ASSERT_TRUE(club.Carry(At("Kiosk/RollerShoes"), ana));
    EXPECT_EQ(club.MoveOf(ana), "roller_blading");
    EXPECT_TRUE(IsHeard(ActivityType::ROLLER_SHOES));
    EXPECT_NEAR(SecondsOfPlay(ana), 4.8, 0.3);
    EXPECT_FALSE(IsHeard(ActivityType::ROLLER_SHOES));
}

} // namespace Location::SportClub
