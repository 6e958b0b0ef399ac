#include "Limbs.h"
#include "StatesClub.h"

#include "engine/device/Screen.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/life/states/BreakStates.h"
#include "location/life/states/PathData.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

using enum TakerType;

constexpr float stays = 20, oneMove = -1;

TEST(Places, KeepADollAsLongAsTheirKindSaysAndPayAWishOnce) {
    struct Case {
        TakerType kind;
        const char* move; // how its name begins
        float wished, otherwise;
    };
    const Case cases[] = {
        {CHAIR, "sit_chair", 10, 7},
        {RECEPTION_CHAIR, "sit_chair", 10, 7},
        {ARMCHAIR, "sit_chair", 4, 7},
        {PILLOW, "sit_on_pillow", 4, 7},
        {LONGUE, "sit_on_deckchair", 10, 3},
        {STAGE, "dancing_", 10, 5},
        {SHOWER, "pool_shower", 10, 5},
        {PHOTO_ZONE_DANCE, "posing_foto_", 15, 7},
        {MIRROR, "posing_mirror_", 4, 3},
        {DRUMS1, "play_drums_2", stays, stays},
        {DRUMS2, "play_drums_1", stays, stays},
        {PIANO, "play_piano", stays, stays},
        {BLUE_BIKE, "exercise_bike_1", 10, 7},
        {PINK_BIKE, "ride_ex_bike", 10, 7},
        {STEP, "step_1", 10, 3},
        {TREADMILL, "treadmill_1", 4, 3},
        {WATER_GUN, "", 4, 3},
        {HANGING_HOOPS_ONE, "air_one_ring", oneMove, oneMove},
        {HANGING_HOOPS_TWO, "air_two_rings", oneMove, oneMove},
        {TRAMPOLINE_SMALL, "trampoline_", 4, 3},
        {TRAMPOLINE_WATER, "trampoline_", 4, 3},
        {GYROSCOOTER, "ride_hoverboard_cycleForward", 9, 8},
        {ONE_WHEEL, "ride_unicycle_cycleForward", 9, 8},
    };
    for (const Case& one : cases)
        for (const bool wishes : {true, false}) {
            SCOPED_TRACE(Text(Engine::EnumName(one.kind), wishes ? ", wished" : ""));
            StatesClub club(PlaceOf(one.kind));
            auto& ana = club.Add("Ana", 0);
            const int diamonds = club.Diamonds();
            if (wishes) club.Wish(ana, WishType::TV);
            club.Put(ana);
            EXPECT_TRUE(club.Playing(ana).starts_with(one.move)) << club.Playing(ana);
            EXPECT_FALSE(ana.IsWishCloudShowed());
            float expected = wishes ? one.wished : one.otherwise;
            if (expected == oneMove) expected = ana.animationController->GetAnimationDuration();

            EXPECT_NEAR(club.While([&] { return ana.IsOnTaker(); }), expected, 0.1);
            if (expected == stays) club.TakeAway(ana);
            EXPECT_TRUE(club.WalksWithin(ana, 7.2f));
            EXPECT_EQ(club.Diamonds() - diamonds, wishes && expected != stays ? 5 : 0);
            EXPECT_FALSE(club.Get<ActivityTaker>("Place").isOccuped);
            EXPECT_FALSE(ana.activityComponent->isOnExceptionTaker);
            EXPECT_EQ(ana.object->Parent(), &club["Persons"]);
        }
}

TEST(Places, LetAFingerTakeHerAndPayNothingThen) {
    for (const TakerType kind : {PILLOW, MIRROR, BLUE_BIKE, TREADMILL, TRAMPOLINE_SMALL, ONE_WHEEL}) {
        SCOPED_TRACE(Engine::EnumName(kind));
        StatesClub club(PlaceOf(kind));
        auto& ana = club.Add("Ana", 0);
        const int diamonds = club.Diamonds();
        club.Wish(ana, WishType::TV);
        club.Put(ana);
        club.Run(1);
        club.Press(club.On(ana));
        club.Move(club.Point({-5, 0}));
        for (int tenth = 0; tenth < 120; ++tenth) {
            club.Run(0.1);
            ASSERT_NEAR(ana.transform->Position().x, -5, 0.01)
                << "the way off the place must not pull at her";
        }
        EXPECT_EQ(club.Playing(ana), "moveVUB_idle");
        EXPECT_EQ(club.Diamonds(), diamonds);
        EXPECT_FALSE(club.Get<ActivityTaker>("Place").isOccuped);
    }
}

