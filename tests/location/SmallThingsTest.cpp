#include "Club.h"

#include "engine/draw/SpriteRenderer.h"
#include "foundation/sounds/PlaySoundComponent.h"
#include "location/life/things/places/PlaceParts.h"

namespace Location {

TEST(SmallThings, AreWorkedByTheBindingsOfASwitch) {
    Club club(R"(
        "Lamp": { "BoxCollider": { "size": [1, 1], "trigger": true }, "SpriteRenderer": { "enabled": false },
            "LigthClick": {}, "ShadowHider": { "shadow": "Shadow" }, "children": { "Shadow": {} },
            "PlaySoundComponent": { "Sounds": ["sport"], "loop": true }, "FadePlayingSound": { "Target": 0.25, "Duration": 1 },
            "TapableActivity": {
                "OnState": [{ "call": "LigthClick.Activate", "with": true }, { "call": "ShadowHider.Show", "with": false }, "FadePlayingSound.Fade"],
                "OffState": [{ "call": "LigthClick.Activate", "with": false }, { "call": "ShadowHider.Show", "with": true }] } })");
    const Ref<Object> shadow = &club["Shadow"];
    const auto& hum = club.Get<Game::Scripts::Components::PlaySoundComponent>("Lamp").PlayingSound;
    club.Frame();
    for (const bool on : {true, false}) {
        club.Tap("Lamp");
        EXPECT_EQ(club.Get<Engine::SpriteRenderer>("Lamp").IsEnabled(), on);
        EXPECT_EQ(shadow->IsActive(), !on);
        club.Run(0.6);
        EXPECT_EQ(hum.Volume() > 0.26f, on) << "half way down after the first tap, there after the second";
    }
    EXPECT_FLOAT_EQ(hum.Volume(), 0.25f);
}

TEST(SmallThings, ButtonsClickWhenTheyAreTapped) {
    for (const auto& [type, sound] : {std::pair{"PanelButtonClickSound", "SFX_element_on_panels"},
                                      {"BackButtonClickSound", "SFX_back_button_click"}}) {
        Club club(
            Text(R"("UI": { "Canvas": {}, "children": { "Button": { "size": [100, 100], "Image": {}, ")",
                 type, R"(": {} } } })"));
        club.Run(0.1);
        EXPECT_FALSE(KOZ::AudioController::IsSoundPlaying(sound, KOZ::StreamGroup::FX));
        club.Tap("Button");
        EXPECT_TRUE(KOZ::AudioController::IsSoundPlaying(sound, KOZ::StreamGroup::FX)) << sound;
    }
}

TEST(SmallThings, AFollowerOutlivesWhatItFollows) {
    Club club(R"("Leader": { "at": [3, 1] }, "Follower": { "UICameraFollow": { "objFollow": "/Leader" } })");
    club.Frame();
    Engine::Destroy(Ref(&club["Leader"]));
    club.Run(0.1);
    EXPECT_EQ(club["Follower"].transform->Position(), Vec3(3, 1, 0));
}

TEST(SmallThings, ASlideSplashesOnlyWhereItCan) {
    Club club(R"("Slide": { "HillController": { "particles": ["Splash"] }, "children": {
        "Splash": { "Particles": { "sprites": ["effects/star"], "playsAtOnce": false } } } })");
    for (const int index : {1, -1, 0}) {
        club.Get<HillController>("Slide").PlayParticle(index);
        EXPECT_EQ(club.Get<Engine::Particles>("Splash").IsPlaying(), index == 0);
    }
}

TEST(SmallThings, WaterWithoutALookChangesNothing) {
    Club club(R"("Pool": { "tag": "Water", "BoxCollider": { "size": [1, 1], "trigger": true } },
        "Duck": { "at": [4, 0], "picture": "props/gift", "BoxCollider": { "size": [1, 1], "trigger": true },
                  "WaterMaterialSwitcher": { "renderer": ".", "waterMaterial": "Water" } })");
    club.Run(0.1);
    club["Duck"].transform->SetX(0);
    club.Run(0.1);
    EXPECT_FALSE(club.Get<Engine::SpriteRenderer>("Duck").material);
}

} // namespace Location
