#include "WholeClub.h"
#include "clubs/dance_draw/draw/Workshop.h"
#include "clubs/dance_draw/draw/bottles/EmptyBottle.h"
#include "clubs/dance_draw/draw/spray/PaintingMachine.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::DrawClub {
namespace {

constexpr const char* hiss = "SFX_spray_loop";
const Color white{1, 1, 1, 1};

class Spray : public Workshop {
protected:
    void SetUp() override {
        ASSERT_TRUE(club.Carry(bottle, machine));
        ASSERT_TRUE(club.Carry(cat, table));
        club.PanTo(Where(table));
    }
    /// To where the spray meets the figure on the table.
    void Aim(float height) {
        const auto point = Object::New("Aim", &At("Spray/Table/Top"));
        point->transform->SetLocalPosition({0.95f, height, 0});
        club.Move(*point);
        club.Run(0.2f);
    }
    PersonageController& DollSprays() {
        auto& ana = club.Bring(47);
        EXPECT_TRUE(club.Carry(can, ana));
        return ana;
    }

    Object &machine = At("Spray/Machine"), &table = At("Spray/Table"), &can = At("Spray/Table/Can");
    Object &bottle = At("Spray/Bottles/Pink"), &cat = At("Spray/Figures/Things/Cat");
    const Color pink = bottle.Get<IBottleController>()->PaintColor();
};

TEST_F(Spray, ALineFollowsTheFingerAndThenTheFigureHasItsColour) {
    const Vec2 home = Where(can);
    club.Press(can);
    for (const float height : {0.3f, 1.f, 1.6f}) Aim(height);
    const auto line = cat.GetBelow<Engine::Trail>();
    ASSERT_TRUE(line);
    EXPECT_GE(line->Bounds().height, 1.3f);
    EXPECT_TRUE(IsHeard(hiss));
    EXPECT_TRUE(CameraHold::IsAnyOn());
    EXPECT_FALSE(cat.Get<ShelfItem>()->IsEnabled());
    EXPECT_EQ(ColorOf(cat), white);

    club.Release();
    club.Run(1);
    EXPECT_EQ(ColorOf(cat), pink);
    EXPECT_FALSE(line);
    EXPECT_FALSE(IsHeard(hiss));
    EXPECT_FALSE(CameraHold::IsAnyOn());
    EXPECT_TRUE(cat.Get<ShelfItem>()->IsEnabled());
    EXPECT_LT(Distance(Where(can), home), 0.01f);
}

TEST_F(Spray, AwayFromTheFigureItPaintsNothing) {
    club.Drag(can, At("Spray/Figures"));
    club.Run(1);
    EXPECT_EQ(ColorOf(cat), white);
}

TEST_F(Spray, HasTheColourOfTheBottleInTheMachine) {
    auto& spray = *can.Get<PaintingSprayController>();
    Object& blue = At("Spray/Bottles/Blue");
    ASSERT_TRUE(club.Carry(blue, machine));
    club.Run(1);
    EXPECT_EQ(spray.TargetColor(), blue.Get<IBottleController>()->PaintColor());
    EXPECT_TRUE(bottle.Find("Glass")->Get<Engine::SpriteRenderer>()->IsShown());
    club.CarryTo(blue, {46, 0});
    EXPECT_EQ(spray.TargetColor(), white);
    EXPECT_FALSE(machine.Find("Bottle")->IsShown());
}

TEST_F(Spray, TakesTheColourThatThePlayerHasMixed) {
    auto& own = *World::FindObject("/Zones/Mixer")->GetBelow<EmptyBottleController>();
    const Color mixed{0.2f, 0.4f, 0.6f, 0.5f};
    own.SetLiquidColor(mixed);
    own.FillLiquid();
    club.Press(club.InView(*own.object));
    EXPECT_TRUE(machine.Find("Hint")->IsShown());
    club.Release();
    club.Run(1);
    ASSERT_TRUE(club.Carry(*own.object, machine));
    EXPECT_FALSE(machine.Find("Hint")->IsShown());
    EXPECT_EQ(can.Get<PaintingSprayController>()->TargetColor(), mixed.WithAlpha(1));
    EXPECT_EQ(ColorOf(*machine.Find("Bottle/Paint")), mixed);
}

TEST_F(Spray, PaintsAFigureInWhatTheMixerHasMadeOfTwoBottles) {
    const auto mixer = [](const char* path) -> Object& {
        return *World::FindObject("/Zones/Mixer")->Find(path);
    };
    Object& own = mixer("Tap/Bottle1");
    club.Carry(At("Spray/Bottles/Yellow"), mixer("Machine/Left"));
    club.Carry(At("Spray/Bottles/Blue"), mixer("Machine/Right"));
    ASSERT_TRUE(club.Carry(own, mixer("Machine/Slot")));
    club.Touch(mixer("Machine/Button"));
    club.Run(1);
    const Color mixed = own.Get<IBottleController>()->PaintColor();
    ASSERT_NE(mixed, white);
    ASSERT_TRUE(club.Carry(own, machine));

    club.PanTo(Where(table));
    club.Press(can);
    Aim(1);
    club.Release();
    EXPECT_EQ(ColorOf(cat), mixed);
}

TEST_F(Spray, AnotherBottleTurnsARunningFadeButLeavesAFinishedFigure) {
    Object& yellow = At("Spray/Bottles/Yellow"); // its way does not cross the figure, which would draw a line
    const Color paint = yellow.Get<IBottleController>()->PaintColor();
    auto& ana = DollSprays();
    club.LookAt(Where(table));
    club.Run(0.5f);
    club.Drag(yellow, machine);
    ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }));
    EXPECT_NEAR(ColorOf(cat).b, paint.b, 0.05f);
    club.CarryTo(yellow, {46, 0});
    club.Run(4);
    EXPECT_NEAR(ColorOf(cat).b, paint.b, 0.05f);
}