TEST(Places, LetHerSwingOnTheRingsWhileAFingerCarriesSomething) {
    for (const TakerType kind : {HANGING_HOOPS_ONE, HANGING_HOOPS_TWO}) {
        SCOPED_TRACE(Engine::EnumName(kind));
        StatesClub club(PlaceOf(kind) + "," + ThingOf(ActivityType::FOOT_BALL));
        auto& ana = club.Add("Ana", 0);
        club.Put(ana);
        club.Press("Thing");
        club.Move(club.Point({-4, 3}));
        club.Run(15);
        EXPECT_TRUE(ana.IsOnTaker());
        Engine::Limbs limbs({ana.GetBelow<Engine::SkeletonPlayer>()});
        club.Run(0.5);
        EXPECT_GT(limbs.Moved(), 0.05f);
    }
}

TEST(Places, EndAWishForSomethingElseOrNot) {
    const std::pair<TakerType, bool> cases[] = {{CHAIR, false}, {MIRROR, false},   {PILLOW, true},
                                                {LONGUE, true}, {WATER_GUN, true}, {GYROSCOOTER, true}};
    for (const auto& [kind, isKept] : cases) {
        StatesClub club(PlaceOf(kind));
        auto& ana = club.Add("Ana", 0);
        club.Wish(ana, WishType::DRINK);
        club.Put(ana);
        EXPECT_EQ(ana.wishController->IsHasWish(), isKept) << Engine::EnumName(kind);
    }
}

TEST(Places, LetAWishBeWhenAFingerLiftsHerOff) {
    const std::pair<TakerType, bool> cases[] = {
        {CHAIR, true}, {PILLOW, true}, {LONGUE, true}, {WATER_GUN, false}};
    for (const bool isLifted : {true, false})
        for (const auto& [kind, isSeat] : cases) {
            SCOPED_TRACE(Text(Engine::EnumName(kind), isLifted ? ", lifted" : ""));
            StatesClub club(PlaceOf(kind, "", "Seat", 0) + "," + PlaceOf(TREADMILL));
            club.Get<ActivityTaker>("Seat").wishType = WishType::SIT;
            auto& ana = club.Add("Ana", -3);
            const int diamonds = club.Diamonds();
            ana.wishController->SetWishedTaker(club.Get<ActivityTaker>("Place"));
            ana.wishController->ShowWishCloud(WishType::TV);
            ana.raycaster->activityRaycasted.Raise(club.Get<ActivityTaker>("Seat"));
            club.While([&] { return !ana.IsOnTaker(); });
            club.Run(2);
            EXPECT_TRUE(ana.IsWishCloudShowed());
            if (isLifted && isSeat) {
                club.Tap(club.Point(club["Seat"].transform->Position() + Vec3{0, 1}));
                club.Run(0.5);
                EXPECT_TRUE(ana.IsOnTaker() && ana.IsWishCloudShowed()) << "she was only tapped";
            }
            if (isLifted)
                club.Put(ana);
            else
                club.While([&] { return ana.IsOnTaker(); });
            EXPECT_FALSE(ana.IsWishCloudShowed());
            club.Run(5);
            EXPECT_EQ(club.Diamonds() - diamonds, isLifted ? 5 : 0);
        }
}

TEST(Places, LetHerWishAgainAMinuteOrTwoAfterHerVisit) {
    for (const TakerType kind : {STEP, ENTRY_POINT}) {
        StatesClub club(PlaceOf(kind));
        auto& ana = club.Add("Ana", 3);
        club.Get<ActivityTaker>("Place").forAvatarUsed = false; // or she would go back
        club.Put(ana);
        ASSERT_FALSE(ana.wishController->isCanWish);
        club.TakeAway(ana);
        EXPECT_TRUE(club.RunUntil([&] { return ana.wishController->isCanWish; }, 125));
    }
}

