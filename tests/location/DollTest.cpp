#include "Club.h"

#include "engine/device/Screen.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/PersonageLooks.h"

namespace Location {

static std::string Plays(const PersonageController& doll) {
    return doll.GetBelow<Engine::SkeletonPlayer>()->Playing();
}

TEST(Doll, WalksAboutWithinTheClubAndNeverStandsForLong) {
    Club club("");
    PersonageController& ana = club.Add("Ana", 0);
    float stoodFor = 0, longest = 0;
    for (int tenths = 0; tenths < 1800; ++tenths) {
        const Vec3 before = ana.transform->Position();
        club.Run(0.1);
        const Vec3 at = ana.transform->Position();
        stoodFor = Distance(before, at) < 0.01f ? stoodFor + 0.1f : 0;
        longest = std::max(longest, stoodFor);
        ASSERT_GE(at.x, -11.05f);
        ASSERT_LE(at.x, 11.05f);
        ASSERT_GE(at.y, -5.05f);
        ASSERT_LE(at.y, -2.95f);
    }
    EXPECT_LT(longest, 8);
    EXPECT_EQ(Log::Counted().exceptions, 0);
}

TEST(Doll, HangsFromTheFingerAndLandsOnTheFloor) {
    Club club("");
    PersonageController& ana = club.Add("Ana", 0);
    club.Press(club.On(ana));
    EXPECT_FALSE(ana.IsOnDraging()) << "it may be the hand that holds the tablet";
    club.Move(club.Point({0, 0}));
    EXPECT_TRUE(ana.IsOnDraging());
    club.Move(club.Point({3, 4}));
    club.Frame();
    EXPECT_NEAR(ana.transform->Position().x, 3, 0.01f);
    EXPECT_EQ(Plays(ana), "moveVUB_Rt");
    club.Run(0.5);
    EXPECT_EQ(Plays(ana), "moveVUB_idle");
    club.Release();
    EXPECT_FALSE(ana.IsOnDraging());
    EXPECT_NEAR(ana.transform->Position().y, -3, 0.01f);
    EXPECT_TRUE(club.WalksWithin(ana, 6));
}

TEST(Doll, ComesAlongWithAQuickPullButNotWithAThumbThatSheHasLeft) {
    Club club("");
    PersonageController& ana = club.Add("Ana", 0);
    club.Press(club.On(ana));
    club.Move(club.Point({9, 0}));
    EXPECT_TRUE(ana.IsOnDraging());
    club.Release();

    ana.movementController->SetOnFreeGround({0, Club::floorHeight});
    const Vec2 thumb = club.On(ana).screen;
    club.Press(thumb);
    club.Move(thumb + Vec2{3 * Engine::Screen::pixelsPerMillimetre, 0}); // before it rests
    ASSERT_TRUE(club.RunUntil([&] { return std::abs(ana.transform->Position().x) > 4; }));
    ana.KillAllMovements();
    const Vec2 at = ana.transform->Position();
    for (float way = 0; way < 60; way += 5) club.Move(thumb + Vec2{0, way});
    EXPECT_FALSE(ana.IsOnDraging());
    EXPECT_LT(Distance(Vec2(ana.transform->Position()), at), 0.1f);
}

/// At its very end, as the finger rolls off the glass.
TEST(Doll, IsNotPickedUpByAQuickTapThatSlips) {
    Club club("");
    PersonageController& ana = club.Add("Ana", 0);
    int pickedUp = 0;
    PersonageActivity::onStartDrag.Add(&ana, [&](PersonageController&) { ++pickedUp; });
    const Vec2 finger = club.On(ana).screen, slip{5 * Engine::Screen::pixelsPerMillimetre, 0};
    club.Press(finger);
    Engine::Fingers::Move(1, finger + slip);
    Engine::Fingers::Release(1, finger + slip);
    club.Run(0.1);
    EXPECT_EQ(pickedUp, 0);
}

TEST(Doll, IsNotFetchedFromTheSeatToWhichSheHasWalkedByAThumbThatSheHasLeft) {
    Club club(chair);
    PersonageController& ana = club.Add("Ana", 0);
    const Vec2 thumb = club.On(ana).screen;
    club.Press(thumb);
    ana.raycaster->activityRaycasted.Raise(club.Get<ActivityTaker>("Chair"));
    ASSERT_TRUE(club.RunUntil([&] { return ana.currentPosition == PersonagePosition::SIT; }, 6));
    for (float way = 0; way < 60; way += 5) club.Move(thumb + Vec2{0, way});
    EXPECT_FALSE(ana.IsOnDraging());
}

TEST(Doll, StaysSeatedWhileAFingerBringsSomethingAndThenGetsUp) {
    Club club(Text(chair, ", ", soda));
    PersonageController& ana = club.Add("Ana", 0);
    club.Drag(club.On(ana), club.Point({5, -2.5f}));
    club.Run(5);
    club.Press("Soda");
    club.Move(club.Point({-2, 0}));
    club.Run(8);
    EXPECT_TRUE(ana.IsOnTaker());
    club.Release();
    club.Run(1.5);
    EXPECT_TRUE(ana.IsOnTaker()) << "two of her seven seconds are left";
    club.Run(1);
    EXPECT_FALSE(ana.IsOnTaker());
}

TEST(Doll, GetsUpInTimeThoughAThumbLiesOnSomething) {
    Club club(Text(chair, ", ", soda));
    PersonageController& ana = club.Add("Ana", 0);
    club.Drag(club.On(ana), club.Point({5, -2.5f}));
    club.Press("Soda");
    EXPECT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }, 7.5));
}