TEST_F(Spray, ABottleComesBackFromTheMixersBox) {
    Object& blue = At("Spray/Bottles/Blue");
    const Vec2 home = Where(blue);
    const auto places = World::FindObject("/Zones/Mixer")->GetAllBelow<ActivityTaker>();
    const auto box = std::ranges::find(places, TakerType::COLOR_MIX_BOX,
                                       [](const auto& place) { return place->takerType; });
    ASSERT_TRUE((*box)->IsCanBeStanded(*blue.Get<Activity>()));
    EXPECT_FALSE(club.Carry(blue, *(*box)->object));
    club.Run(2);
    EXPECT_LT(Distance(Where(blue), home), 0.01f);
}

TEST_F(Spray, ADollColoursTheFigureAndIsFreeAgain) {
    auto& ana = DollSprays();
    EXPECT_TRUE(IsHeard(hiss));
    ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }));
    club.Run(1);
    EXPECT_NEAR(ColorOf(cat).g, pink.g, 0.01f);
    EXPECT_FALSE(IsHeard(hiss));
    EXPECT_EQ(can.Parent(), &table);
    EXPECT_TRUE(club.Carry(cat, ana));
}

TEST_F(Spray, WhileADollSpraysAFingerOnTheFigureHoldsTheViewOnlyUntilItLeaves) {
    const auto& ana = DollSprays();
    club.LookAt(Where(table));
    club.Press(At("Spray/Table/Top"));
    Aim(1);
    EXPECT_TRUE(cat.GetBelow<Engine::Trail>() && CameraHold::IsAnyOn());
    club.Release();
    club.Run(0.1);
    EXPECT_FALSE(CameraHold::IsAnyOn());
    ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }));
    EXPECT_EQ(ColorOf(cat), pink);
}