TEST(Places, PayNothingToWhoCameByHerself) {
    for (const TakerType kind : {PILLOW, STEP}) {
        StatesClub club(PlaceOf(kind));
        auto& ana = club.Add("Ana", 3);
        const int diamonds = club.Diamonds();
        club.Wish(ana, WishType::TV);
        ana.raycaster->activityRaycasted.Raise(club.Get<ActivityTaker>("Place"));
        club.While([&] { return !ana.IsOnTaker() || ana.activityComponent->IsOnWayToSeat(); });
        EXPECT_NEAR(club.While([&] { return ana.IsOnTaker(); }), kind == PILLOW ? 7 : 3, 0.1)
            << "her way to a seat doesn't count";
        EXPECT_EQ(club.Diamonds(), diamonds);
    }
}

TEST(Places, AreNotTakenByWhomAFingerStopsOnHerWayOrFromWhoWasFaster) {
    StatesClub club(PlaceOf(STEP));
    auto &ana = club.Add("Ana", -3), &ben = club.Add("Ben", -6);
    auto& step = club.Get<ActivityTaker>("Place");
    const auto setOff = [&] {
        ana.raycaster->activityRaycasted.Raise(step);
        club.Run(1);
        EXPECT_TRUE(ana.movementController->isMoving && !step.isOccuped);
    };
    setOff();
    club.Drag(club.On(ana), club.Point({-6, -1}));
    club.Run(1.9);
    EXPECT_FALSE(ana.movementController->isMoving);

    for (const bool isBesideIt : {false, true}) {
        SCOPED_TRACE(isBesideIt);
        ana.movementController->SetOnPosition({-3, -4});
        setOff();
        if (isBesideIt) club.While([&] { return ana.movementController->isMoving; });
        club.Put(ben);
        ben.StopDelayBreakTakerCoroutine();
        club.Run(5);
        EXPECT_TRUE(ben.IsOnTaker() && !ana.IsOnTaker());
        EXPECT_GE(std::abs(ana.transform->Position().x - ben.transform->Position().x), 1.9f)
            << "she hides him";
        EXPECT_FALSE(club.WalksWithin(ana, 25));
        EXPECT_TRUE(club.WalksWithin(ana, 35));
        club.TakeAway(ben);
    }
}

TEST(Places, AreNotHiddenByWhoWaitsForTheNextOne) {
    StatesClub club(PlaceOf(STEP) + "," + PlaceOf(STEP, "", "Other", -1));
    auto &ana = club.Add("Ana", -4), &ben = club.Add("Ben", 9), &cleo = club.Add("Cleo", -9);
    club.Put(cleo, "Other");
    cleo.StopDelayBreakTakerCoroutine();
    ana.movementController->SetOnPosition({-4, -7});
    ana.raycaster->activityRaycasted.Raise(club.Get<ActivityTaker>("Place"));
    club.While([&] { return ana.transform->Position().x < -2; });
    club.Put(ben);
    ben.StopDelayBreakTakerCoroutine();
    club.Run(6);
    EXPECT_TRUE(ben.IsOnTaker() && cleo.IsOnTaker() && !ana.movementController->isMoving);
    EXPECT_GE(std::abs(ana.transform->Position().x - cleo.transform->Position().x), 1.9f);
}

TEST(Places, HaveRoomBesideThemForWhoGetsOff) {
    for (const auto& [kind, y] : {std::pair(CHAIR, -4.5f), {TREADMILL, -4.5f}, {WATER_GUN, -3.5f}}) {
        SCOPED_TRACE(Engine::EnumName(kind));
        StatesClub club(PlaceOf(kind));
        auto &ana = club.Add("Ana", 2), &bea = club.Add("Bea", 8);
        bea.ActivateBlockingMode(); // she stays
        club.Put(ana);
        bea.transform->SetPosition({5, y});
        club.While([&] { return ana.IsOnTaker(); });
        club.Run(1);
        const Vec2 apart = ana.transform->Position() - bea.transform->Position();
        EXPECT_TRUE(std::abs(apart.x) > 0.45f || std::abs(apart.y) > 0.2f) << apart.x << " " << apart.y;
        EXPECT_LT(apart.Length(), 3);
    }
}

