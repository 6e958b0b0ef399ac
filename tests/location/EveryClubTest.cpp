#include "RealClub.h"
#include "StartedSounds.h"

#include "engine/device/Preferences.h"
#include "engine/draw/Display.h"
#include "engine/draw/DrawOrder.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "engine/ui/Image.h"
#include "foundation/records/ScenesGetter.h"
#include "location/core/ActivityTaker.h"
#include "location/core/LocationController.h"
#include "location/core/doll/CabinetsPositionChecker.h"
#include "location/core/doll/PersonageLooks.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/core/entrances/EntryPointController.h"
#include "location/core/entrances/PulseParticleButtonHint.h"
#include "location/core/scene/ClubLessons.h"
#include "location/core/scene/ModifiedCharactersFactory.h"
#include "location/life/rewards/Points.h"
#include "location/life/rewards/balls/BallController.h"
#include "location/life/things/switches/Speakers.h"
#include "location/life/wishes/PersonageCloudController.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/sounds/MusicGroup.h"

#include <gmock/gmock.h>
#include <set>

namespace Location {
namespace {

/// What holds for all four clubs.
struct EveryClub : testing::TestWithParam<LocationType> {
    static std::string Scene() {
        using Game::Scripts::Infrastructure::ScenesGetter;
        return std::string(Engine::EnumName(ScenesGetter::GetSceneByLocation(GetParam())));
    }
};

/// One head covers much of the other.
bool AreInEachOther(const PersonageController& one, const PersonageController& other) {
    const Vec3 apart = one.transform->Position() - other.transform->Position();
    const float size = one.transform->Scale().y;
    return std::abs(apart.x) < 1.625f * size && std::abs(apart.y) < 1.5f * size;
}

bool AreAnyInEachOther() {
    const auto dolls = World::Find<ModifiedCharactersFactory>()->ActiveDollsInLocation();
    for (size_t i = 0; i < dolls.size(); ++i)
        for (size_t k = 0; k < i; ++k)
            if (AreInEachOther(*dolls[i], *dolls[k])) return true;
    return false;
}

TEST_P(EveryClub, OpensWithAGreetingAndWithoutANoise) {
    const Engine::StartedSounds sounds;
    Engine::Play game({.scene = Scene()});
    game.Run(0.5);
    EXPECT_EQ(sounds.Count("VOICE"), 1);
    EXPECT_EQ(sounds.Count("FX"), sounds.Count("FX SFX_fountain_loop"))
        << "only the waterfall is there already";
}

TEST_P(EveryClub, DollsSeldomStandInEachOtherInTheFirstMinute) {
    constexpr int visits = Engine::isSanitized ? 2 : 6, looks = 240;
    constexpr double betweenLooks = 0.25; // s
    int seen = 0, longest = 0;
    for (int seed = 1; seed <= visits; ++seed) {
        Engine::Opening visit{.scene = Scene(), .seed = seed};
        for (const char* lesson : ClubLessons::all) visit.store.emplace_back(lesson, 1);
        Engine::Play game(visit);
        ASSERT_GE(World::FindAll<PersonageController>().size(), 2u);
        for (int look = 0, inARow = 0; look < looks; ++look) {
            game.Run(betweenLooks);
            inARow = AreAnyInEachOther() ? inARow + 1 : 0;
            seen += inARow > 0;
            longest = std::max(longest, inARow);
        }
    }
    EXPECT_LT(seen, visits * looks / 12);
    EXPECT_LT(longest * betweenLooks, 8);
}

TEST_P(EveryClub, WhoJustWatchesAlwaysSeesDollsAndTheyHideNoSign) {
    constexpr int visits = 4;
    constexpr double seconds = 100. / Engine::shorterBy, betweenLooks = 0.25;
    double empty = 0, longest = 0, hidden = 0;
    for (int seed = 1; seed <= visits; ++seed) {
        Engine::Opening visit{.scene = Scene(), .seed = seed};
        for (const char* lesson : ClubLessons::all) visit.store.emplace_back(lesson, 1);
        Engine::Play game(visit);
        for (double time = 0; time < seconds; time += betweenLooks) {
            game.Run(betweenLooks);
            const auto dolls = World::Find<ModifiedCharactersFactory>()->ActiveDollsInLocation();
            empty = std::ranges::any_of(dolls, &PersonageController::IsVisible) ? 0 : empty + betweenLooks;
            longest = std::max(longest, empty);
            for (const auto& doll : dolls)
                if (doll->movementController->IsPassing() && !doll->movementController->isMoving)
                    hidden += betweenLooks;
        }
    }
    EXPECT_LT(longest, 10) << "she may have sat down beyond the edge";
    EXPECT_LT(hidden, visits * seconds / 50);
}

TEST_P(EveryClub, WhatCanBeWishedForBelongsToTheZoneWhereItStands) {
    RealClub club(GetParam());
    const auto zones = club.Bring(0.f).cabinetPositionChecker;
    int wishes = 0;
    const auto check = [&](const auto& thing) {
        if (!thing.forAvatarUsed || thing.wishType == WishType::NONE) return;
        ++wishes;
        if (thing.cabinetType == CabinetType::NONE) return; // that of its zone
        EXPECT_EQ(thing.cabinetType, zones->ZoneAt(thing.transform->Position().x)) << thing.object->name;
    };
    for (const auto& item : World::FindAll<Activity>()) check(*item);
    for (const auto& place : World::FindAll<ActivityTaker>()) {
        check(*place);
        if (place->takerType == TakerType::ENTRY_POINT) EXPECT_FALSE(place->forAvatarUsed);
    }
    EXPECT_GT(wishes, 1);
}

/// What dolls wish for by themselves in a club, by zone.
struct Wishes {
    RealClub club{EveryClub::GetParam()};
    const Ref<CabinetsPositionChecker> zones = club.Bring(0.f).cabinetPositionChecker;
    const Area floor = LocationController::PersonageArea();