TEST(Doll, GetsUpInTimeForWhoIsHeldOverHerSeat) {
    Club club(chair);
    PersonageController &ana = club.Add("Ana", 0), &ben = club.Add("Ben", -5);
    club.Drag(club.On(ana), club.Point({5, -2.5f}));
    club.Press(club.On(ben));
    club.Move(club.Point({0, -2.5f}));
    club.Move(club.Point({5, -2.5f}));
    EXPECT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }, 7.5));
    club.Release();
    EXPECT_TRUE(ben.IsOnTaker());
}

/// A seat is right under the finger.
TEST(Doll, StaysWhereSheIsUnderASmallChildsLongPressAndComesAlongWithASlowPull) {
    Club club(Text(chair, ",", soda));
    PersonageController& ana = club.Add("Ana", 5);
    for (const double seconds : {0.4, 0.6, 1.5}) {
        SCOPED_TRACE(seconds);
        ana.KillAllMovements();
        ana.wishController->SetWishedActivity(club.Get<Activity>("Soda"));
        club.TapLong(club.On(ana), seconds);
        EXPECT_FALSE(ana.activityComponent->currentTaker);
        EXPECT_TRUE(ana.wishController->IsHasWish());
    }
    const Vec2 from = club.On(ana).screen;
    club.Press(from);
    for (float way = 0; way < 9; way += 0.2f)
        club.Move(from + Vec2{way * Engine::Screen::pixelsPerMillimetre, 0});
    EXPECT_TRUE(ana.IsOnDraging());
}

TEST(Doll, IsNotSnatchedFromHerSeatByAFingerThatStrokesHerUntilHerWishHasCome) {
    Club club(chair);
    PersonageController& ana = club.Add("Ana", 0);
    ana.wishController->SetWishedTaker(club.Get<ActivityTaker>("Chair"));
    club.Drag(club.On(ana), "Chair");
    club.Run(8);
    const Vec2 from = club.On(ana).screen;
    const auto stroke = [&](float millimetres) {
        club.Move(from + Vec2{millimetres * Engine::Screen::pixelsPerMillimetre, 0});
    };
    club.Press(from);
    stroke(6); // at once
    ASSERT_TRUE(club.RunUntil([&] { return !ana.completeIndicatorController->IsShown(); }, 4));
    stroke(5);
    EXPECT_FALSE(ana.IsOnDraging());
    stroke(9);
    EXPECT_TRUE(ana.IsOnDraging());
}

TEST(Doll, ComesAlongWithAFingerThatHasLainOnHerWhileTheViewFollowedHer) {
    Club club("");
    PersonageController& ana = club.Add("Ana", 0);
    const Vec2 finger = club.On(ana).screen;
    club.Press(finger);
    ASSERT_TRUE(club.RunUntil([&] {
        const Vec3 at = ana.transform->Position();
        club["Camera"].transform->SetPosition({at.x, at.y - Club::floorHeight, -10});
        return std::abs(at.x) > 4;
    }));
    for (float way = 0; way < 60; way += 5) club.Move(finger + Vec2{0, way});
    EXPECT_TRUE(ana.IsOnDraging());
}

TEST(Doll, TrailsHerLegsWhenSheIsPulled) {
    Club club("");
    PersonageController& ana = club.Add("Ana", 0);
    auto& body = *ana.GetBelow<Engine::SkeletonPlayer>();
    const auto placeOf = [&](const char* bone) {
        return (body.ToWorld() * Vec3(body.Posed().PlaceOf(body.GetRig().FindBone(bone)).at)).x;
    };
    Vec2 finger = club.On(ana).screen;
    club.Press(finger);
    for (const float pull : {20.f, -20.f}) { // pixels a frame
        for (int frame = 0; frame < 20; ++frame) club.Move(finger += {pull, 0});
        EXPECT_GT((placeOf("head") - placeOf("foot_l")) * pull, 0) << Plays(ana);
        EXPECT_GT((placeOf("head") - placeOf("foot_r")) * pull, 0) << Plays(ana);
    }
}

