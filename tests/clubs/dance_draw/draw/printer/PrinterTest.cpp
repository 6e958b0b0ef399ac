#include "clubs/dance_draw/draw/Workshop.h"
#include "clubs/dance_draw/draw/printer/PrinterMachine.h"

namespace Location::DrawClub {
namespace {

constexpr float printTime = 4.5f; // s
constexpr const char* hum = "SFX_3D_printer_work_loop";

class Printer : public Workshop {
protected:
    static Ref<Engine::Sprite> PictureOf(const Object& thing) {
        return thing.Get<Engine::SpriteRenderer>()->sprite;
    }
    void PressButton() { club.Tap(Button()); }
    Engine::Spot Button() {
        club.PanTo(Where(machine));
        return Engine::Spot(*button);
    }
    Object& Print() {
        PressButton();
        club.Run(printTime);
        return *bed.Children().at(0);
    }
    float Height() const { return Where(At("Printer/Machine/Mask")).y; }

    Object &machine = At("Printer/Machine"), &bed = At("Printer/Machine/Bed"),
           &slot = At("Printer/Machine/Slot");
    Ref<Object> button = [this] {
        const auto point = Object::New("Button", &machine);
        point->transform->SetLocalPosition({0, 0.7f, 0});
        return point;
    }();
};

TEST_F(Printer, PrintsTheChosenDesignInTheCoilsColour) {
    Object& coil = At("Coils/Things/Green");
    ASSERT_TRUE(club.Carry(coil, slot));
    club.Touch(At("Printer/Designs"));
    club.Tap(At("Printer/Designs")); // while it moves
    club.Run(1);
    PressButton();
    club.Run(1);
    Object& figure = *bed.Children().at(0);
    EXPECT_TRUE(IsHeard(hum));
    EXPECT_FALSE(figure.Get<ShelfItem>()->IsEnabled());
    club.Run(printTime);
    EXPECT_FALSE(IsHeard(hum));
    EXPECT_TRUE(figure.Get<ShelfItem>()->IsEnabled());
    EXPECT_EQ(ColorOf(figure), ColorOf(coil));
    EXPECT_EQ(PictureOf(figure), PictureOf(At("Printer/Designs/Row/Rocket")));
}

TEST_F(Printer, TheDesignsComeRound) {
    Object& designs = At("Printer/Designs");
    for (size_t taps = designs.Find("Row")->Children().size(); taps > 0; --taps) {
        club.Touch(designs);
        club.Run(0.6f);
    }
    Object& first = *designs.Find("Row/Dino");
    EXPECT_EQ(PictureOf(Print()), PictureOf(first));
    EXPECT_NEAR(first.transform->LocalPosition().x, 0, 0.001f);
    EXPECT_EQ(ColorOf(first).a, 1);
}

TEST_F(Printer, AnotherCoilPausesItAndOneTapGoesOn) {
    Object& red = At("Coils/Things/Red");
    const Vec2 home = Where(red);
    ASSERT_TRUE(club.Carry(red, slot));
    PressButton();
    ASSERT_TRUE(club.Carry(At("Coils/Things/Blue"), slot));
    const float height = Height();
    club.Run(printTime);
    EXPECT_EQ(Height(), height);
    EXPECT_FALSE(IsHeard(hum));
    EXPECT_LT(Distance(Where(red), home), 0.01f);

    EXPECT_EQ(ColorOf(Print()), ColorOf(red));
    EXPECT_GT(Height(), height);
    EXPECT_EQ(bed.Children().size(), 1u);
}

TEST_F(Printer, MakesTheNextFigureOnlyWhenTheLastIsPutAway) {
    Object& first = Print();
    auto& ana = club.Bring(60);
    ASSERT_TRUE(club.Carry(first, ana));
    ASSERT_TRUE(club.RunUntil([&] { return first.Parent() == &bed; }));
    EXPECT_EQ(&Print(), &first);
    EXPECT_EQ(bed.Children().size(), 1u);

    ASSERT_TRUE(club.Carry(first, At("Cupboard")));
    EXPECT_NE(&Print(), &first);
}

TEST_F(Printer, AnOlderFigureThatMovesLeavesTheNewOneAloneAndFreesItsSlot) {
    Object& first = Print();
    ASSERT_TRUE(club.Carry(first, At("Cupboard")));
    PressButton();
    PressButton(); // the second one waits, half done
    ASSERT_TRUE(club.Carry(first, At("Basket")));
    EXPECT_FALSE(At("Cupboard").Get<SlotHolder>()->TryToFindOldPosition(first));
    Object& second = Print();
    EXPECT_EQ(bed.Children().size(), 1u);
    EXPECT_TRUE(club.Carry(second, At("Cupboard")));

    const Vec2 inBasket = Where(first);
    for (int times = 0; times < 2; ++times) {
        club.CarryTo(first, {60, 3.8f});
        club.Run(1);
        EXPECT_LT(Distance(Where(first), inBasket), 0.01f);
    }
}

TEST_F(Workshop, DollsHoldWhatIsOnTheShelvesAndItComesBack) {
    for (const char* path :
         {"Coils/Things/Red", "Toys/Things/Teddy", "Spray/Figures/Things/Cat", "Spray/Bottles/Blue"}) {
        SCOPED_TRACE(path);
        Object& thing = At(path);
        const Vec2 home = Where(thing);
        auto& ana = club.Bring(thing);
        ASSERT_TRUE(club.Carry(thing, ana));
        EXPECT_TRUE(club.RunUntil([&] { return Distance(Where(thing), home) < 0.01f; }));
    }
}

TEST_F(Workshop, TheBasketIsHeardAndGivesBackWhatHasAShelf) {
    for (const char* path : {"Coils/Things/Red", "Spray/Figures/Things/Cat"}) {
        SCOPED_TRACE(path);
        Object& thing = At(path);
        const Vec2 home = Where(thing);
        ASSERT_TRUE(club.Carry(thing, At("Basket")));
        EXPECT_TRUE(IsHeard("SFX_put_toy_to_basket_to_VUB"));
        club.CarryTo(thing, {60, -3});
        club.Run(1);
        EXPECT_LT(Distance(Where(thing), home), 0.01f);
    }
}

TEST_F(Workshop, AToyIsNotLostInABasketThatItCannotLieIn) {
    Object& teddy = At("Toys/Things/Teddy");
    const Vec2 home = Where(teddy);
    club.Carry(teddy, "/Zones/Paper/Basket");
    club.Run(3);
    EXPECT_LT(Distance(Where(teddy), home), 0.01f);
}

TEST_F(Workshop, ACoilWithoutAShelfStaysWhereItIsDropped) {
    const auto coil = Engine::CopyAt(*Engine::Resources::Load<Object>("Location/Draw/Workshop/Coil"),
                                     {58, -3, 0}, &At("Wall"));
    club.Run(0.1f);
    club.CarryTo(*coil, {61, -3});
    club.Run(1);
    EXPECT_NEAR(Where(*coil).x, 61, 0.1f);
}

TEST_F(Workshop, ATapSwitchesTheHologram) {
    for (const bool on : {true, false}) {
        club.Touch(At("Hologram"));
        EXPECT_TRUE(IsHeard(on ? "SFX_hologram_on" : "SFX_hologram_off"));
        EXPECT_EQ(At("Hologram/Light").IsShown(), on);
    }
}

} // namespace
} // namespace Location::DrawClub
