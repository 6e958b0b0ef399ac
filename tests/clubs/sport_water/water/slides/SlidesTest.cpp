#include "RealClub.h"
#include "StartedSounds.h"
#include "clubs/sport_water/water/slides/ElevatorController.h"
#include "location/core/ActivityTaker.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/things/places/PlaceParts.h"
#include "location/life/wishes/PersonageWishController.h"

#include <set>

namespace Location::WaterClub {
namespace {

Vec2 Where(const Component& thing) { return thing.transform->Position(); }
bool HasBuoy(const PersonageController& doll) {
    return bool(doll.takerComponent->TryToFindActivity(ActivityType::LIFE_BUOY));
}

/// At one of the three slides; nobody wishes by herself.
struct AtSlide : ClubWithoutWishes {
    explicit AtSlide(const std::string& name)
        : ClubWithoutWishes(LocationType::WATER_CLUB), path("/Zones/Slides/" + name),
          slide(Get<ActivityTaker>(path + "/Hill")) {}

    PersonageController& WithBuoy(PersonageController& doll) {
        LookAt((Where(doll) + Where(*(*this)[path + "/Stack"].transform)) / 2);
        Run(0.5);
        Drag((*this)[path + "/Stack/Pile/Ring3"], *doll.object->Find("Hint"));
        EXPECT_TRUE(HasBuoy(doll));
        return doll;
    }
    PersonageController& BringWithBuoy() { return WithBuoy(Bring(Where(slide).x)); }
    HillController& Chute(const char* name) { return Get<HillController>(path + "/Hill/" + name); }
    bool IsRiding(const PersonageController& doll) { return doll.activityComponent->currentTaker == &slide; }

    std::string path;
    ActivityTaker& slide;
};

void ExpectUprightAndOfHerSize(const PersonageController& doll) {
    EXPECT_NEAR(doll.transform->WorldScale().y, 0.64f, 0.001f);
    EXPECT_NEAR(doll.transform->LocalAngles().z, 0, 0.01f);
    EXPECT_EQ(doll.object->Find("Body")->Get<Engine::Renderer>()->mask, Engine::MaskInteraction::None);
}

struct Times {
    double free, top, pool; ///< s from the drop
};
struct Slide {
    const char* name;
    Times left, right;
};
const Slide slides[] = {{"Lilac", {5, 5, 6}, {5, 7, 9}},
                        {"Centre", {5, 7, 8}, {3.5, 3.5, 4.5}},
                        {"Yellow", {5, 5, 8}, {5, 5, 8}}};

TEST(Slides, EachChuteTakesHerByLiftAndDeckIntoItsPoolAndAWishPaysAtTheDrop) {
    for (const Slide& one : slides) {
        AtSlide club(one.name);
        auto& ana = club.Bring(Where(club.slide).x);
        std::set<bool> ridden;
        for (int ride = 0; ride < 10 && ridden.size() < 2; ++ride) {
            club.WithBuoy(ana);
            const int before = club.Diamonds(), reward = ride == 0 ? PersonageController::wishReward : 0;
            if (reward) ana.wishController->SetWishedTaker(club.slide);
            ASSERT_TRUE(club.Carry(ana, club.slide));
            const double since = club.Played();
            EXPECT_EQ(club.Diamonds() - before, reward);

            club.Run(1.2);
            EXPECT_TRUE(RealClub::IsHeard("SFX_elevator_up"));
            club.Run(1.6);

            const Ref<ElevatorController> lift = ana.GetAbove<ElevatorController>();
            ASSERT_TRUE(lift);
            EXPECT_LT(Distance(Where(ana), Where(lift->Lift())), 0.01f);
            club.Run(0.5);
            const bool isRight = (Where(ana).x > Where(*lift).x) == (one.name != std::string("Yellow"));
            SCOPED_TRACE(Text(one.name, isRight ? " right" : " left"));
            const HillController& chute = club.Chute(isRight ? "RightHill" : "LeftHill");
            const Times& times = isRight ? one.right : one.left;
            EXPECT_NEAR(Where(ana).y, Where(*chute.positionOnHill).y, 0.01f) << "the lift stops at her deck";

            ASSERT_TRUE(club.RunUntil([&] { return !club.slide.isOccuped; }));
            EXPECT_NEAR(club.Played() - since, times.free, 0.15);
            ASSERT_TRUE(club.RunUntil([] { return RealClub::IsHeard("SFX_whirlpool"); }));
            EXPECT_NEAR(club.Played() - since, times.top, 0.6);
            const Engine::StartedSounds sounds;
            ASSERT_TRUE(club.RunUntil([&] { return !club.IsRiding(ana); }));
            EXPECT_NEAR(club.Played() - since, times.pool, 0.2);
            EXPECT_EQ(sounds.Count("FX SFX_water_jump"), 1);
            EXPECT_EQ(ana.activityComponent->currentTaker, chute.pool);
            EXPECT_NEAR(Where(ana).x, chute.pathHolder->object->Children().back()->transform->Position().x,
                        0.3f);
            EXPECT_TRUE(RealClub::IsHeard("SFX_water_jump"));
            ExpectUprightAndOfHerSize(ana);

            ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }, 5.5));
            EXPECT_FALSE(HasBuoy(ana));
            EXPECT_EQ(club.Diamonds() - before, reward);
            ridden.insert(isRight);
        }
        EXPECT_EQ(ridden.size(), 2u) << one.name;
    }
}