TEST(Places, ChangeHerPosesButNotHerDance) {
    for (const TakerType kind : {PHOTO_ZONE_DANCE, STAGE}) {
        StatesClub club(PlaceOf(kind));
        auto& ana = club.Add("Ana", 0);
        club.Wish(ana, WishType::TV);
        club.Put(ana);
        const std::string first = club.Playing(ana);
        EXPECT_EQ(club.While([&] { return club.Playing(ana) == first; }, 9) < 9, kind == PHOTO_ZONE_DANCE);
    }
}

TEST(Places, OfAClubAreRowsOfItsOwn) {
    struct Case {
        StateTable<TakerType, ATakerState>::Maker leave;
        float y;
        bool walks;
    };
    const Case cases[] = {{StateOf<DrawingPlaceBreakTakerState>(), -4.5, true},
                          {StateOf<VolleyBallBreakTakerState>(), -3.5, true},
                          {StateOf<DefaultBreakTakerState>(), -3.5, false}};
    for (const Case& one : cases) {
        StatesClub club(PlaceOf(CARPET));
        PersonageTakersStateController::table.Add({CARPET}, Stand({.move = Move::Idle, .stay = {4, 2}}),
                                                  one.leave);
        auto& ana = club.Add("Ana", 0);
        club.Put(ana);
        EXPECT_NEAR(club.While([&] { return ana.IsOnTaker(); }), 2, 0.1);
        EXPECT_NEAR(ana.transform->Position().y, one.y, 0.01);
        EXPECT_EQ(club.WalksWithin(ana, 4.2f), one.walks);
    }
}

TEST(LifeBuoy, KeepsHerUntilItLetsHerGo) {
    StatesClub club(PlaceOf(LIFE_BUOY));
    auto& ana = club.Add("Ana", 0);
    const auto body = ana.GetBelow<Engine::Renderer>();
    const auto tread = World::FindWithTag("Player")->Get<Engine::Collider>();
    club.Put(ana);
    club.TakeAway(ana);
    club.Run(20);
    EXPECT_TRUE(ana.IsOnTaker());
    EXPECT_EQ(body->mask, Engine::MaskInteraction::VisibleOutside);
    EXPECT_FALSE(tread->IsEnabled());

    club.Get<ActivityTaker>("Place").ResetAllActivities();
    EXPECT_EQ(body->mask, Engine::MaskInteraction::None);
    EXPECT_TRUE(tread->IsEnabled());
    EXPECT_TRUE(club.WalksWithin(ana, 4.2f));
}

// ---- trampolines ----

TEST(Trampoline, SilencesOnlyItsOwnBouncing) {
    const std::string heard = R"("DistanceSoundVolumeController": {},
        "TrampolineSmallController": { "distanceSoundVolumeController": "." },)";
    StatesClub club(PlaceOf(TRAMPOLINE_SMALL, heard) + "," + PlaceOf(TRAMPOLINE_SMALL, heard, "Other", -5));
    auto &ana = club.Add("Ana", 2), &bea = club.Add("Bea", -2);
    const auto oldest = [] { return LocationSounds::GetActionSound(ActionsTypes::FLOOR_JUMP, 1); };
    club.Put(ana);
    const auto anas = oldest();
    club.Put(bea, "Other");
    club.TakeAway(ana);
    EXPECT_TRUE(anas && oldest() && oldest() != anas);
    club.Run(3.1);
    EXPECT_FALSE(oldest()) << "she has left by herself";
}

constexpr auto top = R"(, "Top": { "at": [7, 1], "tag": "TrampolineJumpPos" })";
constexpr auto ground = R"(, "Ground": { "at": [2, -4], "tag": "Focus" })";

TEST(BlueTrampoline, ThrowsHerUpAndPaysAfterSheHasLeft) {
    for (const bool hasGround : {true, false}) {
        StatesClub club(PlaceOf(TRAMPOLINE_BLUE) + top + (hasGround ? ground : ""));
        auto& ana = club.Add("Ana", 0);
        const auto group = ana.Get<Engine::SortingGroup>();
        const int diamonds = club.Diamonds();
        club.Wish(ana, WishType::TV);
        club.Put(ana);
        club.Run(4);
        EXPECT_LT(Distance(Vec2(ana.transform->Position()), Vec2(7, 1)), 0.01);
        EXPECT_EQ(group->Order(), -9);
        EXPECT_NEAR(club.While([&] { return ana.IsOnTaker(); }), 2.7, 0.2);
        EXPECT_NEAR(ana.transform->Position().x, hasGround ? 2 : 5, 0.01);
        EXPECT_EQ(group->Order(), 0);
        EXPECT_EQ(club.Diamonds(), diamonds);
        club.Run(1.5);
        EXPECT_EQ(club.Diamonds(), diamonds + 5);
        EXPECT_TRUE(club.WalksWithin(ana, 3));
    }
}

