#include "clubs/dance_draw/dance/StageZone.h"

#include "clubs/dance_draw/dance/lights/StageLights.h"

namespace Location::RurerEdar {
namespace {

using Engine::SpriteRenderer;

TEST(Spotlight, GoesThroughItsColoursDimmingAtEachChange) {
    Engine::Play game(
        R"({ "namespace": "Location.RurerEdar", "Light": { "SpriteRenderer": {}, "SpotlightAnimation": {
        "spriteRenderers": ["."], "timeChange": 2, "byOrder": true, "playOnStart": true, "needOffLight": true,
        "changeColors": ["#FF0000", "#00FF00", "#0000FF"] } } })");
    const auto& cone = game.Get<SpriteRenderer>("Light");
    auto& light = game.Get<SpotlightAnimation>("Light");
    const Color red{1, 0, 0}, green{0, 1, 0}, blue{0, 0, 1};
    for (const auto& [time, color] : {std::pair{0.9, red}, {2.9, green}, {4.9, blue}, {5.5, red}}) {
        game.Run(time - game.Played());
        EXPECT_TRUE(NearlyEqual(cone.color, color)) << time;
    }
    light.StopPlay();
    game.Run(5);
    EXPECT_FALSE(cone.IsEnabled());
    EXPECT_TRUE(NearlyEqual(cone.color, Color{}));

    light.StartPlay();
    game.Run(0.15);
    EXPECT_NEAR(cone.color.a, 0.5, 0.12);
    game.Run(0.3);
    EXPECT_TRUE(cone.IsEnabled() && NearlyEqual(cone.color, green));
}

TEST(Spotlight, BrightensAsSoftlyAsItDims) {
    Engine::Play game(R"({ "namespace": "Location.RurerEdar",
        "Light": { "SpriteRenderer": {}, "Spotlight": { "spriteRenderers": ["."] } } })");
    game.Run(1);
    const float& alpha = game.Get<SpriteRenderer>("Light").color.a;
    game.Get<Spotlight>("Light").ChangeColor({1, 0, 0});
    float before = alpha, darkest = 1;
    for (int frame = 0; frame < 30; ++frame) {
        game.Frame();
        EXPECT_LT(std::abs(alpha - std::exchange(before, alpha)), 0.15f) << "in frame " << frame;
        darkest = std::min(darkest, alpha);
    }
    EXPECT_NEAR(darkest, 0.5f, 0.05f);
    EXPECT_EQ(alpha, 1);
}

TEST(StageSpeakers, EitherSwitchesTuneAndLights) {
    StageZone club;
    const auto expectOn = [&](bool on) {
        club.Run(0.5);
        EXPECT_EQ(club.IsHeard("SFX_music_from_speakers_1_loop"), on);
        EXPECT_EQ(club.The<SpriteRenderer>("Lights/LeftPlace/Beam/Cone").IsEnabled(), on);
    };
    expectOn(false);
    club.Touch(club.At("Speakers/Left/Low"));
    expectOn(true);
    club.Touch(club.At("Speakers/Right/Low"));
    expectOn(false);
    club.Touch(club.At("Speakers/Right/High"));
    expectOn(true);
    club.The<PlayableSound>("Speakers").SetPlayedState(false, false); // other music begins
    expectOn(false);
}

TEST(LightBall, IsTappedOnAndOff) {
    StageZone club;
    for (const auto& [clip, sound] : {std::pair{"Play", "SFX_discoball_on"}, {"Idle", "SFX_discoball_off"}}) {
        club.Touch(club.At("LightBall"));
        club.Run(0.1);
        EXPECT_TRUE(club.IsHeard(sound));
        EXPECT_EQ(club.The<Engine::Animator>("LightBall").Current(), clip);
    }
}

} // namespace
} // namespace Location::RurerEdar
