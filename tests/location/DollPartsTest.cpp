#include "Club.h"

#include "characters/looks/SkinController.h"
#include "engine/data/Enums.h"
#include "engine/draw/Display.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "location/core/doll/CabinetsPositionChecker.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageLooks.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/sounds/DistanceSoundVolumeController.h"
#include "location/sounds/LocationSounds.h"
#include "location/sounds/LoopSound.h"

namespace Location {

constexpr Character mira = Character(0);

static Engine::SkeletonPlayer& BodyOf(const PersonageController& doll) {
    return *doll.GetBelow<Engine::SkeletonPlayer>();
}
/// The picture that a slot of hers shows; "" for nothing.
static std::string Shows(const PersonageController& doll, const char* slot) {
    Engine::SkeletonPlayer& body = BodyOf(doll);
    const auto* entry = body.GetSkeleton().Shown(body.GetRig().FindSlot(slot));
    return entry ? entry->attachment : "";
}

// ---- what she plays ----

/// Movements that a place or thing asks for, and that the dolls don't know, would leave her standing.
TEST(Moves, AreAllKnownToTheDolls) {
    Club club("");
    const Engine::Rig& body = BodyOf(club.Add("Mira", 0, -4, mira)).GetRig();
    int count = 0;
    const auto check = [&]<class Kind>(Kind) {
        for (const auto& [kind, value] : Engine::EnumNamesOf<Kind>().names)
            for (const auto position : {PersonagePosition::STAY, PersonagePosition::SIT})
                for (const auto name : PersonageAnimations::Get(Kind(value), position)) {
                    EXPECT_TRUE(body.FindAnimation(name)) << kind << ": " << name;
                    ++count;
                }
    };
    check(ActivityType());
    check(TakerType());
    check(ActionsTypes());
    EXPECT_GT(count, 200);
}

TEST(Moves, OnSeatsAreThoseOfTheSeatOrOfAChair) {
    const std::pair<const char*, const char*> seats[] = {{"CHAIR", "sit_chair"},
                                                         {"ARMCHAIR", "sit_chair"}, // has none of its own
                                                         {"SOFA", "sit_sofa"},
                                                         {"PILLOW", "sit_on_pillow"},
                                                         {"TABLE", "sit_chair"}};
    for (const auto& [kind, move] : seats) {
        Club club(Text(R"("Seat": { "ActivityTaker": { "takerType": ")", kind, R"(" } })"));
        PersonageController& doll = club.Add("Mira", 0, -4, mira);
        doll.activityComponent->currentTaker = &club.Get<ActivityTaker>("Seat");
        doll.animationController->SetIdleAnimation(PersonagePosition::SIT);
        EXPECT_EQ(BodyOf(doll).Playing(), move) << kind;
    }
}

TEST(Moves, OfAnIdleDollChangeAndNeverRepeat) {
    Club club("");
    PersonageController& doll = club.Add("Mira", 0, -4, mira);
    doll.KillAllMovements();
    doll.animationController->SetIdleAnimation();
    std::set<std::string> seen;
    std::string last;
    int changes = 0;
    doll.isNeedLifeBuoy = false;
    for (int frames = 0; frames < 60 * 120; ++frames) {
        club.Frame();
        const std::string now = BodyOf(doll).Playing();
        if (now != std::exchange(last, now)) ++changes;
        seen.insert(now);
    }
    EXPECT_EQ(seen.size(), 6u);
    EXPECT_GE(changes, 20) << "one of 5.6 s after the other";
}

TEST(Moves, OfARideComeBackAfterADrag) {
    Club club("");
    PersonageController& doll = club.Add("Mira", 0, -4, mira);
    doll.animationController->PropsOneAnimation(ActivityType::SKATE_BOARD, 1, true);
    club.Drag(club.On(doll), club.Point({4, 0}));
    EXPECT_EQ(BodyOf(doll).Playing(), "skateboard_idle2");
    club.Drag(club.On(doll), club.Point({0, 0}));
    EXPECT_EQ(BodyOf(doll).Playing(), "skateboard_idle2");
    doll.animationController->SetIdleAnimation();
    club.Drag(club.On(doll), club.Point({4, 0}));
    EXPECT_NE(BodyOf(doll).Playing(), "skateboard_idle2");
}

// ---- what she holds ----

TEST(Props, LeaveHerInWhatSheWearsNow) {
    Club club("");
    PersonageController& doll = club.Add("Mira", 0, -4, mira);
    const std::string before = Shows(doll, "hat");
    EXPECT_EQ(Shows(doll, "held_l"), "");

    doll.propsController->SetProps(ActivityType::DRINK_CUPS, 2);
    const std::string third = Shows(doll, "held_l");
    EXPECT_NE(third, "");
    doll.propsController->SetProps(ActivityType::DRINK_CUPS, 0);
    EXPECT_NE(Shows(doll, "held_l"), third);
    doll.propsController->SetProps(ActivityType::DRINK_FRESH, 0);
    EXPECT_EQ(Shows(doll, "held_l"), "") << "only the last one";
    EXPECT_NE(Shows(doll, "held_r"), "");

    doll.skinsController->Equip("hats/red_cap", ItemType::Hat);
    doll.propsController->RemoveProps();
    EXPECT_EQ(Shows(doll, "held_r"), "");
    EXPECT_NE(Shows(doll, "hat"), before) << "the new hat stays";
}

TEST(Props, AreTakenOutOfHerHandsAndGivenBack) {
    Club club("");
    PersonageController& doll = club.Add("Mira", 0, -4, mira);
    doll.propsController->SetProps(ActivityType::DRINK_SODA, 1);
    const std::string can = Shows(doll, "held_l");
    doll.propsController->AttachmentOff(ActivityType::DRINK_SODA, 1);
    EXPECT_EQ(Shows(doll, "held_l"), "");
    doll.propsController->AttachmentOn(ActivityType::DRINK_SODA);
    EXPECT_EQ(Shows(doll, "held_l"), can);
}

// ---- what is heard of her ----

TEST(Sounds, ThatGoOnAreFoundByKind) {
    Club club("");
    const auto first = LocationSounds::PlayActionSound(ActionsTypes::WALK, 0, true);
    const auto second = LocationSounds::PlayActionSound(ActionsTypes::WALK, 0, true);
    EXPECT_FALSE(first == second);
    EXPECT_TRUE(LocationSounds::GetActionSound(ActionsTypes::WALK) == first) << "the oldest";
    LocationSounds::StopActionSound(ActionsTypes::WALK);
    EXPECT_TRUE(LocationSounds::GetActionSound(ActionsTypes::WALK) == first) << "the newest was ended";
    LocationSounds::StopSound(first);
    EXPECT_FALSE(LocationSounds::GetActionSound(ActionsTypes::WALK));

    EXPECT_FALSE(LocationSounds::PlayActivitySound(ActivityType::POM_POMS)) << "silent";
    EXPECT_EQ(Log::Counted().errors, 0);
    EXPECT_FALSE(LocationSounds::PlayActivitySound(ActivityType::VOLLEY_BALL, 2));
    EXPECT_FALSE(LocationSounds::PlayActivitySound(ActivityType::VOLLEY_BALL, -1));
    EXPECT_EQ(Log::Counted().errors, 2);
}

TEST(Sounds, OfStepsEndWithTheWalkAndGetQuietFarAway) {
    Club club("");
    PersonageController& doll = club.Add("Mira", 0, -4, mira);
    doll.animationController->SetWalkAnimation();
    club.Frame();
    const auto steps = LocationSounds::GetActionSound(ActionsTypes::WALK);
    const float near = steps.Volume();
    EXPECT_GT(near, 0.5f);
    club["Camera"].transform->SetPosition({20, 0, -10});
    club.Frame();
    EXPECT_LT(steps.Volume(), near / 2);
    DistanceSoundVolumeController::isCovered = true;
    club.Frame();
    EXPECT_EQ(steps.Volume(), 0);
    EXPECT_FALSE(LocationSounds::PlayActionSound(ActionsTypes::HIT_BALL));
    DistanceSoundVolumeController::isCovered = false;
    club["Camera"].transform->SetPosition({40, 0, -10});
    club.Frame();
    EXPECT_EQ(steps.Volume(), 0);
    LoopSound treadmill;
    treadmill.Play(TakerType::TREADMILL, doll.distanceSoundVolumeController);
    EXPECT_EQ(LocationSounds::GetTakerSound(TakerType::TREADMILL).Volume(), 0) << "in its first frame";
    doll.animationController->SetIdleAnimation();
    EXPECT_FALSE(LocationSounds::GetActionSound(ActionsTypes::WALK));
}

TEST(Sounds, OfWhatGoesOnByItselfAreAsLoudAsEverInThePictureAndGetQuietBeyondIt) {
    for (const int width : {1024, 2340}) {
        Engine::Display::Resize(width, 768);
        Club club(R"("Ball": {})");
        const float edge = Engine::Camera::Main()->View().Max().x;
        const auto playAt = [&](float x) {
            club["Ball"].transform->SetX(x);
            return LocationSounds::PlayAt(*club["Ball"].transform, ActionsTypes::HIT_BALL, 0,
                                          /*allowDuplicate*/ false);
        };
        EXPECT_EQ(playAt(edge).Volume(), 1);
        EXPECT_EQ(playAt(-edge).Volume(), 1);
        EXPECT_NEAR(playAt(edge + 10).Volume(), 0.5f, 0.1f);
        auto near = playAt(edge);
        EXPECT_FALSE(playAt(edge + 20));
        EXPECT_EQ(near.Playing().Volume(), 1) << "she looks there";
    }
    Engine::Display::Resize(1280, 720);
}

TEST(Sounds, AreFadedOnceForEachNameAndOnlyWhileTheDistanceCounts) {
    Club club(R"("Far": { "at": [100, 0], "DistanceSoundVolumeController": {} })");
    auto& fader = club.Get<DistanceSoundVolumeController>("Far");
    const auto first = LocationSounds::PlayActionSound(ActionsTypes::RUN, 0, true);
    const auto second = LocationSounds::PlayActionSound(ActionsTypes::RUN, 0, true);
    fader.AddSound(first);
    fader.AddSound(second);
    club.Frame();
    EXPECT_EQ(first.Volume(), 0);
    EXPECT_EQ(second.Volume(), 1);

    fader.checkCameraDistance = false;
    fader.ChangeVolume(0.5f);
    club.Frame();
    EXPECT_EQ(first.Volume(), 0.5f);

    EXPECT_TRUE(fader.IsSoundPresent(first));
    fader.RemoveSound(second);
    EXPECT_FALSE(fader.IsSoundPresent(first));
    for (const auto& sound : {first, second}) LocationSounds::StopSound(sound);
}

// ---- what is shown of her ----

TEST(Looks, TheShadowLiesWhereSheWouldLand) {
    Club club("");
    PersonageController& doll = club.Add("Mira", 0, -4, mira);
    auto& shadow = *doll.GetBelow<PersonageShadowController>();
    EXPECT_FALSE(shadow.Get<Engine::SpriteRenderer>()->IsEnabled());
    club.Press(club.On(doll));
    club.Move(club.Point({4, 5}));
    EXPECT_TRUE(shadow.Get<Engine::SpriteRenderer>()->IsEnabled());
    EXPECT_NEAR(Distance(shadow.transform->Position(), Vec3(4, -3)), 0, 0.01f);
    club.Release();
    EXPECT_EQ(doll.transform->Position(), Vec3(4, -3));
    EXPECT_FALSE(shadow.Get<Engine::SpriteRenderer>()->IsEnabled());
}

TEST(Looks, TheBarFillsOnceForTheLastStart) {
    Club club("");
    PersonageController& doll = club.Add("Mira", 0, -4, mira);
    auto& bar = *doll.completeIndicatorController;
    int finished = 0;
    bar.finish.Add(&doll, [&] {
        ++finished;
        EXPECT_FALSE(bar.object->IsActive());
    });
    doll.StartFillCompleteIndicator(2, ActivitiesTypes::Taker);
    club.Run(1);
    EXPECT_TRUE(bar.object->IsActive());
    doll.StartFillCompleteIndicator(2, ActivitiesTypes::Taker);
    club.Run(1.5);
    EXPECT_EQ(finished, 0);
    club.Run(3);
    EXPECT_EQ(finished, 1);
    doll.StartFillCompleteIndicator(1, ActivitiesTypes::Taker);
    doll.StopFillCompleteIndicator();
    club.Run(2);
    EXPECT_EQ(finished, 1);
}

TEST(Looks, TheBarStandsOverHerHeadFromHoweverHighSheIsDropped) {
    Club club("");
    PersonageController& doll = club.Add("Mira", 0, -4, mira);
    const Transform& bar = *doll.completeIndicatorController->transform;
    const float home = bar.LocalPosition().y;
    club.Press(club.On(doll));
    club.Move(club.Point({4, 5}));
    club.Release();
    doll.StartFillCompleteIndicator(2, ActivitiesTypes::Taker);
    club.Run(0.5);
    EXPECT_NEAR(bar.LocalPosition().y, home, 0.3f);
}

TEST(Looks, TheBarStaysInViewOverWhoStandsHighUp) {
    Club club("");
    PersonageController& doll = club.Add("Mira", 0, -4, mira);
    const Transform& bar = *doll.completeIndicatorController->transform;
    const float top = Engine::Camera::Main()->View().Max().y;
    doll.transform->SetPosition({0, top - 4.5f});
    doll.StartFillCompleteIndicator(2, ActivitiesTypes::Taker);
    club.Frame();
    EXPECT_NEAR(bar.Position().y, top, 0.6f);
    EXPECT_LT(bar.Position().y, top - 0.3f);
}

// ---- where she is ----

TEST(Zones, AreNewsWhenSheEntersThem) {
    Club club(R"("Mira": { "template": "Location/Doll", "CabinetsPositionChecker": { "sceneCabinetsData": [
        { "cabinetType": "BOWLING", "posxMin": -11, "posxMax": -2 }, { "cabinetType": "TENNIS", "posxMin": 2, "posxMax": 11 } ] } })");
    PersonageController& doll = club.Get<PersonageController>("Mira");
    doll.transform->SetPosition({0, -4});
    club.BringBack(doll, mira);
    club.Frame();
    std::vector<CabinetType> entered;
    doll.cabinetPositionChecker->cabinetChanged.Add(&doll,
                                                    [&](CabinetType zone) { entered.push_back(zone); });
    club.Press(club.On(doll));
    for (const float x : {1.f, 3.f, 5.f, 0.f, 3.f, -4.f, 4.f}) club.Move(club.Point({x, 2}));
    EXPECT_EQ(entered, (std::vector{CabinetType::TENNIS, CabinetType::BOWLING, CabinetType::TENNIS}));
    club.Release();
    club.Frame();
    doll.KillAllMovements();
    doll.transform->SetPosition({-5, -4});
    club.Frame();
    EXPECT_EQ(entered.size(), 3u) << "she was put there by code";
}

} // namespace Location
