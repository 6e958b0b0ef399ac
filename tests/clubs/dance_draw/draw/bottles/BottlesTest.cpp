#include "clubs/dance_draw/draw/bottles/ColorMixer.h"

#include "MixerZone.h"

namespace Location::DrawClub {

struct Kitchen : MixerZone {
    EmptyBottleController& Bottle(int number) {
        return *At(Engine::Text("Tap/Bottle", number)).Get<EmptyBottleController>();
    }
    void Fill(EmptyBottleController& bottle, const std::string& field) {
        ASSERT_TRUE(Carry(bottle, At("Tap/Slot")));
        Touch(At("Tap/" + field));
        Run(0.5);
    }
};

TEST(ColorTap, FillsOnlyAnEmptyBottleBelowIt) {
    Kitchen club;
    auto& bottle = club.Bottle(1);
    club.Touch(club.At("Tap/Red"));
    EXPECT_TRUE(club.IsHeard("SFX_color_palette_tap"));
    EXPECT_FALSE(club.At("Tap/Stream").IsShown());

    ASSERT_TRUE(club.Carry(bottle, club.At("Tap/Slot")));
    club.Touch(club.At("Tap/Red"));
    EXPECT_TRUE(club.At("Tap/Stream").IsShown());
    EXPECT_TRUE(club.IsHeard("SFX_pour_paint"));
    club.Tap(club.At("Tap/Blue"));
    club.Run(0.5);
    EXPECT_EQ(bottle.PaintColor(), club.ColorOf("Tap/Red"));
    EXPECT_EQ(bottle.object->Find("Liquid")->transform->Scale().y, 1);
    EXPECT_FALSE(club.At("Tap/Stream").IsShown());
    EXPECT_FALSE(club.IsHeard("SFX_pour_paint"));

    auto& next = club.Bottle(2); // it takes the full one's place
    club.Fill(next, "Green");
    EXPECT_EQ(next.PaintColor(), club.ColorOf("Tap/Green"));
    EXPECT_FALSE(bottle.Get<MovableActivity>()->currentTaker);
}

TEST(ColorMixer, MixesItsTanksIntoOneBottleAfterAnotherWithOneTapEach) {
    Kitchen club;
    for (const auto& [number, field, tank] :
         {std::tuple{1, "Red", "Machine/Left"}, {2, "Blue", "Machine/Right"}}) {
        auto& bottle = club.Bottle(number);
        const Vec2 home = bottle.transform->Position();
        club.Fill(bottle, field);
        club.Carry(bottle, club.At(tank));
        club.Run(0.5);
        EXPECT_EQ(club.ColorOf(tank), bottle.PaintColor());
        EXPECT_LT(Distance(Vec2(bottle.transform->Position()), home), 0.01f);
    }
    const Color red = club.ColorOf("Tap/Red"), blue = club.ColorOf("Tap/Blue");

    for (const int number : {3, 4}) {
        auto& bottle = club.Bottle(number);
        ASSERT_TRUE(club.Carry(bottle, club.At("Machine/Slot")));
        EXPECT_TRUE(club.At("Machine/Lamp").IsShown());
        club.Touch(club.At("Machine/Button"));
        EXPECT_TRUE(club.IsHeard("SFX_mix_machine_on") && club.IsHeard("SFX_juice_in_plastic_cup"));
        club.Run(0.5);
        EXPECT_TRUE(bottle.IsFull());
        EXPECT_NEAR(bottle.PaintColor().r, std::hypot(red.r, blue.r) * 0.7071f, 0.001f);
        EXPECT_FALSE(club.At("Machine/Stream").IsShown() || club.IsHeard("SFX_juice_in_plastic_cup"));

        club.Touch(club.At("Machine/Button")); // a tap too many must not swallow the next bottle's
        EXPECT_FALSE(club.At("Machine/Stream").IsShown());
    }
}

TEST(ColorMixer, TakesReadyPaintAndSendsItsBottleBack) {
    Kitchen club;
    Object& paint = club.At("Machine/Yellow");
    const Vec2 home = paint.transform->Position();
    club.Carry(paint, club.At("Machine/Right"));
    club.Run(0.5);
    EXPECT_EQ(club.ColorOf("Machine/Right"), paint.Get<IBottleController>()->PaintColor());
    EXPECT_LT(Distance(Vec2(paint.transform->Position()), home), 0.01f);
}

TEST(ColorMixer, LeavesTheJuicersSoundAloneWhenItStops) {
    Kitchen club;
    ASSERT_TRUE(club.Carry(club.Bottle(1), club.At("Machine/Slot")));
    ASSERT_TRUE(club.Carry("/Zones/Cafe/Counter/Cups/1", "/Zones/Cafe/Counter/Juicer"));
    club.Touch("/Zones/Cafe/Counter/Juicer/Button");
    club.Run(0.3);
    club.The<ColorMixerMachineActivity>("Machine/Button").Action(nullptr); // no finger gets there in time
    ASSERT_TRUE(club.At("Machine/Stream").IsShown());
    club.Run(0.4);
    EXPECT_FALSE(club.At("Machine/Stream").IsShown());
    EXPECT_TRUE(club.IsHeard("SFX_juice_in_plastic_cup"));
    club.Run(2);
    EXPECT_FALSE(club.IsHeard("SFX_juice_in_plastic_cup"));
}

TEST(ColorMixer, ItsPaintReachesTheSprayMachineAndTheBottleCanBeFilledAgain) {
    Kitchen club;
    auto& bottle = club.Bottle(1);
    const int priority = bottle.Get<MovableActivity>()->indexDarg;
    club.Fill(bottle, "Violet");
    const auto places = World::FindAll<ActivityTaker>();
    const auto machine = std::ranges::find_if(
        places, [](const auto& place) { return place->takerType == TakerType::PAINTER_MACHINE; });
    ASSERT_NE(machine, places.end());
    club.Carry(bottle, **machine);
    club.Run(3);
    EXPECT_FALSE(bottle.IsFull());
    EXPECT_EQ(bottle.Get<MovableActivity>()->indexDarg, priority);

    club.Fill(bottle, "Green");
    EXPECT_EQ(bottle.PaintColor(), club.ColorOf("Tap/Green"));
    EXPECT_TRUE(bottle.Get<Engine::SpriteRenderer>()->IsEnabled());
}

TEST(ColorMixer, InvitesOnlyEmptyBottlesAndStopsWhenItsBottleIsTaken) {
    Kitchen club;
    const auto showsHint = [&](EmptyBottleController& bottle) {
        club.Press(club.InView(bottle));
        const bool shown = club.At("Machine/Hint").IsShown();
        club.Release();
        EXPECT_FALSE(club.At("Machine/Hint").IsShown());
        club.Run(0.5);
        return shown;
    };
    auto &first = club.Bottle(1), &second = club.Bottle(2);
    EXPECT_TRUE(showsHint(first));
    ASSERT_TRUE(club.Carry(first, club.At("Machine/Slot")));
    EXPECT_FALSE(showsHint(second));

    club.Touch(club.At("Machine/Button"));
    club.Press(*first.object);
    EXPECT_FALSE(club.At("Machine/Stream").IsShown() || club.At("Machine/Lamp").IsShown());
    EXPECT_FALSE(club.At("Machine/Hint").IsShown());
    EXPECT_EQ(first.PaintColor(), (Color{1, 1, 1, 1}));
}

} // namespace Location::DrawClub
