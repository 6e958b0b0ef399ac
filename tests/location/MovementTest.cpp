#include "Club.h"

#include "engine/physics/Physics.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "location/core/doll/PersonageAnimationController.h"

namespace Location {

/// A counter in the middle of the floor that leaves room above and below.
constexpr auto counter = R"("Counter": { "at": [0, -4], "BoxCollider": { "size": [4, 0.6] } })";

static void Walk(PersonageController& doll, Vec3 to) {
    doll.KillAllMovements();
    doll.EnableObstaclesDetectionCollider(true);
    doll.animationController->SetWalkAnimation();
    doll.movementController->StartRandomMoving(to);
}

static bool IsInside(const PersonageController& doll, const char* thing) {
    const auto at = Engine::Physics::At(Vec2(doll.transform->Position()) + Vec2{0, 0.2f});
    return std::any_of(at.begin(), at.end(), [&](const auto& hit) { return hit->object->name == thing; });
}

TEST(Movement, TurnsFirstAndStartsAndStopsSoftly) {
    Club club("");
    PersonageController& ana = club.Add("Ana", -5);
    Walk(ana, {5, -4});
    club.Run(0.1);
    EXPECT_NEAR(ana.transform->Position().x, -5, 0.01f) << "she still turns";

    const float step = 1 / 60.f;
    float x = ana.transform->Position().x, speed = 0, hardest = 0, fastest = 0;
    while (ana.movementController->isMoving && ana.movementController->direction == 1) {
        club.Run(0.1);
        const float now =
            (ana.transform->Position().x - std::exchange(x, ana.transform->Position().x)) / 0.1f;
        hardest = std::max(hardest, std::abs(now - std::exchange(speed, now)));
        fastest = std::max(fastest, now);
    }
    EXPECT_GT(fastest, 0.85f);
    EXPECT_LT(hardest, 0.6f) << "of her speed within a tenth of a second";
    EXPECT_NEAR(x, 5, 0.3f);
    club.Run(step);
}

/// A quick one slides on for half a second, and is not held up meanwhile.
TEST(Movement, WhoTurnsRoundGoesOnThere) {
    Club club("");
    PersonageController& ana = club.Add("Ana", -8);
    ana.movementController->SetSpeed(1.5f);
    Walk(ana, {8, -4});
    club.Run(4.05);
    ana.movementController->StartRandomMoving({-8, -4});
    EXPECT_FALSE(club.RunUntil([&] { return ana.movementController->direction == 1; }, 2));
}

TEST(Movement, FeetStayWhereTheyStepAtEachPace) {
    for (const float speed : {0.9f, 1.2f, 1.5f}) {
        Club club("");
        PersonageController& ana = club.Add("Ana", -8, -4, Character(0));
        ana.movementController->SetSpeed(speed);
        Walk(ana, {8, -4});
        club.Run(2);
        auto& body = *ana.GetBelow<Engine::SkeletonPlayer>();
        const auto foot = [&](const char* bone) {
            return body.ToWorld() * Vec3(body.Posed().PlaceOf(body.GetRig().FindBone(bone)).at);
        };
        float slid = 0, walked = 0;
        Vec3 left = foot("foot_l"), right = foot("foot_r"), at = ana.transform->Position();
        for (int frames = 0; frames < 240; ++frames) {
            club.Frame();
            const Vec3 newLeft = foot("foot_l"), newRight = foot("foot_r");
            slid += newLeft.y < newRight.y ? newLeft.x - left.x : newRight.x - right.x; // the one that stands
            left = newLeft, right = newRight;
            walked += ana.transform->Position().x - std::exchange(at, ana.transform->Position()).x;
        }
        EXPECT_NEAR(walked, speed * 4, 0.1f);
        EXPECT_LT(std::abs(slid), walked * 0.2f) << "at " << speed;
    }
}

/// As in the real clubs: there is room to pass.
static void DeepenFloor(Club& club) {
    Engine::FromJson(R"({ "yPersonageMIN": -5.7, "yPersonageMAX": -2.3 })",
                     club.Get<LocationController>("Club"));
}

TEST(Movement, GoesRoundFurniture) {
    Club club(counter);
    DeepenFloor(club);
    for (const float y : {-4.4f, -4.f, -3.6f}) {
        PersonageController& ana = club.Add("Ana", -5, y);
        Walk(ana, {5, y});
        for (int tenths = 0; tenths < 200 && ana.transform->Position().x < 4; ++tenths) {
            club.Run(0.1);
            ASSERT_FALSE(IsInside(ana, "Counter"));
        }
        EXPECT_GE(ana.transform->Position().x, 4);
        ana.object->SetActive(false);
    }
}

/// The way behind it ends at a shelf.
TEST(Movement, GoesRoundFurnitureOnTheOpenSide) {
    for (const int end : {-1, 1}) {
        Club club(Text(R"("Counter": { "at": [0, -4], "BoxCollider": { "size": [4, 0.6] } },
            "Shelf": { "at": [1, )",
                       -4 + end, R"(], "BoxCollider": { "size": [0.6, 2] } })"));
        DeepenFloor(club);
        PersonageController& ana = club.Add("Ana", -5);
        Walk(ana, {9, -4});
        EXPECT_TRUE(club.RunUntil(
            [&] { return ana.transform->Position().x > 4 || ana.movementController->direction < 0; }, 20));
        EXPECT_GT(ana.transform->Position().x, 4) << end;
    }
}

/// What stands on the floor is solid at its foot without a collider of its own.
TEST(Movement, GoesRoundWhatIsDrawnByItsFoot) {
    Club club(
        R"("Crate": { "at": [0, -4], "picture": "props/gift", "scale": 3, "SortingGroup": {}, "GroundOrder": {} },
        "Sign": { "at": [3, -4], "picture": "props/gift", "SortingGroup": {}, "GroundOrder": { "solid": false } })");
    PersonageController& ana = club.Add("Ana", -5);
    Walk(ana, {9, -4});
    bool wentRound = false;
    for (int tenths = 0; tenths < 150 && ana.transform->Position().x < 6; ++tenths) {
        club.Run(0.1);
        const Vec3 at = ana.transform->Position();
        if (std::abs(at.x) < 0.2f) wentRound = std::abs(at.y + 4) > 0.3f;
    }
    EXPECT_TRUE(wentRound);
    EXPECT_GE(ana.transform->Position().x, 6);
}

TEST(Movement, NobodyIsPushedOrLetsOthersWait) {
    Club club("");
    DeepenFloor(club);
    PersonageController &ana = club.Add("Ana", -4), &eva = club.Add("Eva", 4), &ida = club.Add("Ida", 0);
    ida.ActivateBlockingMode();
    ida.EnableObstaclesDetectionCollider(true);
    Walk(ana, {6, -4});
    Walk(eva, {-6, -4});
    club.Run(10);
    EXPECT_GT(ana.transform->Position().x, 2);
    EXPECT_LT(eva.transform->Position().x, -2);
    EXPECT_LT(Distance(ida.transform->Position(), Vec3(0, -4)), 0.3f);
}

/// Only one of them has room there, and has to begin in time.
TEST(Movement, TwoWhoMeetAtTheFloorsEdgeDodge) {
    for (const float edge : {-5.7f, -2.3f}) {
        Club club("");
        DeepenFloor(club);
        PersonageController &ana = club.Add("Ana", -6, edge), &eva = club.Add("Eva", 6, edge);
        for (const auto doll : {&ana, &eva}) doll->movementController->SetSpeed(1.5f);
        Walk(ana, {10, edge});
        Walk(eva, {-10, edge});
        const auto apart = [&] { return Vec2(eva.transform->Position() - ana.transform->Position()); };
        ASSERT_TRUE(club.RunUntil([&] { return apart().x < 0; }, 10));
        EXPECT_GT(std::abs(apart().y), 1) << "at " << edge;
    }
}

TEST(Movement, WhoIsFasterKeepsHerPaceUntilSheIsBehindTheOther) {
    Club club("");
    PersonageController &ana = club.Add("Ana", -9), &eva = club.Add("Eva", -4);
    ana.movementController->SetSpeed(1.5f);
    eva.movementController->SetSpeed(0.9f);
    for (const auto doll : {&ana, &eva}) Walk(*doll, {12, -4});
    club.Run(1);
    const auto pace = [&] { return ana.Get<Engine::Body>()->Velocity().Length(); };
    ASSERT_TRUE(club.RunUntil([&] { return pace() < 1; }, 10));
    EXPECT_LT(eva.transform->Position().x - ana.transform->Position().x, 3);
}

/// As behind the draw club's canvas, whoever of them is nearer to the wall.
TEST(Movement, TwoWhoMeetInANarrowPlacePassEachOther) {
    for (const auto& [left, right] : {std::pair(-3.f, -3.6f), {-3.6f, -3.f}}) {
        Club club(R"("Front": { "at": [0, -5.7], "CapsuleCollider": { "size": [6, 1.6] } })");
        DeepenFloor(club);
        PersonageController &ana = club.Add("Ana", -4, left), &eva = club.Add("Eva", 4, right);
        Walk(ana, {8, left});
        Walk(eva, {-8, right});
        EXPECT_TRUE(club.RunUntil(
            [&] { return ana.transform->Position().x > 3 && eva.transform->Position().x < -3; }, 12))
            << left << " " << right;
    }
}

/// She would have to come out of it again, and go to and fro.
TEST(Movement, WhoSlipsPastOthersGoesRoundFurniture) {
    Club club(R"("Ball": { "at": [0, -5.5], "BoxCollider": { "size": [0.6, 0.6] } })");
    DeepenFloor(club);
    for (const float y : {-2.4f, -3.5f, -4.6f, -5.7f}) {
        PersonageController& guest = club.Add("Guest", -1, y);
        guest.ActivateBlockingMode();
        guest.EnableObstaclesDetectionCollider(true);
    }
    PersonageController& ana = club.Add("Ana", -5, -5.4f);
    Walk(ana, {8, -5.4f});
    for (float furthest = -5; furthest < 2;) {
        club.Run(0.1);
        const float x = ana.transform->Position().x;
        furthest = std::max(furthest, x);
        ASSERT_GT(x, furthest - 0.15f);
    }
}

/// As between the dance club's pouf and its ball: she would shuffle about in the other one.
TEST(Movement, WhoSlipsPastAnotherIntoADeadEndTurnsBack) {
    Club club(R"("Pouf": { "at": [0, -4.1], "BoxCollider": { "size": [2, 1] } },
        "Ball": { "at": [-2, -5.2], "BoxCollider": { "size": [0.6, 2] } })");
    DeepenFloor(club);
    PersonageController &ana = club.Add("Ana", 4, -5.2f), &ida = club.Add("Ida", -0.6f, -5.57f);
    ida.ActivateBlockingMode();
    ida.EnableObstaclesDetectionCollider(true);
    Walk(ana, {-9, -5.2f});
    float inEachOther = 0;
    for (int tenths = 0; tenths < 150; ++tenths) {
        club.Run(0.1);
        if (Distance(ana.transform->Position(), ida.transform->Position()) < 0.6f) inEachOther += 0.1f;
    }
    EXPECT_LT(inEachOther, 4);
}

/// There is no room to pass, and who walks through the other one at nearly her pace would stay inside her.
TEST(Movement, WhoCatchesUpInANarrowPlaceStaysBehind) {
    Club club(R"("Front": { "at": [0, -5], "BoxCollider": { "size": [40, 0.6] } },
        "Back": { "at": [0, -2.8], "BoxCollider": { "size": [40, 0.6] } })");
    PersonageController &ana = club.Add("Ana", -6), &eva = club.Add("Eva", -8);
    ana.movementController->SetSpeed(1);
    eva.movementController->SetSpeed(1.2f);
    Walk(ana, {9, -4});
    Walk(eva, {9, -4});
    float inEachOther = 0;
    for (int tenths = 0; tenths < 130; ++tenths) {
        club.Run(0.1);
        if (Distance(ana.transform->Position(), eva.transform->Position()) < 0.5f) inEachOther += 0.1f;
    }
    EXPECT_LT(inEachOther, 1);
}

/// Those who wait for a place, or have just left it, let others walk through them.
TEST(Movement, NobodyRestsInSomebodyElse) {
    Club club("");
    PersonageController &ana = club.Add("Ana", -2), &ida = club.Add("Ida", 0);
    ida.ActivateBlockingMode();
    ida.EnableObstaclesDetectionCollider(false);
    for (int ways = 0; ways < 20; ++ways) {
        ana.movementController->SetOnPosition({-2, -4});
        Walk(ana, {0, -4});
        ASSERT_TRUE(club.RunUntil([&] { return !ana.movementController->IsOnWayTo({0, -4}); }, 5));
        club.Run(0.3);
        EXPECT_TRUE(ana.movementController->isMoving) << ways;
    }
}

/// Neither by a talk nor by the hand that points at her.
TEST(Movement, NobodyIsToldToStopInSomebodyElse) {
    Club club(R"("Front": { "at": [0, -5], "BoxCollider": { "size": [40, 0.6] } },
        "Back": { "at": [0, -2.8], "BoxCollider": { "size": [40, 0.6] } })");
    PersonageController &ana = club.Add("Ana", -4), &ida = club.Add("Ida", 0);
    ida.ActivateBlockingMode();
    ida.EnableObstaclesDetectionCollider(true);
    Walk(ana, {9, -4});
    const auto isThrough = [&] {
        const float away = ana.transform->Position().x - ida.transform->Position().x;
        EXPECT_TRUE(ana.movementController->IsPassing() || std::abs(away) > 1) << away;
        return away > 3;
    };
    EXPECT_TRUE(club.RunUntil(isThrough, 12));
}

TEST(Movement, IsPutBesideFurnitureNotIntoIt) {
    Club club(counter);
    PersonageController& ana = club.Add("Ana", -6);
    club.Drag(club.On(ana), club.Point({0.3f, -1.6f}));
    club.Frame();
    EXPECT_FALSE(IsInside(ana, "Counter"));
    EXPECT_LT(Distance(ana.transform->Position(), Vec3(0.3f, -4)), 1.5f);
}

TEST(Movement, WhoIsCorneredGoesAsSoonAsThereIsRoom) {
    Club club(R"("Wall": { "at": [9.6, -4], "BoxCollider": { "size": [0.4, 6] } })");
    PersonageController& ana = club.Add("Ana", 11);
    Walk(ana, {0, -4});
    EXPECT_FALSE(club.RunUntil([&] { return !ana.movementController->isMoving; }, 10))
        << "she has not arrived";
    club["Wall"].SetActive(false);
    EXPECT_TRUE(club.RunUntil([&] { return ana.transform->Position().x < 9; }, 3));
}

TEST(Movement, WhoIsShutInByFurnitureSlipsThroughIt) {
    Club club(R"("Left": { "at": [-1.3, -4], "BoxCollider": { "size": [0.4, 6] } },
        "Right": { "at": [1.3, -4], "BoxCollider": { "size": [0.4, 6] } })");
    PersonageController& ana = club.Add("Ana", -5);
    ana.movementController->SetOnPosition({0, -4});
    Walk(ana, {9, -4});
    EXPECT_TRUE(club.RunUntil([&] { return std::abs(ana.transform->Position().x) > 2; }, 20));
}

/// Ten dolls on a small floor. Who is hemmed in may slip through, but nobody stays inside anything.
TEST(Movement, ACrowdNeverGetsStuck) {
    const char* things[] = {"Sofa", "Shelf", "Pillar"};
    Club club(R"("Sofa": { "at": [0, -3.2], "BoxCollider": { "size": [4, 0.6] } },
        "Shelf": { "at": [-7, -3.3], "BoxCollider": { "size": [1.5, 0.5] } },
        "Pillar": { "at": [6, -4.8], "CircleCollider": { "radius": 0.3 } })");
    struct Walker {
        PersonageController* doll;
        Vec3 from;
        float still = 0, inside = 0;
    };
    std::vector<Walker> walkers;
    for (int i = 0; i < 10; ++i) walkers.push_back({&club.Add(Text("Doll ", i), float(i * 2 - 9)), {}});
    club.Run(10); // they stand about at first
    float longestStill = 0, longestInside = 0;
    for (int halves = 0; halves < 600; ++halves) {
        club.Run(0.5);
        for (Walker& walker : walkers) {
            const Vec3 at = walker.doll->transform->Position();
            const bool isInside =
                std::ranges::any_of(things, [&](auto thing) { return IsInside(*walker.doll, thing); });
            walker.still = Distance(std::exchange(walker.from, at), at) < 0.05f ? walker.still + 0.5f : 0;
            if (walker.doll->isOnDialog) walker.still = 0; // who talks is not stuck
            walker.inside = isInside ? walker.inside + 0.5f : 0;
            longestStill = std::max(longestStill, walker.still);
            longestInside = std::max(longestInside, walker.inside);
        }
    }
    EXPECT_LE(longestStill, 7) << "they rest now and then";
    EXPECT_LE(longestInside, 1.5f);
    EXPECT_EQ(Log::Counted().exceptions, 0);
}

/// Between a stool and the floor's edge she is pushed back at each step, and would march there on the spot.
/// So she would where her way back ends.
TEST(Movement, WhoTremblesButGetsNowhereTurnsBack) {
    Club club(R"("Goal": { "at": [-10, -4], "BoxCollider": { "size": [3, 6] } })");
    PersonageController& ana = club.Add("Ana", -5);
    Walk(ana, {9, -4});
    const auto tremble = [&] {
        if (ana.transform->Position().x > -4.95f) ana.transform->SetPosition({-5, -4});
        return ana.movementController->direction == -1;
    };
    EXPECT_TRUE(club.RunUntil(tremble, 2));
    EXPECT_TRUE(club.RunUntil([&] { return ana.transform->Position().x > 0; }, 30));
}

} // namespace Location