TEST(Slides, WhoGoesThereByHerselfWalksToTheLift) {
    for (const Slide& one : slides) {
        SCOPED_TRACE(one.name);
        AtSlide club(one.name);
        auto& ana = club.BringWithBuoy();
        Vec2 at = Where(ana);
        ana.raycaster->activityRaycasted.Raise(club.slide);
        const auto isInLift = [&] { return ana.transform->Scale().y < 0.6f; };
        for (int frame = 0; frame < 20 * 60 && !isInLift(); ++frame) {
            club.Frame();
            const Vec2 was = std::exchange(at, Where(ana));
            ASSERT_LT(Distance(was, at), 0.5f);
        }
        EXPECT_TRUE(isInLift());
    }
}

TEST(Slides, WithoutABuoySheIsPutBesideItUnpaidAndTheStackHops) {
    for (const Slide& one : slides) {
        SCOPED_TRACE(one.name);
        AtSlide club(one.name);
        auto& ana = club.Bring(Where(club.slide).x);
        const Transform& ring = *club[club.path + "/Stack/Pile/Ring6"].transform;
        const float resting = ring.Position().y;
        const int before = club.Diamonds();
        ana.wishController->SetWishedTaker(club.slide);
        club.CarryTo(ana, Where(club.slide) + Vec2(0, 1));

        EXPECT_FALSE(ana.IsOnTaker() || club.slide.isOccuped || ana.wishController->wishCompleted);
        EXPECT_LE(Where(ana).y, LocationController::PersonageArea().yMAX);
        EXPECT_TRUE(club.RunUntil([&] { return ring.Position().y > resting + 0.05f; }, 1));
        EXPECT_TRUE(club.RunUntil([&] { return ana.IsWishCloudShowed(); }, 1));
        EXPECT_TRUE(club.RunUntil([&] { return ana.movementController->isMoving; }, 5));
        EXPECT_EQ(club.Diamonds(), before);
    }
}

TEST(Slides, WhoAsksForABuoyDoesNotComeAgainByHerself) {
    AtSlide club("Centre");
    auto& ana = club.Bring(Where(club.slide).x);
    bool comes = false;
    ana.raycaster->activityRaycasted.Add(&ana, [&](ActivityTaker&) { comes = true; });
    const auto look = [&] {
        ana.movementController->SetOnPosition(Where(club.slide) - Vec2(3, 0));
        ana.raycaster->Checking(1);
    };
    look();
    ASSERT_TRUE(std::exchange(comes, false));
    ASSERT_TRUE(club.RunUntil([&] { return ana.IsWishCloudShowed(); }, 10));
    look();
    EXPECT_FALSE(comes);
}

/// Both the refusal and the buoy end her wish; the ride that she wished for pays nevertheless, and only that.
TEST(Slides, AWishPaysOnceAlsoWhenSheHasToGetABuoyFirst) {
    for (const bool isRefused : {true, false}) {
        SCOPED_TRACE(isRefused);
        AtSlide club("Centre");
        auto& ana = club.Bring(Where(club.slide).x);
        const int before = club.Diamonds();
        ana.wishController->SetWishedTaker(club.slide);
        for (int tries = 0; isRefused && tries < 2; ++tries) {
            club.CarryTo(ana, Where(club.slide) + Vec2(0, 1));
            EXPECT_TRUE(ana.wishController->IsHasNoWish());
        }
        for (int ride = 0; ride < 2; ++ride) {
            club.WithBuoy(ana);
            club.Frame();
            EXPECT_EQ(ana.wishController->IsItWishedActivity(club.slide), ride == 0);
            EXPECT_EQ(ana.IsWishCloudShowed(), ride == 0);
            ASSERT_TRUE(club.Carry(ana, club.slide));
            EXPECT_EQ(club.Diamonds() - before, PersonageController::wishReward);
            ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }));
        }
    }
}