    template <class Thing> static bool IsWishable(const Thing& thing) {
        return thing.forAvatarUsed && thing.wishType != WishType::NONE;
    }
};

/// She never wishes for the same kind twice in a row, and only her own dolls for clothes.
TEST_P(EveryClub, EachZoneHasTwoKindsOfWishesForEveryDoll) {
    const Wishes here;
    std::map<CabinetType, std::set<WishType>> kinds;
    for (float x = here.floor.xMIN + 0.01f; x < here.floor.xMAX; ++x) kinds[here.zones->ZoneAt(x)];
    const auto note = [&](const auto& all) {
        for (const auto& thing : all)
            if (here.IsWishable(*thing) && thing->wishType != WishType::NEW_OUTFIT)
                kinds[here.zones->ZoneAt(thing->transform->Position().x)].insert(thing->wishType);
    };
    note(World::FindAll<Activity>());
    note(World::FindAll<ActivityTaker>());
    for (const auto& [zone, wishes] : kinds) EXPECT_GE(wishes.size(), 2u) << Engine::EnumName(zone);
}

/// In the next zone her wish would be gone, and a finger overshoots.
TEST_P(EveryClub, WhereDollsWishToBeIsAUnitOrMoreFromTheNextZone) {
    constexpr float step = 0.05f;
    const Wishes here;
    std::set<std::string> near;
    for (float x = here.floor.xMIN; x < here.floor.xMAX; x += step)
        for (const auto& collider : Engine::Physics::InBox({x, 0}, {2 - 2 * step, 20})) {
            const auto place = collider->Get<ActivityTaker>();
            if (place && here.IsWishable(*place) && place->takerType != TakerType::FLOOR &&
                here.zones->ZoneAt(x) != here.zones->ZoneAt(place->transform->Position().x))
                near.insert(Text(place->object->Parent()->name, "/", place->object->name));
        }
    EXPECT_THAT(near, testing::IsEmpty());
}

TEST_P(EveryClub, OneButtonDrawsTheEyeOnce) {
    RealClub club(GetParam());
    const auto hints = World::FindAll<PulseParticleButtonHint>();
    ASSERT_EQ(hints.size(), 1u);
    EXPECT_TRUE(club.RunUntil([&] { return hints[0]->transform->Scale().x > 1.1f; }, 10));
    EXPECT_TRUE(Engine::Preferences::Has("SportClubLocationButtonHint"));
}

TEST_P(EveryClub, ItsMusicGivesWayToASpeaker) {
    RealClub club(GetParam());
    const auto& music = club.Get<Game::Scripts::Components::PlaySoundComponent>("/Club/Music").PlayingSound;
    for (const bool isHeard : {true, false, true}) {
        EXPECT_EQ(bool(music), isHeard);
        club.Touch(World::Find<SpeakerActivity>());
        club.Run(0.5);
    }
}

TEST_P(EveryClub, NoPaperDollHidesADollBehindIt) {
    ClubWithoutWishes club(GetParam());
    auto& ana = club.Bring(0.f);
    ana.KillAllMovements();
    for (const auto& entrance : World::FindAll<EntryPointController>()) {
        ana.transform->SetPosition(entrance->transform->Position() + Vec3{0, 0.5f});
        club.Frame();
        const int paper = Engine::DrawOrder::PlaceOf(*entrance->object->Find("Sign"));
        EXPECT_GE(paper, 0);
        EXPECT_LT(paper, Engine::DrawOrder::PlaceOf(*ana.object->Find("Body")))
            << entrance->object->Parent()->name;
    }
}

TEST_P(EveryClub, WhoIsFarBehindAPaperDollDoesNotStandOnItsHead) {
    ClubWithoutWishes club(GetParam());
    auto& ana = club.Bring(0.f);
    ana.KillAllMovements();
    for (const auto& entrance : World::FindAll<EntryPointController>()) {
        SCOPED_TRACE(entrance->object->Parent()->name);
        ana.transform->SetPosition(entrance->transform->Position() + Vec3{0, 1.7f});
        club.Frame();
        const int body = Engine::DrawOrder::PlaceOf(*ana.object->Find("Body"));
        EXPECT_GT(Engine::DrawOrder::PlaceOf(*entrance->object->Find("Sign")), body);
        EXPECT_LT(Engine::DrawOrder::PlaceOf(*entrance->object->Find("Arrow/Picture")), body) << "her face";
    }
}

/// Her cloud at the back of the floor, and her bar on a trampoline.
TEST_P(EveryClub, AWishIsSeenBesideTheButtons) {
    ClubWithoutWishes club(GetParam());
    auto& ana = club.Bring(0.f);
    ana.KillAllMovements();
    const auto puffs = ana.wishController->cloudController->Get<Engine::SpriteRenderer>();
    const auto bar = ana.completeIndicatorController->Get<Engine::SpriteRenderer>();
    const float back = LocationController::PersonageArea().yMAX;
    for (const auto& [width, height] : {std::pair(1280, 720), {1024, 768}, {2340, 1080}}) {
        Engine::Display::Resize(width, height);
        club.LookAt({0, 0});
        const auto buttons = {"UI/Back",         "UI/Arrows/Left", "UI/Arrows/Portrait",
                              "UI/Arrows/Right", "UI/Toggle",      "Diamonds/Counter"};
        const auto expectClear = [&](const Rect& seen) {
            for (const std::string button : buttons)
                for (const auto& picture : club[Text("/Club/", button)].GetAllBelow<Engine::Image>())
                    EXPECT_FALSE(seen.Overlaps(picture->Bounds())) << button;
        };
        for (const std::string under : buttons) {
            SCOPED_TRACE(Text(under, " at ", width, "x", height));
            ana.wishController->HideWishCloud();
            club.Run(0.5);
            ana.transform->SetPosition({club[Text("/Club/", under)].transform->Position().x, back});
            ana.wishController->ShowWishCloud(WishType::DRINK);
            club.Run(1);
            const Rect cloud = puffs->Bounds(), view = Engine::Camera::Main()->View();
            EXPECT_GT(cloud.width, 2) << "it has grown";
            EXPECT_TRUE(view.Contains(cloud.Min()) && view.Contains(cloud.Max()));
            expectClear(cloud);
            const auto face = [&] { return ana.transform->ToWorld({0, 4.3f}); };
            EXPECT_FALSE(cloud.Contains(face()));
            ana.transform->SetPosition(ana.transform->Position() + Vec3{0, 2});
            ana.StartFillCompleteIndicator(1, ActivitiesTypes::None);
            club.Run(0.3);
            expectClear(bar->Bounds());
            EXPECT_FALSE(bar->Bounds().Contains(face()));
            ana.StopFillCompleteIndicator();
        }
    }
    Engine::Display::Resize(1280, 720);
}

/// From all over the club she looks both ways, and goes to what she finds.
TEST_P(EveryClub, ADollWalksToAPlaceThatSheHasFound) {
    constexpr float betweenLooks = 4, hop = 0.3f; // units, the second one in a frame
    ClubWithoutWishes club(GetParam());
    club.framesPerSecond = 60; // her way is looked at frame by frame
    const Area area = LocationController::PersonageArea();
    auto& ana = club.Bring(area.xMIN);
    const Transform& body = *ana.object->Children().front()->transform;
    int found = 0;
    for (float x = area.xMIN + 2; x < area.xMAX; x += betweenLooks)
        for (const Vec3 from : {Vec3(x, area.yMAX - 0.3f), Vec3(x, area.yMIN + 1)})
            for (const int direction : {1, -1}) {
                ana.KillAllStates();
                ana.BreakTakers();
                ana.KillAllMovements();
                ana.movementController->SetOnFreeGround(from);
                club.LookAt(from); // nobody calls her back
                club.Run(0.2);
                Vec2 at = body.Position();
                ana.raycaster->Checking(direction);
                if (!ana.movementController->isMoving && !ana.IsOnTaker()) continue;
                for (int frame = 0, onPlace = 0; frame < 12 * 60 && onPlace < 60; ++frame) {
                    club.Frame();
                    const Vec2 was = std::exchange(at, body.Position());
                    onPlace += ana.IsOnTaker();
                    ASSERT_LT(Distance(was, at), hop) << was.x << " to " << at.x;
                }
                found += ana.IsOnTaker();
            }
    EXPECT_GE(found, 5);
}

/// Two things a little too near to each other, or to the floor's edge, would leave one. Who walks to a side
/// turns up or down round furniture, but hardly back: each spot is asked whether she comes from there to the
/// floor's end.
TEST_P(EveryClub, FurnitureAndBallsLeaveNoDeadEnds) {
    using Spot = std::pair<int, int>;
    constexpr float step = 0.1f;      // units between spots
    constexpr Vec2 play{0.06f, 0.2f}; // units that she needs more than her feet
    constexpr int steepest = 5;       // steps up or down for one back
    // A corner has up to 16 spots, and dolls go round it. A dead end has 34 or more: some who come along have
    // to turn back there, or only just get past. A little more room helps both.
    constexpr int fewest = 25;
    ClubWithoutWishes club(GetParam());
    const auto& feet = *club.Bring(0.f).object->Find("Feet")->Get<Engine::CapsuleCollider>();
    const Transform& doll = *feet.transform->Parent();
    const Vec2 middle = feet.transform->Position() - doll.Position(),
               size = feet.Size() * doll.Scale().y + play;
    const Object& ball = *World::FindAll<BallController>().at(0)->object;
    for (const Vec3 at : PointsOf(club["/Club/BallPoints"].transform))
        PlaceCopy(ball, at, ball.transform->Scale());

    const Area floor = LocationController::PersonageArea();
    const auto steps = [](float units) { return int(std::lround(units / step)); };
    const int columns = steps(floor.xMAX - floor.xMIN), rows = steps(floor.yMAX - floor.yMIN);
    const auto isSolid = [](const auto& thing) { return !thing->IsTrigger() && !thing->GetBody(); };
    std::set<Spot> free;
    for (int x = 0; x <= columns; ++x)
        for (int y = 0; y <= rows; ++y) {
            const Vec2 at = Vec2{floor.xMIN, floor.yMIN} + Vec2{float(x), float(y)} * step + middle;
            const auto things = Engine::Physics::InCapsule(at, size, 0, Engine::LayerMask::Of({"Default"}));
            if (std::ranges::none_of(things, isSolid)) free.emplace(x, y);
        }
    for (const int side : {-1, 1}) {
        std::set<Spot> closed = free;
        std::vector<Spot> open;
        const auto add = [&](int x, int y) {
            if (closed.erase({x, y})) open.emplace_back(x, y);
        };
        for (int y = 0; y <= rows; ++y) add(side > 0 ? columns : 0, y);
        while (!open.empty()) { // from where does she come here?
            const auto [x, y] = open.back();
            open.pop_back();
            add(x - side, y);
            for (const int up : {-1, 1}) {
                add(x, y + up);
                int way = 1;
                while (way <= steepest && free.contains({x + side, y + way * up})) ++way;
                if (way > steepest) add(x + side, y + steepest * up);
            }
        }
        std::map<int, int> deadEnds;
        for (const auto& [x, y] : closed) ++deadEnds[int(floor.xMIN + float(x) * step) / 4 * 4];
        for (const auto& [x, spots] : deadEnds)
            EXPECT_LT(spots, fewest) << "near " << x << " to side " << side;
    }
}

/// Drums or a bike would fly and turn with her, since they are a part of her body there.
TEST_P(EveryClub, WhatAPlaceLendsHerStandsStillWhenSheIsLetGoThere) {
    ClubWithoutWishes club(GetParam());
    auto& ana = club.Bring(0.f);
    Engine::SkeletonPlayer& player = *ana.GetBelow<Engine::SkeletonPlayer>();
    const Transform& body = *ana.object->Children().front()->transform;
    for (const auto& place : World::FindAll<ActivityTaker>()) {
        if (!ana.propsController->HasProps(place->takerType)) continue;
        SCOPED_TRACE(place->object->Path());
        ASSERT_TRUE(club.Carry(ana, place));
        const Vec3 at = body.LocalPosition(), angles = body.Angles();
        EXPECT_EQ(player.GetAnimations().Current(0)->mix, 0);
        club.Run(0.1);
        EXPECT_LT(Distance(body.LocalPosition(), at), 0.01f);
        EXPECT_LT(Distance(body.Angles(), angles), 0.01f);
        club.CarryTo(ana, {place->transform->Position().x + 3, -5});
        club.Run(1);
    }
}

TEST_P(EveryClub, HoweverManyAreLetGoInACornerNoneStandsInAnother) {
    ClubWithoutWishes club(GetParam());
    const Area floor = LocationController::PersonageArea();
    std::vector<Vec2> taken;
    for (int count = 0; count < 6; ++count) {
        auto& doll = club.Bring(floor.xMIN + 16);
        doll.movementController->isCanMove = false;
        club.CarryTo(doll, {floor.xMIN, floor.yMAX + 1.5f}); // by her belt
        if (doll.IsOnTaker()) continue;                      // there is water in that corner
        const Vec2 at = doll.transform->Position();
        for (const Vec2 other : taken) EXPECT_GT(Distance(at, other), 1) << "doll " << count;
        taken.push_back(at);
    }
}

TEST_P(EveryClub, TheWishOfADollBehindAnotherIsSeenBesideHers) {
    ClubWithoutWishes club(GetParam());
    const float back = LocationController::PersonageArea().yMAX;
    auto &near = club.Bring(0.f), &far = club.Bring(1.f);
    for (const float beside : {-1.2f, 1.2f}) {
        for (PersonageController* doll : {&near, &far}) {
            doll->KillAllMovements();
            doll->transform->SetPosition(doll == &near ? Vec3(0, back - 1.5f) : Vec3(beside, back - 0.9f));
            doll->wishController->ShowWishCloud(WishType::DRINK);
        }
        club.LookAt({0, 0});
        club.Run(1);
        const auto puffs = [](const PersonageController& doll) {
            return doll.wishController->cloudController->Get<Engine::SpriteRenderer>()->Bounds();
        };
        EXPECT_FALSE(puffs(near).Contains(puffs(far).Center())) << beside;
        EXPECT_GT((puffs(far).Center().x - puffs(near).Center().x) * beside, 0);
    }
}

/// She stands at the picture's edge, under the buttons, and another one where her cloud would lean to.
TEST_P(EveryClub, NoWishHidesAnEntrancesSignBecauseOfTheButtons) {
    ClubWithoutWishes club(GetParam());
    auto &ana = club.Bring(0.f), &ben = club.Bring(2.f);
    for (const auto& entrance : World::FindAll<EntryPointController>()) {
        SCOPED_TRACE(entrance->object->Parent()->name);
        const auto& sign = *entrance->object->Find("Sign/Picture")->Get<Engine::SpriteRenderer>();
        const Vec2 at = entrance->transform->Position();
        for (const float side : {-1.f, 1.f}) {
            club.LookAt({at.x - side * 5, 0});
            ana.transform->SetPosition({at.x + side * 4.6f, LocationController::PersonageArea().yMAX - 1});
            ben.transform->SetPosition({at.x + side * 3, LocationController::PersonageArea().yMAX});
            for (PersonageController* doll : {&ana, &ben}) doll->KillAllMovements();
            ana.wishController->ShowWishCloud(WishType::DRINK);
            club.Run(1);
            const auto puffs = ana.wishController->cloudController->Get<Engine::SpriteRenderer>();
            EXPECT_FALSE(puffs->Bounds().Overlaps(sign.Bounds())) << side;
        }
    }
}

/// Also when she has left the sport club's lesson, or never begun it.
TEST(ClubsWithoutALesson, WhoHasOnlyChosenThemMeetsDollsInTheFirstView) {
    for (const char* scene : {"RurerEdarLocation", "DrawClubLocation"}) {
        SCOPED_TRACE(scene);
        Engine::Play game({.scene = scene, .store = {{ClubLessons::choosingAClub, 1}}});
        const Engine::Rect view = Engine::Camera::Main()->View();
        const auto dolls = World::Find<ModifiedCharactersFactory>()->ActiveDollsInLocation();
        EXPECT_GT(std::ranges::count_if(
                      dolls, [&](const auto& doll) { return view.Contains(doll->transform->Position()); }),
                  1);
    }
}

TEST(ToysOfTheClubs, HopAndSoundWhenAFingerTapsThem) {
    for (const auto& [where, path] : {std::pair{LocationType::SPORT_CLUB, "/Zones/Fitting/Boxes"},
                                      {LocationType::SPORT_CLUB, "/Zones/Gymnastics/Mats"},
                                      {LocationType::SPORT_CLUB, "/Zones/Hoops/Charger"},
                                      {LocationType::DANCE_CLUB, "/Zones/Dressing/WigStand/Drawers"},
                                      {LocationType::DRAW_CLUB, "/Zones/Cafe/Tree"},
                                      {LocationType::DRAW_CLUB, "/Room/Atelier/Cans"},
                                      {LocationType::DRAW_CLUB, "/Zones/Atelier/Masterpiece"}}) {
        SCOPED_TRACE(path);
        ClubWithoutWishes club(where);
        const Object& toy = club[path];
        const float size = toy.transform->Scale().y;
        club.LookAt(toy.transform->Position());
        club.Run(1);
        const Engine::StartedSounds sounds;
        club.Touch(path);
        EXPECT_TRUE(club.RunUntil([&] { return toy.transform->Scale().y > size * 1.01f; }, 0.3));
        EXPECT_EQ(sounds.Count("FX"), 1);
    }
}

INSTANTIATE_TEST_SUITE_P(All, EveryClub,
                         testing::Values(LocationType::SPORT_CLUB, LocationType::WATER_CLUB,
                                         LocationType::DANCE_CLUB, LocationType::DRAW_CLUB),
                         [](const auto& club) { return std::string(Engine::EnumName(club.param)); });

} // namespace
} // namespace Location
