#include "clubs/dance_draw/color_picker/Swatches.h"
#include "clubs/dance_draw/draw/bottles/EmptyBottle.h"

#include "MixerZone.h"
#include "location/core/TouchChecker.h"

namespace Location::DrawClub::ColorPicker {

static bool IsAbout(Color a, Color b) {
    return std::max({std::abs(a.r - b.r), std::abs(a.g - b.g), std::abs(a.b - b.b), std::abs(a.a - b.a)}) <
           0.06f;
}

TEST(ColorPickers, EachGivesTheColourUnderTheFingerAndHoldsTheCameraMeanwhile) {
    const struct {
        const char* picker;
        Vec2 from, to; ///< local
        Color picked;
    } cases[] = {{"Palette", {0.1f, -0.1f}, {0.5f, -0.52f}, {0, 1, 1}},
                 {"Palette", {0.5f, -0.5f}, {2, -0.52f}, {1, 0, 0}}, // beyond the rim
                 {"Ring", {0.5f, -0.1f}, {0.5f, -0.7f}, {0, 1, 1}},
                 {"Ring", {0.5f, -0.1f}, {2, -0.5f}, {0.5f, 1, 0}},
                 {"Hue", {0, 0}, {0.8f, 0}, {0, 0, 1}},
                 {"Hue", {0, 0}, {6, 2}, {1, 0, 0}}}; // let go far from it
    MixerZone club;
    const auto viewX = [] { return Engine::Camera::Main()->transform->Position().x; };
    const float view = viewX();
    for (const auto& [name, from, to, picked] : cases) {
        SCOPED_TRACE(Engine::Text(name, " to ", to.x));
        const Object& picker = club.At(Engine::Text("Pickers/", name));
        club.Drag(club.OnScreen(picker.transform->ToWorld(from)),
                  club.OnScreen(picker.transform->ToWorld(to)));
        club.Run(0.3);
        EXPECT_TRUE(IsAbout(picker.Get<AColorPicker>()->GetColor(), picked));
        EXPECT_TRUE(IsAbout(club.ColorOf("Pickers/Swatches/5"), picked));
        EXPECT_TRUE(IsAbout(club.ColorOf("Pickers/Swatches/3"), Engine::Mix(Color(), picked, 0.5f)));
        EXPECT_NEAR(viewX(), view, 0.01f);
        EXPECT_FALSE(CameraHold::IsAnyOn());
    }
    EXPECT_TRUE(IsAbout(club.At("Pickers/Palette").Get<ColorPickerSimple>()->OppositeColor(), {0, 1, 1}));
    EXPECT_TRUE(IsAbout(club.ColorOf("Pickers/Ring/Selected"), {0.5f, 1, 0}));

    auto& bottle = *club.At("Tap/Bottle1").Get<EmptyBottleController>();
    ASSERT_TRUE(club.Carry(bottle, club.At("Tap/Slot")));
    const Object& dab = club.At("Pickers/Swatches/5");
    club.Drag(club.OnScreen(dab.transform->Position() + Vec3{0.4f, 1.3f}), dab); // slips off the slider
    EXPECT_FALSE(bottle.IsFull());
    club.Touch(club.At("Pickers/Swatches/5"));
    EXPECT_EQ(bottle.PaintColor(), club.ColorOf("Pickers/Swatches/5"));
}

TEST(ColorPickers, IgnoreAFingerThatCameDownElsewhereOrHasGotADoll) {
    MixerZone club;
    const Color before = club.ColorOf("Pickers/Swatches/5");
    const Object& palette = club.At("Pickers/Palette");
    club.Drag(club.OnScreen(palette.transform->ToWorld({0.5f, 0.3f})),
              club.OnScreen(palette.transform->ToWorld({0.5f, -0.5f})));

    const Vec2 bar = club.At("Pickers/Hue").transform->Position();
    auto& doll = club.Bring(bar.x);
    doll.transform->SetPosition({bar.x, -2.3f});
    club.Frame();
    club.Press(club.OnScreen(bar));
    ASSERT_EQ(TouchChecker::touchedObject, doll.object);
    club.Run(0.1);
    EXPECT_FALSE(CameraHold::IsAnyOn());
    EXPECT_EQ(club.ColorOf("Pickers/Swatches/5"), before);
}

} // namespace Location::DrawClub::ColorPicker