TEST_F(Spray, WhileADollSpraysAnotherOneIsCarriedPastTheFigureWithoutALine) {
    DollSprays();
    auto& ben = club.Bring(43);
    club.LookAt(Where(table));
    club.Press(club.InView(ben));
    Aim(1);
    EXPECT_TRUE(ben.activityComponent->isThisObject);
    EXPECT_FALSE(cat.GetBelow<Engine::Trail>());
    EXPECT_FALSE(CameraHold::IsAnyOn()) << "the view goes with her";
    club.Release();
}

TEST_F(Spray, ALineThatAFingerHasBegunDoesNotFollowADollWhoIsCarriedPast) {
    auto& ben = club.Bring(40);
    DollSprays();
    club.LookAt(Where(table));
    club.Press(At("Spray/Table/Top"));
    Aim(1);
    club.Release();
    const auto line = cat.GetBelow<Engine::Trail>();
    ASSERT_TRUE(line);
    const Vec2 end = Where(*line->object);
    club.Press(club.InView(ben));
    Aim(0.3f);
    EXPECT_TRUE(line && ben.activityComponent->isThisObject);
    EXPECT_LT(Distance(Where(*line->object), end), 0.01f);
    club.Release();
}

TEST_F(Spray, ADollWhoIsTakenAwayLeavesItReadyForTheNext) {
    club.CarryTo(*DollSprays().object, {53, -3});
    club.Run(1);
    EXPECT_FALSE(IsHeard(hiss));
    EXPECT_TRUE(DollSprays().IsOnTaker());
    EXPECT_TRUE(IsHeard(hiss));
}

TEST_F(Spray, AFigureThatIsPushedOffTheTableIsNoLongerPainted) {
    Object& whale = At("Spray/Figures/Things/Whale");
    DollSprays();
    ASSERT_TRUE(club.Carry(whale, table));
    club.Run(6);
    EXPECT_NEAR(ColorOf(whale).g, pink.g, 0.01f);
    club.Press(At("Spray/Table/Top"));
    Aim(1);
    EXPECT_FALSE(cat.GetBelow<Engine::Trail>());
    EXPECT_FALSE(CameraHold::IsAnyOn());
    club.Release();
    club.Run(1);
    EXPECT_TRUE(club.Carry(cat, table));
}

/// While there is paint and a figure, the can does not leave the picture.
TEST(SprayCan, BringsTheViewAlongWithADollWhoGetsItElsewhere) {
    RealClub club(LocationType::DRAW_CLUB);
    auto& ana = club.Bring(20);
    ASSERT_TRUE(club.Carry("/Zones/Workshop/Spray/Table/Can", ana));
    club.Run(1);
    EXPECT_TRUE(ana.IsOnTaker());
    EXPECT_TRUE(Engine::Camera::Main()->View().Contains(ana.transform->Position()));
}

TEST(SprayWish, LastsUntilSheHasTheSprayAndIsPaidOnce) {
    Wishing club(LocationType::DRAW_CLUB, "/Zones/Workshop/Spray/Place");
    const int before = club.Diamonds();
    EXPECT_FALSE(club.Carry(club.ana, club.goal));
    EXPECT_TRUE(club.ana.wishController->IsItWishedActivity(*club.goal.Get<ActivityTaker>()));
    ASSERT_TRUE(club.Carry("/Zones/Workshop/Spray/Table/Can", club.ana));
    club.Run(16);
    EXPECT_EQ(club.Diamonds(), before + PersonageController::wishReward);
}

TEST(SprayWish, TheCanDoesNotCostWhatSheOwesForADrink) {
    Wishing club(LocationType::DRAW_CLUB, "/Zones/Workshop/Cupboard/Soda");
    const int before = club.Diamonds();
    club.Grant();
    club.Run(2);
    ASSERT_TRUE(club.Carry("/Zones/Workshop/Spray/Table/Can", club.ana));
    club.Run(16);
    EXPECT_EQ(club.Diamonds(), before + PersonageController::wishReward);
}

} // namespace
} // namespace Location::DrawClub
