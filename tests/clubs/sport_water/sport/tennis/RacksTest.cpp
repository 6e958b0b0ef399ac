#include "TennisZone.h"
#include "location/core/MovableActivity.h"
#include "location/core/TouchChecker.h"

namespace Location::SportClub {
namespace {

TEST(Racks, AFingerTakesTheDollWhoStandsBeforeAThingAndTheThingThatSheHolds) {
    for (const char* name : {"RedPaddle", "PinkRacquet", "Bat", "/Zones/Football/Rack/White"}) {
        SCOPED_TRACE(name);
        RealClub club(LocationType::SPORT_CLUB);
        const TouchChecker& touches = *World::Find<TouchChecker>();
        auto& thing = club.Get<MovableActivity>(name);
        const Vec2 home = thing.transform->Position();
        auto& ana = club.Bring(home.x);
        const auto isSheTakenAtItsHome = [&] {
            ana.transform->SetPosition({home.x, -3, 0});
            club.Frame();
            return touches.ThingAt(home) == ana.object;
        };
        EXPECT_TRUE(isSheTakenAtItsHome());

        ana.transform->SetPosition({home.x + 4, -5, 0});
        ASSERT_TRUE(club.Carry(thing, ana));
        club.Run(0.5);
        EXPECT_EQ(touches.ThingAt(thing.transform->Position()), thing.object);

        club.CarryTo(thing, home);
        club.Run(1);
        EXPECT_FALSE(ana.takerComponent->IsHasActivities());
        EXPECT_TRUE(isSheTakenAtItsHome());
    }
}

TEST(Racks, SheIsPulledByHerFaceWhateverSheHitsWith) {
    for (const char* name : {"RedPaddle", "PinkRacquet", "Bat"}) {
        ClubWithoutWishes club(LocationType::SPORT_CLUB);
        auto& ana = club.Bring(name);
        ASSERT_TRUE(club.Carry(name, ana));
        for (const bool toRight : {true, false}) {
            SCOPED_TRACE(Text(name, toRight ? " to the right" : " to the left"));
            ana.movementController->Rotate(toRight);
            club.Run(0.5);
            const Vec2 face = Engine::Camera::Main()->WorldToScreen(ana.transform->ToWorld({0, 4.3f}));
            club.Press(face);
            EXPECT_EQ(TouchChecker::touchedObject, ana.object);
            club.Release();
        }
    }
}

} // namespace
} // namespace Location::SportClub
