#include "RealClub.h"

#include "engine/skeleton/SkeletonPlayer.h"
#include "framework/audio/AudioController.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/life/things/shelves/ShelfItem.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::SportClub {
namespace {

struct Exercise {
    const char *name, *move;
    const char* prop;  ///< in the name of a picture that she shows meanwhile
    const char* sound; ///< that goes on meanwhile
};

const Exercise machines[] = {{"BlueBike", "exercise_bike_1", "exercise_bike", "SFX_spinning_bicycle_loop"},
                             {"PinkBike", "ride_ex_bike", "exercise_bike", "SFX_spinning_bicycle_loop"},
                             {"Treadmill", "treadmill_1", nullptr, "SFX_treadmill_loop"},
                             {"Step", "step_1", "step_board", nullptr},
                             {"AirHoop", "air_one_ring", "air_ring", nullptr},
                             {"Rings", "air_two_rings", "two_rings", nullptr}};

const Exercise apparatus[] = {{"Bars/Things/Pink", "spin_hoop", "hula_hoop", "SFX_hoop_spin_loop"},
                              {"Bars/Things/Blue", "spin_hoop", "hula_hoop", "SFX_hoop_spin_loop"},
                              {"Bench/Weight", "weight_1", "kettlebell", nullptr},
                              {"Bench/Ball", "gymnastics_ball", "gym_ball", nullptr},
                              {"Shelves/Things/Pink", "pom_poms", "pom_poms", nullptr},
                              {"Shelves/Things/Blue", "pom_poms", "pom_poms", nullptr},
                              {"Shelves/Dumbbells", "dumbbell", "dumbbells", nullptr},
                              {"Shelves/Clubs", "clubs_exercises", "gym_clubs", "SFX_gymnastic_clubs"},
                              {"Shelves/Rope", "jump_rope", "jump_rope", "SFX_rope_jump_loop"},
                              {"Shelves/BronzeCup", "cup_happy", "trophy", nullptr}};

/// The gymnastics zone of the real club, played with a finger.
class Gym : public testing::Test {
protected:
    static Object& At(std::string_view path) { return *World::FindObject("/Zones/Gymnastics")->Find(path); }
    static Engine::SpriteRenderer& PictureOf(Object& thing) {
        return *thing.GetBelow<Engine::SpriteRenderer>(true);
    }
    /// Her move, prop and sound are all there, or all gone.
    void Expect(const Exercise& one, bool isOn) const {
        const std::string move = ana.GetBelow<Engine::SkeletonPlayer>()->Playing();
        EXPECT_EQ(move.starts_with(one.move), isOn) << move;
        if (one.prop) EXPECT_EQ(club.Shows(ana, one.prop), isOn);
        if (one.sound) EXPECT_EQ(KOZ::AudioController::IsSoundPlaying(one.sound, KOZ::StreamGroup::FX), isOn);
    }
    void PutOnCarpet() { club.CarryTo(ana, At("Bench").transform->Position() + Vec3{0, -1.7f}); }

    RealClub club{LocationType::SPORT_CLUB};
    PersonageController& ana = club.Bring(At("Bench"));
};

TEST_F(Gym, EveryMachineCanBeLeftAtOnceAndThenBeUsedToItsEnd) {
    for (const Exercise& one : machines)
        for (const bool isTakenOff : {true, false}) {
            SCOPED_TRACE(Text(one.name, isTakenOff ? ", taken off" : ""));
            Object& machine = At(one.name);
            const auto& picture = PictureOf(machine);
            ASSERT_TRUE(club.Carry(ana, machine));
            club.Run(0.6);
            Expect(one, true);
            EXPECT_EQ(picture.IsShown(), !one.prop);
            if (isTakenOff) PutOnCarpet();
            ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }, isTakenOff ? 0.1 : 9));
            club.Run(0.3);
            Expect(one, false);
            EXPECT_TRUE(picture.IsShown());
            EXPECT_LT(ana.transform->Position().y, -2.19f); // on the floor
        }
}

TEST_F(Gym, EveryThingComesBackWhenSheIsDoneOrTakenAway) {
    for (const Exercise& one : apparatus) {
        auto& thing = *At(one.name).Get<MovableActivity>();
        const Vec2 home = thing.transform->Position();
        for (const bool isTakenAway : {true, false}) {
            SCOPED_TRACE(Text(one.name, isTakenAway ? ", taken away" : ""));
            PutOnCarpet();
            ASSERT_TRUE(club.Carry(thing, ana));
            club.Run(0.6);
            Expect(one, true);
            EXPECT_FALSE(PictureOf(*thing.object).IsShown());
            if (isTakenAway) PutOnCarpet();
            ASSERT_TRUE(club.RunUntil([&] { return !thing.currentTaker; }, isTakenAway ? 0.1 : 7));
            club.Run(0.6);
            Expect(one, false);
            EXPECT_TRUE(PictureOf(*thing.object).IsShown());
            EXPECT_LT(Distance(Vec2(thing.transform->Position()), home), 0.01f);
        }
    }
}

TEST_F(Gym, EveryWishIsPaidOnce) {
    for (const char* name : {"Shelves/Things/Gold", "Shelves/Dumbbells", "Bars/Things/Blue", "Rings", "Step",
                             "Treadmill", "PinkBike"}) {
        SCOPED_TRACE(name);
        const int before = club.Diamonds();
        if (const auto thing = At(name).Get<Activity>()) {
            PutOnCarpet();
            ana.wishController->SetWishedActivity(*thing);
            ASSERT_TRUE(club.Carry(thing, ana));
        } else {
            // from near by: a wish ends when she is carried beyond her zone
            ana.transform->SetPosition({At(name).transform->Position().x - 1, -5});
            club.LookAt(ana.transform->Position());
            ana.wishController->SetWishedTaker(*At(name).Get<ActivityTaker>());
            ASSERT_TRUE(club.Carry(ana, At(name)));
        }
        ASSERT_TRUE(club.RunUntil([&] { return !ana.isStartActivity && !ana.IsOnTaker(); }, 13));
        club.Run(3);
        EXPECT_EQ(club.Diamonds(), before + PersonageController::wishReward);
    }
}

TEST_F(Gym, PomPomsChangePlacesAndAreMaskedOnlyAtRest) {
    ana.object->SetActive(false);
    Object &pink = At("Shelves/Things/Pink"), &blue = At("Shelves/Things/Blue");
    const Vec2 left = pink.transform->Position(), right = blue.transform->Position();
    club.CarryTo(pink, right + Vec2{0, 0.4f});
    EXPECT_FALSE(blue.Get<ShelfItem>()->IsEnabled()); // no finger takes it on its way
    club.Run(1);
    EXPECT_LT(Distance(Vec2(pink.transform->Position()), right), 0.01f);
    EXPECT_LT(Distance(Vec2(blue.transform->Position()), left), 0.01f);
    EXPECT_EQ(PictureOf(pink).mask, Engine::MaskInteraction::VisibleInside);

    club.CarryTo(pink, {right.x + 3, -3});
    EXPECT_EQ(PictureOf(pink).mask, Engine::MaskInteraction::None);
    club.Run(1);
    EXPECT_LT(Distance(Vec2(pink.transform->Position()), right), 0.01f);
    EXPECT_EQ(PictureOf(pink).mask, Engine::MaskInteraction::VisibleInside);
}

} // namespace
} // namespace Location::SportClub