TEST(Slides, TheNextDollMayComeOnceTheDoorsOpenAndBothLand) {
    AtSlide club("Centre");
    auto& ana = club.BringWithBuoy();
    auto& bea = club.WithBuoy(club.Bring(Where(club.slide).x + 3));
    ASSERT_TRUE(club.Carry(ana, club.slide));
    EXPECT_FALSE(club.slide.IsCanBeStanded(*bea.activityComponent));
    ASSERT_TRUE(club.RunUntil([&] { return !club.slide.isOccuped; }));
    club.slide.SetActivity(*bea.activityComponent); // quicker than any finger
    ASSERT_TRUE(club.RunUntil([&] { return !club.IsRiding(ana); }));
    EXPECT_TRUE(club.slide.isOccuped) << "who lands does not free the lift under the next one";
    ASSERT_TRUE(club.RunUntil([&] { return !club.IsRiding(bea); }));
    EXPECT_EQ(bea.activityComponent->currentTaker->takerType, TakerType::WATER_POOL);
}

TEST(Slides, ARideThatIsBrokenOffCostsHerBuoyAndLeavesTheSlideReady) {
    AtSlide club("Yellow");
    auto& ana = club.Bring(Where(club.slide).x);
    for (const double seconds : {0.1, 2.0, 4.0, 6.0}) {
        SCOPED_TRACE(seconds);
        ASSERT_TRUE(club.Carry(club.WithBuoy(ana), club.slide));
        club.Run(seconds);
        ana.KillAllStates();
        club.Run(1);
        EXPECT_FALSE(ana.IsOnTaker() || HasBuoy(ana) || club.slide.isOccuped);
        ExpectUprightAndOfHerSize(ana);
        for (const auto& lift : World::FindAll<ElevatorController>())
            EXPECT_EQ(Where(lift->Lift()), Where(lift->InPosition()));
        club.Run(4);
        EXPECT_FALSE(ana.IsOnTaker()) << "she does not land";
    }
}

TEST(Slides, WithoutChutesSheWaitsForAFingerAndTheSlideStaysFree) {
    AtSlide club("Lilac");
    for (const char* name : {"LeftHill", "RightHill"}) club.Chute(name).pathHolder = nullptr;
    auto& ana = club.BringWithBuoy();
    ASSERT_TRUE(club.Carry(ana, club.slide));
    club.Run(10);
    EXPECT_TRUE(club.IsRiding(ana));
    EXPECT_FALSE(club.slide.isOccuped);
    club.CarryTo(ana, {Where(club.slide).x, -4});
    EXPECT_FALSE(ana.IsOnTaker());
    ExpectUprightAndOfHerSize(ana);
}

TEST(Slides, TheWaterfallIsHeard) {
    AtSlide club("Centre");
    club.LookAt(Where(club.slide));
    EXPECT_TRUE(RealClub::IsHeard("SFX_fountain_loop"));
}

/// Others come for the same ride, and are sent for a buoy, too.
TEST(Slides, WhoIsSentForABuoyStandsBesideOthers) {
    ClubWithoutWishes club(LocationType::WATER_CLUB);
    auto& slide = club.Get<ActivityTaker>("/Zones/Slides/Lilac/Hill");
    auto &ana = club.Bring(slide), &bea = club.Bring(slide);
    bea.ActivateBlockingMode(); // she stays
    bea.EnableObstaclesDetectionCollider(false);
    bea.movementController->SetOnPosition(
        (slide.nearPosition ? slide.nearPosition : slide.activityPosition)->Position());
    ana.raycaster->activityRaycasted.Raise(slide);
    ASSERT_TRUE(club.RunUntil([&] { return ana.IsWishCloudShowed(); }, 20));
    club.Run(0.5);
    EXPECT_GT(Distance(ana.transform->Position(), bea.transform->Position()), 0.5f);
}

} // namespace
} // namespace Location::WaterClub
