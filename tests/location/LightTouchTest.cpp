#include "RealClub.h"

#include "engine/device/Screen.h"
#include "framework/services/CoroutineHandler.h"
#include "location/core/Aim.h"
#include "location/core/LocationController.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageLooks.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageWishController.h"

#include <set>

namespace Location {
namespace {

/// What a finger that only taps a doll must leave as it is.
struct Doing {
    explicit Doing(const PersonageController& doll)
        : place(doll.activityComponent->currentTaker), held(doll.takerComponent->TryToFindActivity()),
          wish(doll.wishController->wishedType), comesTrue(doll.wishController->wishCompleted),
          isFilling(doll.completeIndicatorController->IsShown()) {}
    bool operator==(const Doing&) const = default;

    Ref<ActivityTaker> place;
    Ref<Activity> held;
    WishType wish;
    bool comesTrue, isFilling;
};

/// A child who taps dolls, in all four clubs.
struct LightTouch : testing::TestWithParam<LocationType> {
    ClubWithoutWishes club{GetParam()};

    /// For 0.1 s, with a finger that is not quite still. False when none can reach her there.
    bool Tap(PersonageController& doll) {
        constexpr float longestStep = 0.3f; // units a frame; places move her, too
        const auto at = Aim::At(*doll.object);
        if (!at) return false;
        const Doing before(doll);
        Vec2 was = doll.transform->Position();
        bool hops = false;
        const float size = doll.transform->Scale().y;
        const auto look = [&] {
            hops = hops || doll.transform->Scale().y != size;
            const Vec2 from = std::exchange(was, doll.transform->Position());
            EXPECT_LT(Distance(from, was), longestStep) << "from " << from.x << ", " << from.y;
        };
        club.Press(*at);
        for (int frame = 0; frame < 6; ++frame) {
            club.Move(*at + Vec2{frame % 2 ? 2.f : 0.f, 0});
            look();
        }
        club.Release();
        for (int frame = 0; frame < 20; ++frame) {
            look();
            club.Frame();
        }
        EXPECT_TRUE(hops);
        EXPECT_TRUE(Doing(doll) == before);
        return true;
    }
    void SendAway(PersonageController& doll) {
        doll.ResetActions();
        doll.Hide();
    }
};

TEST_P(LightTouch, LeavesADollWhereSheStandsAllAlongTheFloor) {
    constexpr float betweenTaps = 1.5f; // units
    auto& ana = club.Bring(0.f);
    const Area floor = LocationController::PersonageArea();
    int taps = 0;
    for (float x = floor.xMIN; x < floor.xMAX; x += betweenTaps) {
        SCOPED_TRACE(x);
        ana.KillAllMovements();
        ana.movementController->SetOnFreeGround({x, floor.yMAX});
        club.LookAt(ana.transform->Position());
        const Vec2 at = ana.transform->Position();
        taps += Tap(ana);
        EXPECT_LT(Distance(Vec2(ana.transform->Position()), at), 0.1f);
    }
    EXPECT_GT(taps, 20);
}

TEST_P(LightTouch, LeavesADollAtHerPlaceWhereHerWishComesTrue) {
    std::set<TakerType> kinds;
    int taps = 0;
    for (const auto& place : World::FindAll<ActivityTaker>()) {
        if (!place || !place->forAvatarUsed || !kinds.insert(place->takerType).second) continue;
        SCOPED_TRACE(place->object->Path());
        auto& ana = club.Bring(place);
        ana.wishController->SetWishedTaker(*place);
        if (club.Carry(ana, place)) {
            club.Run(1);
            taps += Tap(ana);
        }
        SendAway(ana);
    }
    EXPECT_GT(taps, 3);
}

TEST_P(LightTouch, ThatStrokesADollWhileSheEnjoysHerWishEndsNothing) {
    std::set<TakerType> kinds;
    int strokes = 0;
    for (const auto& place : World::FindAll<ActivityTaker>()) {
        if (!place || !place->forAvatarUsed || !kinds.insert(place->takerType).second) continue;
        SCOPED_TRACE(place->object->Path());
        auto& ana = club.Bring(place);
        ana.wishController->SetWishedTaker(*place);
        const bool isThere = club.Carry(ana, place);
        club.Run(1);
        const auto at = Aim::At(*ana.object);
        if (const Doing before(ana); isThere && at && before.isFilling) {
            ++strokes;
            club.TapLong(*at, 0.4);
            EXPECT_TRUE(Doing(ana) == before);
        }
        SendAway(ana);
    }
    EXPECT_GT(strokes, 1);
}

TEST_P(LightTouch, LeavesADollHerDrinkForWhichSheHasWished) {
    int taps = 0;
    for (const auto& drink : World::FindAll<MovableActivity>()) {
        if (!drink || drink->wishType != WishType::DRINK) continue;
        club.LookAt(drink->transform->Position());
        if (taps > 2 || !Aim::At(*drink->object)) continue;
        SCOPED_TRACE(drink->object->Path());
        auto& ana = club.Bring(drink);
        ana.KillAllMovements();
        ana.wishController->SetWishedActivity(*drink);
        club.LookAt(drink->transform->Position());
        if (Aim::At(*drink->object) && club.Carry(drink, ana)) {
            club.Run(1);
            EXPECT_TRUE(Doing(ana).held && Doing(ana).isFilling);
            taps += Tap(ana);
        }
        SendAway(ana);
    }
    EXPECT_GT(taps, 0);
}

TEST(TappedDoll, SaysThatSheWishesAndIsNotHeldUpByMoreTaps) {
    ClubWithoutWishes club(LocationType::SPORT_CLUB);
    auto& ana = club.Bring("/Zones/Reception/Armchair");
    const auto wants = [&] { return RealClub::MoveOf(ana) == "want_it"; };
    const auto tap = [&] {
        club.Tap(Aim::At(*ana.object).value());
        club.Run(0.1);
    };
    ana.wishController->SetWishedTaker(club.Get<ActivityTaker>("/Zones/Reception/Armchair"));
    ana.wishController->ShowWishCloud(ana.wishController->wishedType);
    club.Run(0.5);
    std::vector<double> lengths;
    for (const int more : {0, 1}) {
        const double since = club.Played();
        tap();
        EXPECT_TRUE(wants());
        for (int again = 0; again < 8 * more; ++again) tap();
        EXPECT_TRUE(club.RunUntil([&] { return !wants(); }, 5));
        lengths.push_back(club.Played() - since);
    }
    EXPECT_NEAR(lengths[0], lengths[1], 0.1);
}

// ---- two children at one tablet ----

Steps TapEachSecond() {
    const Vec2 at{0.3f * float(Engine::Screen::width), 0.6f * float(Engine::Screen::height)};
    for (;;) {
        co_await RealSeconds(0.9);
        Engine::Fingers::Press(2, at);
        co_await RealSeconds(0.1);
        Engine::Fingers::Release(2, at);
    }
}

TEST_P(LightTouch, OfAnotherFingerEndsNoCarryingHoweverFarItGoes) {
    const auto arrives = [&](const Component& thing, const Component& place) {
        club.InView(thing);
        const Running other = KOZ::CoroutineHandler::Start(TapEachSecond());
        const bool isThere = club.Carry(thing, place);
        Engine::Stop(other);
        club.Release(2);
        return isThere;
    };
    const Area floor = LocationController::PersonageArea();
    auto& ana = club.Bring(floor.xMIN + 3);
    auto seats = World::FindAll<ActivityTaker>();
    std::erase_if(seats, [](const auto& place) { return !place->IsSeat() || !place->forAvatarUsed; });
    ASSERT_GT(seats.size(), 1u);
    std::ranges::sort(seats, {}, [](const auto& seat) { return seat->transform->Position().x; });
    for (const auto& seat : {seats.front(), seats.back(), seats.front()})
        EXPECT_TRUE(arrives(ana, *seat)) << seat->object->Path();

    int drinks = 0;
    for (const auto& drink : World::FindAll<MovableActivity>()) {
        if (drinks > 1 || drink->wishType != WishType::DRINK) continue;
        const float x = drink->transform->Position().x, way = x > 0 ? -30 : 30;
        club.LookAt(drink->transform->Position());
        if (!Aim::At(*drink->object)) continue;
        ana.BreakTakers();
        ana.KillAllMovements();
        ana.movementController->SetOnFreeGround({x + way, floor.yMIN + 1});
        EXPECT_TRUE(arrives(*drink, ana)) << drink->object->Path();
        ++drinks;
    }
    EXPECT_GT(drinks, 0);
}

INSTANTIATE_TEST_SUITE_P(All, LightTouch,
                         testing::Values(LocationType::SPORT_CLUB, LocationType::WATER_CLUB,
                                         LocationType::DANCE_CLUB, LocationType::DRAW_CLUB),
                         [](const auto& club) { return std::string(Engine::EnumName(club.param)); });

} // namespace
} // namespace Location