TEST(Doll, StaysWhereSheStandsHoweverOftenHerFaceIsTapped) {
    Club club("");
    auto& ana = club.Add("Ana", 0);
    for (int tap = 0; tap < 4; ++tap) club.Tap(*ana.object->Find("Hint"));
    EXPECT_LT(Distance(ana.transform->Position(), {0, Club::floorHeight}), 0.1f);
}

TEST(Doll, WhoIsLetGoOnOneWhoUsesSomethingStandsBesideHer) {
    Club club(soda);
    auto &ana = club.Add("Ana", 2), &ben = club.Add("Ben", -3);
    club.Drag("Soda", club.On(ana));
    club.Drag(club.On(ben), club.Point(ana.transform->Position() + Vec3{0, 1.5f}));
    EXPECT_TRUE(ana.takerComponent->IsHasActivities());
    const Vec2 apart = ben.transform->Position() - ana.transform->Position();
    EXPECT_TRUE(std::abs(apart.x) > 1.5f || std::abs(apart.y) > 1) << apart.x << ", " << apart.y;
}

TEST(Doll, AFingerFindsWhoSitsAndWhoStandsThereOrIsPutThere) {
    Club club(Text(chair, ", ", soda));
    auto &ana = club.Add("Ana", 5), &ben = club.Add("Ben", 0), &ida = club.Add("Ida", -3);
    club.Drag("Soda", club.On(ana));
    for (const auto* doll : {&ben, &ida}) club.Drag(club.On(*doll), club.Point({5, -2.5f}));
    EXPECT_TRUE(ben.IsOnTaker());
    for (const auto* doll : {&ana, &ben, &ida})
        EXPECT_EQ(club.Get<TouchChecker>("Club").ThingAt(doll->transform->Position() + Vec3{0, 2}),
                  doll->object);
}

TEST(Doll, SitsForAWhileAndWalksOn) {
    Club club(chair);
    PersonageController& ana = club.Add("Ana", 0);
    club.Drag(club.On(ana), "Chair");
    EXPECT_TRUE(ana.IsOnTaker());
    EXPECT_EQ(ana.currentPosition, PersonagePosition::SIT);
    EXPECT_LT(Distance(ana.transform->Position(), Vec3(5, -2.3f)), 0.001f);
    club.Run(1);
    EXPECT_EQ(Plays(ana), "sit_chair");

    PersonageController& eva = club.Add("Eva", -3);
    club.Drag(club.On(eva), "Chair");
    EXPECT_FALSE(eva.IsOnTaker()) << "the seat is taken";

    club.Run(7);
    EXPECT_FALSE(ana.IsOnTaker());
    EXPECT_FALSE(club.Get<ActivityTaker>("Chair").isOccuped);
    EXPECT_TRUE(club.WalksWithin(ana, 6));
}

/// A place for which nobody has written yet what she does there.
TEST(Doll, IsFreedByAFingerFromAPlaceThatDoesNothing) {
    Club club(R"("Rug": { "at": [5, -3], "ActivityTaker": { "takerType": "TABLE",
        "activitiesTypes": ["PERSONAGE"], "activitiesNotReplacable": ["PERSONAGE"], "activityPosition": "." },
        "BoxCollider": { "size": [2, 3], "trigger": true } })");
    PersonageController& ana = club.Add("Ana", 0);
    club.Drag(club.On(ana), "Rug");
    EXPECT_TRUE(club.Get<ActivityTaker>("Rug").isOccuped);
    club.Drag(club.On(ana), club.Point({-4, 0}));
    EXPECT_FALSE(club.Get<ActivityTaker>("Rug").isOccuped);
    EXPECT_TRUE(club.WalksWithin(ana, 6));
}

TEST(Doll, PaysOnceForAWishThatCameTrue) {
    Club club(chair);
    const int before = club.Diamonds();
    PersonageController& ana = club.Add("Ana", 0);
    ana.wishController->SetWishedTaker(club.Get<ActivityTaker>("Chair"));
    club.Drag(club.On(ana), "Chair");
    club.Run(9);
    EXPECT_EQ(club.Diamonds(), before);
    EXPECT_TRUE(ana.IsOnTaker());
    club.Run(2);
    EXPECT_EQ(club.Diamonds(), before + 5);
    EXPECT_FALSE(ana.IsOnTaker());

    ana.wishController->SetWishedTaker(club.Get<ActivityTaker>("Chair"));
    club.Drag(club.On(ana), "Chair");
    club.Run(5);
    club.Drag(club.On(ana), club.Point({-4, -4})); // away before it is full
    club.Run(12);
    EXPECT_EQ(club.Diamonds(), before + 5);
}

