#include "clubs/dance_draw/dance/lounge/DVDPlayer.h"

#include "RealClub.h"
#include "framework/audio/AudioController.h"

namespace Location::RurerEdar {
namespace {

struct Television : testing::Test {
    static Object& At(const std::string& path) { return *World::FindObject("/Zones/Bar/Cinema/" + path); }
    static bool IsHeard() { return KOZ::AudioController::IsSoundPlaying("bunny", KOZ::StreamGroup::FX); }
    static bool IsOff() { return At("Off").Get<Engine::SpriteRenderer>()->IsShown(); }
    /// Out of the tray and onto the wall.
    void PullDisc() {
        const Engine::Spot from = *disc.object;
        club.Drag(from, from.screen + Vec2{-250, 200});
        club.Run(0.5);
    }

    RealClub club{LocationType::DANCE_CLUB};
    Object& player = At("Player");
    Engine::VideoPlayer& video = *At("Screen").Get<Engine::VideoPlayer>();
    DVDDiscActivity& disc = *At("LeftDisc").Get<DVDDiscActivity>();
};

TEST_F(Television, PlaysItsFilmOverAndOverUntilItIsTapped) {
    club.Touch(player);
    EXPECT_FALSE(video.IsPrepared());
    ASSERT_TRUE(club.Carry(disc, player));
    EXPECT_TRUE(IsOff());
    club.Run(1.5);
    EXPECT_TRUE(video.IsPlaying() && IsHeard() && !IsOff());
    EXPECT_FALSE(club.Carry(At("RightDisc"), player));
    club.Run(video.Length() + 2);
    EXPECT_TRUE(video.IsPlaying() && IsHeard());

    club.Touch(player);
    EXPECT_TRUE(!video.IsPlaying() && !IsHeard() && IsOff());
    EXPECT_TRUE(disc.currentTaker);
    PullDisc();
    EXPECT_EQ(disc.transform->Position(), disc.startPosition);
    EXPECT_TRUE(disc.Get<Engine::SpriteRenderer>()->IsShown());

    ASSERT_TRUE(club.Carry(At("RightDisc"), player));
    club.Run(1.5);
    EXPECT_TRUE(video.IsPlaying());
    EXPECT_LT(video.Position(), 1);
}

TEST_F(Television, TheNextDiscSendsHomeTheOneThatWasLeftInIt) {
    auto& other = *At("RightDisc").Get<DVDDiscActivity>();
    for (DVDDiscActivity* next : {&disc, &other, &disc}) {
        ASSERT_TRUE(club.Carry(*next, player));
        club.Run(1.5);
        EXPECT_TRUE(video.IsPlaying());
        EXPECT_FALSE(next->Get<Engine::SpriteRenderer>()->IsShown());
        club.Touch(player);
        club.Run(1);
    }
    EXPECT_EQ(other.transform->Position(), other.startPosition);
    EXPECT_TRUE(other.Get<Engine::SpriteRenderer>()->IsShown());
    EXPECT_FALSE(other.currentTaker);
}

TEST_F(Television, KeepsTheDiscWhileItPlays) {
    ASSERT_TRUE(club.Carry(disc, player));
    club.Run(2);
    PullDisc();
    EXPECT_TRUE(disc.currentTaker);
}

TEST_F(Television, StaysOffWhenItIsTappedInTheFirstSecond) {
    ASSERT_TRUE(club.Carry(disc, player));
    club.Tap(player);
    club.Run(3);
    EXPECT_TRUE(!video.IsPlaying() && !IsHeard() && IsOff());
}

} // namespace
} // namespace Location::RurerEdar
