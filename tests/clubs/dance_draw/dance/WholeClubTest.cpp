/*
 * Tests the dance club as a whole: its wishes, the free floor, its loose things and the entrances
 * to its games. Most tests leave the work to checks that are given the club's type and, for
 * wishes, its Fulfil. The test of loose things opens a club of its own and lets go of each thing
 * twice, once in the air and once from a doll's hands.
 */
#include "clubs/dance_draw/dance/Wishes.h"

#include "clubs/dance_draw/dance/dressing/HangerDressActivity.h"
#include "clubs/dance_draw/dance/sound_wall/Mixer.h"
#include "location/core/Aim.h"
#include "location/core/LocationController.h"
#include "location/life/wishes/PersonsWishesController.h"

namespace Location::RurerEdar {
namespace {

TEST(DanceClub, EveryWishIsForSomethingInHerZoneAndCanBeFulfilled) {
    // The lower bound keeps the test from passing on a club that offers hardly any wishes.
    EXPECT_GT(ExpectEveryWishIsPaid(LocationType::DANCE_CLUB, Fulfil), 30u);
}

TEST(DanceClub, EveryWishIsPaidWhateverComesInBetween) {
    ExpectEveryWayIsPaid(LocationType::DANCE_CLUB, Fulfil);
}

TEST(DanceClub, WhoWaitsWithoutHerThingIsShownIt) {
    for (const char* place : {"/Zones/Deck/Table", "/Zones/Studio/Interview/Chair"}) {
        ExpectHandBringsWhatSheLacks(LocationType::DANCE_CLUB, place);
        ExpectHandLeadsToWishedPlace(LocationType::DANCE_CLUB, place);
    }
}

TEST(DanceClub, DollsAndRewardsAppearOnFreeFloor) { ExpectPointsOnFreeFloor(LocationType::DANCE_CLUB); }

/// Whatever she makes of it, nothing may be left in the air, unseen, or out of a finger's reach.
TEST(DanceClub, EveryLooseThingComesHomeFromADollAndFromTheAir) {
    RealClub club(LocationType::DANCE_CLUB);
    // New wishes could get in the way while ana is being handed one thing after another.
    World::Find<PersonsWishesController>()->StopGenerate();
    auto& ana = club.Bring(0);
    int things = 0;
    for (const auto& thing : World::FindAll<MovableActivity>()) {
        const Vec2 home = thing->transform->Position();
        // Dolls, dresses on hangers and equalizer handles can be moved too, but they aren't
        // expected to come home like this.
        const bool isLoose = !thing->Get<PersonageController>() && !thing->Get<HangerDressActivity>() &&
                             !thing->Get<EqualizerHandleActivity>();
        // Comes before Aim::At, so that the thing is judged with its home in view; what can't be
        // aimed at even then is skipped.
        club.LookAt(home);
        if (!isLoose || !Aim::At(*thing->object) || thing->activityType == ActivityType::BLENDER) continue;
        SCOPED_TRACE(Text(thing->object->name, " at ", home.x));
        ++things;
        // Lets go at the thing's own x but at height -5, then gives it one second to return to
        // within 0.1 of its home.
        club.CarryTo(thing, {home.x, -5});
        club.Run(1);
        EXPECT_LT(Distance(Vec2(thing->transform->Position()), home), 0.1f) << "from the air";

        // She must be free of whatever holds her before she is placed. She then stands 3 to the
        // right of the thing's home, kept inside the area for dolls: a home at 10 puts her at 13
        // if the area reaches that far.
        ana.LeaveTaker();
        ana.transform->SetPosition(
            {LocationController::PersonageArea().Clamp(home + Vec2{3, 0}).x, -5.5f, 0});
        club.Carry(thing, ana);
        club.Run(0.5);
        // Breaking her activities ends her hold on the thing. She is then sent far to the other
        // side, to 100 for a home left of zero and otherwise to -60, so that she doesn't stand
        // before it when it is aimed at again.
        ana.BreakAllActivities();
        ana.transform->SetPosition({home.x < 0 ? 100.f : -60.f, -5.5f, 0});
        club.Run(2);
        club.LookAt(home);
        EXPECT_LT(Distance(Vec2(thing->transform->Position()), home), 0.1f) << "from a doll";
        EXPECT_TRUE(Aim::At(*thing->object));
    }
    // Shows that the filter above has let enough things through for the loop to mean something.
    EXPECT_GT(things, 35);
}

TEST(DanceClub, EachEntranceLeadsToItsGameAndTheDollComesBackToIt) {
    using enum CabinetType;
    // Each zone's entrance is paired with the one game that it must open.
    for (const auto& [zone, game] : {std::pair{"Dressing", DRESSING},
                                     {"Studio", DOUBLE_FEATURE},
                                     {"Stage", DANCE_BATTLE},
                                     {"Deck", DJ},
                                     {"Band", ROCK_STAR},
                                     {"Bar", DUOZ}}) {
        SCOPED_TRACE(zone);
        ExpectEntranceLeadsThereAndBack(LocationType::DANCE_CLUB, zone, game);
        EXPECT_EQ(Log::Counted().warnings + Log::Counted().errors, 0);
    }
}

} // namespace
} // namespace Location::RurerEdar