TEST(Doll, DrinksWhatSheIsHandedAndGivesItBack) {
    Club club(Text(chair, ",", soda));
    PersonageController& ana = club.Add("Ana", 0);
    for (bool isSitting : {false, true}) {
        if (isSitting) club.Drag(club.On(ana), "Chair");
        club.Drag("Soda", club.On(ana));
        EXPECT_TRUE(ana.takerComponent->IsHasActivities());
        club.Run(1);
        EXPECT_EQ(Plays(ana), isSitting ? "sit_chair_drinking_Lf" : "drinking_Lf_stay");
        club.Run(3);
        EXPECT_FALSE(ana.takerComponent->IsHasActivities());
        EXPECT_EQ(club["Soda"].transform->Position(), Vec3(-5, 0));
        EXPECT_TRUE(club.Get<Engine::Collider>("Soda").IsEnabled());
        EXPECT_FALSE(club.WalksWithin(ana, 14)) << "she stays where she was served";
    }
}

TEST(Doll, GoesToASeatByHerself) {
    Club club(
        R"("Bench": { "at": [0, -2.4], "ChairTaker": { "takerType": "CHAIR", "activitiesTypes": ["PERSONAGE"],
        "activitiesNotReplacable": ["PERSONAGE"], "forAvatarUsed": true, "activityPosition": "Seat", "nearPosition": "Near" },
        "BoxCollider": { "size": [2, 6], "trigger": true }, "children": { "Seat": { "at": [0, 0.5] }, "Near": { "at": [0, -1] } } })");
    PersonageController& ana = club.Add("Ana", -8);
    int sat = 0;
    PersonageActivity::onSetOnTaker.Add(&ana, [&](TakerType, PersonageController&) { ++sat; });
    club.Run(180);
    EXPECT_GT(sat, 0);
    EXPECT_EQ(Log::Counted().exceptions, 0);
}

TEST(Doll, ComesBackIntoThePanelWithNothingOnHerMind) {
    Club club(Text(chair, ",", soda));
    PersonageController& ana = club.Add("Ana", 0);
    club.Drag(club.On(ana), "Chair");
    club.Drag("Soda", club.On(ana));
    Ref<PersonageController> hidden;
    PersonageController::onCharacterHide.Add(&ana, [&](PersonageController& doll) { hidden = &doll; });
    club.Drag(club.On(ana), club.Point({5, -5}));
    EXPECT_EQ(hidden, &ana);
    EXPECT_FALSE(ana.object->IsShown());
    EXPECT_FALSE(ana.IsOnTaker() || ana.isStartActivity || ana.takerComponent->IsHasActivities());
    EXPECT_FALSE(club.Get<ActivityTaker>("Chair").isOccuped);
}

TEST(Doll, TellsWhenSheHasWalkedOntoHerPlace) {
    Club club(R"("Mat": { "at": [4, -4], "ActivityTaker": { "activityPosition": "." } })");
    PersonageActivity& ana = *club.Add("Ana", 0).activityComponent;
    std::vector<float> stood;
    ana.onStandPosition.Add(
        &ana, [&](PersonageController& doll) { stood.push_back(doll.transform->Position().x); });
    club.Get<ActivityTaker>("Mat").SetActivity(ana);
    ana.StartStandRoutine();
    club.Run(2);
    ASSERT_EQ(stood.size(), 1u);
    EXPECT_NEAR(stood[0], 4, 0.1f);
}

TEST(Doll, WhomAPlaceRefusesWaitsAndLeavesTheOtherOneThere) {
    Club club(chair);
    PersonageController &ana = club.Add("Ana", 0), &eva = club.Add("Eva", -3);
    auto& seat = club.Get<ActivityTaker>("Chair");
    seat.SetActivity(*eva.activityComponent);
    eva.StopDelayBreakTakerCoroutine();
    ana.raycaster->activityRaycasted.Raise(seat);
    EXPECT_FALSE(ana.goOnTakerFromRaycast);
    EXPECT_FALSE(club.WalksWithin(ana, 30));
    EXPECT_TRUE(club.WalksWithin(ana, 33));
    EXPECT_TRUE(eva.IsOnTaker());
    EXPECT_TRUE(seat.isOccuped);
}

TEST(Doll, RunsHerOwnStepsOfDressingWhenSheComes) {
    Club club(R"("Ana": { "template": "Location/Doll", "children": { "Body": {
        "SkinControllerInitializer": { "type": "Custom", "parts": ["ApplySkin", "Repack"] } } } })");
    const auto unused = [] { return Resources::Load<Engine::TextAsset>("FirstNames"); };
    unused()->text.clear();
    club.BringBack(club.Get<PersonageController>("Ana"), Character::Mira);
    EXPECT_FALSE(unused()->text.empty()) << "repacking has freed it";
}

} // namespace Location
