#include "metagame/minigame_frame/panels/WinPanelFactory.h"
#include "minigames/drawing_art/colours_in_order/bottles/BottlesLiningUpController.h"

#include "EndPanel.h"
#include "Hand.h"
#include "RealClub.h"

using namespace ColorsInOrder;
using Engine::Hand;
using Engine::Play;
using Engine::Spot;
using Location::RealClub;

namespace {

constexpr double untilRest = 2.2; // s for the camera, and for a bottle's longest way

Object& Shelf(int floor) { return *World::FindObject(Text("/Shelf", floor)); }
const Object& Slot(int floor, int slot) { return *Shelf(floor).Find("Slots")->Children()[slot]; }
const Bottles& BottlesOn(int floor) { return Shelf(floor).Get<BottlesLiningUpController>()->ListBottles(); }
bool ShowsHints() { return BottlesOn(1)[0]->GetBelow<Engine::TextRenderer>()->style.color.a > 0; }

std::vector<int> Numbers(int floor) {
    std::vector<int> numbers;
    for (const auto& bottle : BottlesOn(floor)) numbers.push_back(bottle->Get<BottleController>()->Index());
    return numbers;
}

void ExpectAllInTheirSlots(int floor) {
    int slot = 0;
    for (const auto& bottle : BottlesOn(floor))
        EXPECT_LT((bottle->Position() - Slot(floor, slot++).transform->Position()).Length(), 0.001);
}

void Sort(Play& game, Hand& hand, int floor, bool rising) {
    game.Run(untilRest);
    const int count = int(BottlesOn(floor).size());
    if (BottlesOrderChecker::CheckList(BottlesOn(floor)))
        return hand.Drag(Slot(floor, 0), Spot(Slot(floor, 0)).screen + Vec2(0, 60));
    for (int slot = 0; !BottlesOrderChecker::CheckList(BottlesOn(floor)) && slot < count; ++slot) {
        const std::vector<int> numbers = Numbers(floor);
        const int from = int(std::ranges::find(numbers, rising ? slot + 1 : count - slot) - numbers.begin());
        if (from == slot) continue;
        hand.Drag(Slot(floor, from), Slot(floor, slot));
        game.Run(0.6);
    }
}

TEST(PaintBottles, AreReachedFromTheGridAndSortedEitherWayForNoReward) {
    Play game({.scene = "ColorsInOrder2", .store = {{"ResourceCount-Diamonds", 5}}});
    for (const char* scene : {"ColorsInOrder", "ColorsInOrder2", "ColorsInOrder"}) {
        game.Touch("OtherGame");
        ASSERT_TRUE(game.RunUntilScene(scene));
    }
    Hand hand = Hand::Clumsy(game, 2);
    for (int floor = 1; floor <= 3; ++floor) Sort(game, hand, floor, floor != 2);
    ASSERT_TRUE(game.RunUntil(
        [] { return !World::FindAll<Game::WinPanelModule::Scripts::ColorsInOrderWinPanel>().empty(); }));
    game.Run(Engine::untilTreasure);
    game.Touch("Continue");
    ASSERT_TRUE(game.RunUntilScene("DrawClubLocation"));
    EXPECT_EQ(RealClub::Diamonds(), 5);
}

TEST(PaintBottles, MakeRoomAndShowTheirNumbersAfterTheThirdMistake) {
    Play game({.scene = "ColorsInOrder"});
    game.Run(untilRest);
    const std::vector<int> was = Numbers(1);
    const auto drag = [&](int from, Spot to) {
        game.Drag(Slot(1, from), to);
        game.Run(0.6);
        ExpectAllInTheirSlots(1);
    };
    drag(0, Slot(1, 2));
    EXPECT_EQ(Numbers(1), std::vector({was[1], was[2], was[0], was[3], was[4]}));
    drag(2, Slot(1, 0));
    drag(0, {640, 715}); // beside the shelf, which is no mistake
    EXPECT_EQ(Numbers(1), was);
    EXPECT_FALSE(ShowsHints());

    drag(0, Spot(Slot(1, 0)).screen + Vec2(0, 40));
    EXPECT_TRUE(ShowsHints());
    game.Run(2.5);
    EXPECT_FALSE(ShowsHints());
}

TEST(PaintBottles, ASecondFingerTakesNone) {
    Play game({.scene = "ColorsInOrder"});
    game.Run(untilRest);
    const std::vector<int> was = Numbers(1);
    game.Press(Slot(1, 1));
    game.Move(Slot(1, 0));
    game.Drag(Slot(1, 4), Slot(1, 2), 2);
    EXPECT_EQ(Numbers(1), was);
    game.Release();
    game.Run(1);
    EXPECT_EQ(Numbers(1), std::vector({was[1], was[0], was[2], was[3], was[4]}));
    ExpectAllInTheirSlots(1);
}

TEST(PaintBottles, LeavingWithOneInTheHandDoesNotSpoilTheNextVisit) {
    Play game({.scene = "ColorsInOrder"});
    game.Run(untilRest);
    game.Press(Slot(1, 1), 2);
    game.Move(Slot(1, 0), 2);
    for (const char* scene : {"ColorsInOrder2", "ColorsInOrder"}) {
        game.Touch("OtherGame");
        ASSERT_TRUE(game.RunUntilScene(scene));
    }
    game.Run(untilRest);
    const std::vector<int> was = Numbers(1);
    game.Drag(Slot(1, 3), Slot(1, 4));
    EXPECT_EQ(Numbers(1), std::vector({was[0], was[1], was[2], was[4], was[3]}));
}

} // namespace
