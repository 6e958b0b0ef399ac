#include "clubs/dance_draw/draw/QuietZone.h"

#include "engine/draw/Animator.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/sound/SoundSource.h"

namespace Location::DrawClub {
namespace {

struct Gadgets : testing::Test, QuietZone {
    using QuietZone::Run;
    Gadgets() : QuietZone("Cafe") {}
};

TEST_F(Gadgets, TheWallPhoneRingsFromOneTapToTheNext) {
    for (const std::string clip : {"Play", "Stop", "Play"}) {
        Touch(At("WallPhone"));
        Run(0.2);
        EXPECT_EQ(The<Engine::Animator>("WallPhone").Current(), clip);
        EXPECT_EQ(IsHeard("phone_bell"), clip == "Play");
    }
}

TEST_F(Gadgets, TheWallPhonesBellGivesUpButTheNextTapStillEndsItsShaking) {
    Touch(At("WallPhone"));
    Run(7.5);
    EXPECT_TRUE(IsHeard("phone_bell"));
    Run(1);
    EXPECT_FALSE(IsHeard("phone_bell"));
    EXPECT_EQ(The<Engine::Animator>("WallPhone").Current(), "Play");
    for (const std::string clip : {"Stop", "Play"}) {
        Touch(At("WallPhone"));
        Run(0.2);
        EXPECT_EQ(The<Engine::Animator>("WallPhone").Current(), clip);
        EXPECT_EQ(IsHeard("phone_bell"), clip == "Play");
    }
}

TEST_F(Gadgets, TheWallPhoneIsNotHeardFromAfar) {
    const auto loudness = [&] {
        Run(0.2);
        for (const auto& source : World::FindAll<Engine::SoundSource>())
            if (source->IsPlaying() && source->clip->Name().ends_with("phone_bell")) return source->volume;
        return -1.f;
    };
    Touch(At("WallPhone"));
    EXPECT_GT(loudness(), 0.5f);
    LookAt({0, 0});
    EXPECT_EQ(loudness(), 0);
}

TEST_F(Gadgets, ADollUsesThemToTheEndOrUntilSheIsCarriedOff) {
    auto& ana = Bring(At("Phone"));
    for (const auto& [name, isProp] : {std::pair{"Phone", true}, {"Joystick", false}})
        for (const bool carriedOff : {false, true}) {
            SCOPED_TRACE(name);
            Object& thing = At(name);
            const auto picture = thing.Find("Picture")->Get<Engine::SpriteRenderer>();
            const Vec3 home = thing.transform->Position();
            ASSERT_TRUE(Carry(thing, ana));
            EXPECT_NE(picture->IsEnabled(), isProp);
            if (carriedOff) CarryTo(ana, {home.x - 9, -3.5f});
            EXPECT_TRUE(RunUntil([&] { return !ana.isStartActivity; }, carriedOff ? 1 : 6));
            Run(1);
            EXPECT_TRUE(IsAt(thing, home) && picture->IsEnabled());
        }
    EXPECT_EQ(The<Engine::Animator>("Phone").Current(), "Stop");
}

} // namespace
} // namespace Location::DrawClub
