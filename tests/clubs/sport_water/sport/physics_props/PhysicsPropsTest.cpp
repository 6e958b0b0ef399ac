#include "clubs/sport_water/sport/physics_props/PhysicsProps.h"
#include "location/Club.h"

namespace Location::SportClub {
namespace {

struct Kind {
    const char *activity, *controller, *type;
};
constexpr Kind cube{"PillowCubeActivity", "PillowCubeController", "PILLOW_CUBE"};
constexpr Kind kinds[] = {{"SportBallActivity", "SportBallController", "BACKGROUND_ITEM"},
                          {"TrampolinePillowActivity", "TrampolinePillowController", "BACKGROUND_ITEM"},
                          cube};

/// A floor at y = -4 from x = -4 to 4, and the thing on it.
std::string Pen(const Kind& kind) {
    return Text(R"("namespace": "Location.SportClub", "Pen": { "at": [0, -4], "children": {
        "Floor": { "objectLayer": "Props", "BoxCollider": { "size": [8, 2], "offset": [0, -1] } },
        "Thing": { "at": [0, 0.5], "Engine.Body": {}, "CircleCollider": { "radius": 0.8, "trigger": true }, ")",
                kind.controller, R"(": {}, ")", kind.activity, R"(": { "activityType": ")", kind.type,
                R"(", "indexDarg": 60, "posXMin": -3, "posXMax": 3 },
            "children": { "Solid": { "objectLayer": "Props", "CircleCollider": { "radius": 0.5 } } } } } })");
}

TEST(PhysicsProps, FallWhereTheyAreLetGoAndSlideBackFromOutside) {
    for (const Kind& kind : kinds) {
        SCOPED_TRACE(kind.activity);
        Club club(Pen(kind));
        const Transform& thing = *club["Pen/Thing"].transform;
        for (const auto& [dropped, liesAt] :
             {std::pair{Vec2{2, 4}, 2.f}, {{-9, 0}, 0.f}, {{2, -5.5f}, 0.f}}) {
            club.Drag("Pen/Thing", club.Point(dropped));
            club.Run(3);
            EXPECT_NEAR(thing.Position().x, liesAt, 0.1);
            EXPECT_NEAR(thing.Position().y, -3.5, 0.1);
        }
    }
}

TEST(PhysicsProps, StayInADollsHandAndFallAgainAfterwards) {
    for (const Kind& kind : kinds) {
        SCOPED_TRACE(kind.activity);
        Club club(Pen(kind));
        auto& thing = club.Get<PhysicsProp>("Pen/Thing");
        auto& ana = club.Add("Ana", 7);
        club.Drag("Pen/Thing", club.On(ana));
        club.Run(1);
        EXPECT_LT(Distance(thing.transform->Position(), ana.takerComponent->activityPosition->Position()),
                  0.1);
        ana.BreakAllActivities();
        club.Run(2);
        EXPECT_FALSE(thing.Get<Engine::Body>()->IsKinematic());
        EXPECT_NEAR(thing.transform->Position().y, -3.5, 0.1);
    }
}

TEST(PhysicsProps, InADollsHandTheyPushNothing) {
    for (const Kind& kind : kinds) {
        SCOPED_TRACE(kind.activity);
        Club club(Pen(kind));
        Object& thing = club["Pen/Thing"];
        const auto other = Copy(thing, thing.Parent());
        other->Get<Engine::Body>()->SetGravityScale(0);
        other->transform->SetPosition({0, 3});
        auto& ana = club.Add("Ana", 7);
        club.Drag(thing, club.On(ana));
        const Vec3 hand = thing.transform->Position() + Vec3{0.3f, 0};
        other->transform->SetPosition(hand);
        club.Run(0.5);
        EXPECT_LT(Distance(other->transform->Position(), hand), 0.01);
    }
}

TEST(PhysicsProps, ComeBackWhenTheyHaveFallenOutOfTheirPen) {
    Club club(Pen(cube));
    club.Run(0.5);
    Transform& thing = *club["Pen/Thing"].transform;
    thing.SetPosition({6, -3});
    club.Run(4);
    EXPECT_LT(Distance(Vec2(thing.Position()), Vec2{0, -3.5f}), 0.1);
}

TEST(PhysicsProps, ACubeJumpsUnderADollWhomItsFloorDoesNotPush) {
    Club club(Pen(cube));
    club.Run(0.5);
    auto& ana = club.Add("Ana", 0, -4.2f);
    club.Run(0.3);
    EXPECT_GT(club["Pen/Thing"].transform->Position().y, -3.3);
    EXPECT_NEAR(ana.transform->Position().y, -4.2, 0.01);
}

} // namespace
} // namespace Location::SportClub