TEST(BlueTrampoline, PaysAlsoIfSheIsPickedUpAfterTheJump) {
    StatesClub club(PlaceOf(TRAMPOLINE_BLUE) + top + ground);
    auto& ana = club.Add("Ana", 0);
    const int diamonds = club.Diamonds();
    club.Wish(ana, WishType::TV);
    club.Put(ana);
    club.While([&] { return ana.IsOnTaker(); });
    club.Press(club.On(ana));
    club.Run(2);
    EXPECT_EQ(club.Diamonds(), diamonds + 5);
}

TEST(BlueTrampoline, EndsWhenSheIsTakenAndWaitsWithoutATop) {
    {
        StatesClub club(PlaceOf(TRAMPOLINE_BLUE) + top + ground);
        auto& ana = club.Add("Ana", 0);
        club.Put(ana);
        club.Run(3);
        club.Press(club.On(ana));
        club.Move(club.Point({0, -2}));
        club.Run(6);
        EXPECT_EQ(ana.Get<Engine::SortingGroup>()->Order(), 0);
        EXPECT_EQ(club.Playing(ana), "moveVUB_idle");
    }
    StatesClub club(PlaceOf(TRAMPOLINE_BLUE));
    auto& ana = club.Add("Ana", 0);
    club.Wish(ana, WishType::TV);
    club.Put(ana);
    EXPECT_NEAR(club.While([&] { return ana.IsOnTaker(); }), 8, 0.1);
}

// ---- rides ----

TEST(Ride, GoesRoundAndComesBack) {
    for (const TakerType kind : {GYROSCOOTER, ONE_WHEEL})
        for (const bool isTaken : {false, true}) {
            SCOPED_TRACE(Engine::EnumName(kind));
            StatesClub club(PlaceOf(kind));
            const auto way = DtataPathLoading::PathDataLoader::GetPathData(kind);
            ASSERT_TRUE(way);
            const auto real = way->path;
            for (size_t i = 0; i < real.size(); ++i) way->path[i] = {4 - float(i), -4};
            auto& ana = club.Add("Ana", 0);
            const Transform& board = *club["Place"].transform;
            club.Put(ana);
            way->path = real;

            EXPECT_LT(club.While([&] { return club.Playing(ana).ends_with("Forward"); }), 5);
            EXPECT_TRUE(club.Playing(ana).ends_with("Back"));
            EXPECT_LT(ana.transform->Position().x, 2);
            if (isTaken)
                club.TakeAway(ana);
            else
                club.Run(8);
            EXPECT_NEAR(board.Position().x, 5, 0.01);
            EXPECT_FALSE(ana.IsOnTaker());
        }
}

TEST(Ride, ThatHasTakenHerAwayUnderTheFingerDoesNotKeepHerFromASlowPull) {
    for (const TakerType kind : {GYROSCOOTER, ONE_WHEEL}) {
        SCOPED_TRACE(Engine::EnumName(kind));
        StatesClub club(PlaceOf(kind));
        const auto way = DtataPathLoading::PathDataLoader::GetPathData(kind);
        const auto real = way->path;
        for (size_t i = 0; i < real.size(); ++i) way->path[i] = {4 - float(i), -4};
        auto& ana = club.Add("Ana", 0);
        club.Put(ana);
        way->path = real;

        const Vec2 finger = club.On(ana).screen;
        club.Press(finger);
        ASSERT_TRUE(club.RunUntil([&] { return ana.transform->Position().x < 1.5f; }, 5));
        for (float pulled = 0; pulled < 9; pulled += 0.2f)
            club.Move(finger + Vec2{pulled * Engine::Screen::pixelsPerMillimetre, 0});
        EXPECT_TRUE(ana.IsOnDraging());
    }
}

} // namespace Location
