#include "../DeckZone.h"
#include "StartedSounds.h"
#include "engine/device/Screen.h"
#include "location/core/MovableActivity.h"

#include <gtest/gtest.h>

namespace Location::RurerEdar {
namespace {

struct RecordPlayer : testing::Test, DeckZone {
    using DeckZone::Run;
    Object& player = At("Player");
    const std::vector<Object*> records{&At("Records/1"), &At("Records/2"), &At("Records/3"), &At("Records/4"),
                                       &At("Records/5")};

    Object& Record(int number) const { return *records.at(size_t(number - 1)); }
    static bool Plays(int number) { return IsHeard(Engine::Text("SFX_vinyl_play_music_", number, "_loop")); }
    static bool IsHome(Object& record) {
        return Distance(record.transform->Position(), record.Get<MovableActivity>()->startPosition) < 0.01f;
    }
    static bool IsLidUp() { return At("Player/Lid").transform->Scale().y < 0; }
};

TEST_F(RecordPlayer, TakesNoRecordWhileItIsShutButShakesItsLidWithoutASound) {
    const Transform& lid = *At("Player/Lid").transform;
    EXPECT_FALSE(Carry(Record(1), player));
    EXPECT_FALSE(IsHeard("SFX_gramophone_open"));
    EXPECT_TRUE(RunUntil([&] { return std::abs(std::remainder(lid.LocalAngles().z, 360.f)) > 3; }, 0.5));
    Run(1);
    EXPECT_NEAR(std::remainder(lid.LocalAngles().z, 360.f), 0, 0.01f);
    EXPECT_TRUE(IsHome(Record(1)));
    EXPECT_FALSE(Plays(1));
    EXPECT_TRUE(PlaysClubMusic());
}

TEST_F(RecordPlayer, EachRecordSendsTheLastOneHomeAndPlaysItsOwnTune) {
    Touch(player);
    for (int number = 1; number <= 5; ++number) {
        ASSERT_TRUE(Carry(Record(number), player));
        Run(1);
        for (int other = 1; other <= 5; ++other) {
            EXPECT_EQ(Plays(other), other == number);
            EXPECT_EQ(IsHome(Record(other)), other != number);
        }
        EXPECT_FALSE(PlaysClubMusic());
    }
    CarryTo(Record(5), Vec2(player.transform->Position()) + Vec2{3, -4});
    EXPECT_FALSE(Plays(5));
    EXPECT_TRUE(PlaysClubMusic());
}

TEST_F(RecordPlayer, TheLidStaysUpOverARecord) {
    Touch(player);
    ASSERT_TRUE(Carry(Record(2), player));
    Touch(At("Player/Arm"));
    Run(1);
    EXPECT_TRUE(IsLidUp());
}

/// Also by a small child, whose finger slides.
TEST_F(RecordPlayer, FallsSilentWhenItsRecordIsTapped) {
    Touch(player);
    ASSERT_TRUE(Carry(Record(4), player));
    Run(1);
    const Engine::StartedSounds sounds;
    const Vec2 finger = Engine::Spot(Record(4)).screen;
    Press(finger);
    for (int mm = 1; mm <= 5; ++mm) {
        Move(finger + Vec2{float(mm) * Engine::Screen::pixelsPerMillimetre, 0});
        Run(0.05);
    }
    Release();
    Run(1);
    EXPECT_FALSE(Plays(4));
    EXPECT_EQ(sounds.Count("FX SFX_vinyl"), 0) << "it isn't put in once more";
    EXPECT_TRUE(IsHome(Record(4)));
    EXPECT_TRUE(PlaysClubMusic());
}

TEST_F(RecordPlayer, AndTheJukeboxSilenceEachOther) {
    constexpr auto song = "SFX_music_from_speakers_3_loop";
    Touch(player);
    ASSERT_TRUE(Carry(Record(3), player));
    Touch(At("Jukebox"));
    Run(1);
    EXPECT_TRUE(IsHeard(song));
    EXPECT_FALSE(Plays(3));
    EXPECT_TRUE(IsHome(Record(3)));
    EXPECT_FALSE(PlaysClubMusic());

    ASSERT_TRUE(Carry(Record(3), player));
    EXPECT_FALSE(IsHeard(song));
    EXPECT_TRUE(Plays(3));
}

} // namespace
} // namespace Location::RurerEdar
