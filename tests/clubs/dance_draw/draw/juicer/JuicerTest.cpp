#include "clubs/dance_draw/draw/QuietZone.h"

#include "clubs/dance_draw/draw/juicer/Juicer.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::DrawClub {
namespace {

struct Juicer : testing::Test, QuietZone {
    using QuietZone::Run;
    Juicer() : QuietZone("Cafe") {}

    static bool IsSeen(Object& thing) { return thing.Get<Engine::SpriteRenderer>()->IsEnabled(); }
    bool Pours() {
        EXPECT_EQ(IsHeard("SFX_juice_in_plastic_cup"), IsSeen(stream));
        return IsSeen(stream);
    }
    bool PoursAfterTap() {
        Touch(button);
        Run(0.3);
        return Pours();
    }

    Object &juicer = At("Counter/Juicer"), &button = At("Counter/Juicer/Button"),
           &stream = At("Counter/Juicer/Stream");
    Object &cup = At("Counter/Cups/1"), &secondCup = At("Counter/Cups/2");
    const Vec3 stack = cup.transform->Position();
};

TEST_F(Juicer, PoursOnlyIntoACupAndStopsByItselfOrAtATap) {
    EXPECT_FALSE(PoursAfterTap());
    ASSERT_TRUE(Carry(cup, juicer));
    EXPECT_TRUE(IsSeen(cup) && cup.Get<EmptyGlassController>()->IsFull());
    EXPECT_TRUE(PoursAfterTap());
    Run(1.4);
    EXPECT_FALSE(Pours());
    EXPECT_TRUE(PoursAfterTap());
    EXPECT_FALSE(PoursAfterTap());
    Tap(button);
    Run(1.3); // the stopped pour would have ended by now
    EXPECT_TRUE(Pours());
}

TEST_F(Juicer, TakesOneCupAndStopsWhenItIsTaken) {
    ASSERT_TRUE(Carry(cup, juicer));
    EXPECT_FALSE(Carry(secondCup, juicer));
    EXPECT_TRUE(PoursAfterTap());
    Press(InView(cup));
    Run(0.3);
    Move({640, 700});
    Run(0.3);
    EXPECT_FALSE(Pours());
    Release();
    Run(1);
    for (Object* one : {&cup, &secondCup}) EXPECT_TRUE(IsAt(*one, stack) && !IsSeen(*one));
    EXPECT_FALSE(PoursAfterTap());
}

TEST_F(Juicer, AnyCupOfTheStackAnswersAWishForADrink) {
    auto& ana = Bring(juicer);
    const int before = Diamonds();
    ASSERT_TRUE(Carry(cup, juicer));
    ana.wishController->SetWishedActivity(*cup.Get<Activity>());
    ASSERT_TRUE(Carry(secondCup, ana));
    Run(10);
    EXPECT_EQ(Diamonds(), before + PersonageController::wishReward);
}

TEST_F(Juicer, ADollDrinksAndTheCupIsBackOnTheStack) {
    auto& ana = Bring(juicer);
    ASSERT_TRUE(Carry(cup, juicer));
    ASSERT_TRUE(Carry(cup, At("Table")));
    EXPECT_TRUE(IsSeen(cup)) << "it waits there for her";
    ASSERT_TRUE(Carry(cup, ana));
    EXPECT_TRUE(IsHeard("SFX_VUB_drinks_2"));
    EXPECT_FALSE(IsSeen(cup) || cup.Get<EmptyGlassController>()->IsFull());
    EXPECT_TRUE(RunUntil([&] { return !ana.isStartActivity; }, 4));
    Run(1);
    EXPECT_TRUE(IsAt(cup, stack) && !IsSeen(cup) && !IsHeard("SFX_VUB_drinks_2"));
    EXPECT_TRUE(Carry(cup, juicer));
}

TEST_F(Juicer, TheOrangesBesideItAreToEat) {
    Object& orange = At("Oranges/Fruit");
    const Vec3 crate = orange.transform->Position();
    EXPECT_FALSE(Carry(orange, juicer));
    auto& ana = Bring(juicer);
    ASSERT_TRUE(Carry(orange, ana));
    EXPECT_TRUE(RunUntil([&] { return !ana.isStartActivity; }, 8));
    Run(1);
    EXPECT_TRUE(IsAt(orange, crate) && !IsSeen(orange));
}

} // namespace
} // namespace Location::DrawClub
