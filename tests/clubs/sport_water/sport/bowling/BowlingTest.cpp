#include "RealClub.h"
#include "StartedSounds.h"
#include "clubs/sport_water/sport/bowling/BowlingPlaceController.h"
#include "foundation/economy/PurchasedItemsGetter.h"
#include "framework/audio/AudioController.h"
#include "location/core/Aim.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/rewards/shop/OutfitGenerator.h"
#include "location/life/wishes/PersonageCloudController.h"
#include "location/life/wishes/PersonageWishController.h"

#include <gtest/gtest.h>

namespace Location::SportClub {
namespace {

using enum ActivityType;

constexpr Character master = Character(0);

class Bowling : public testing::Test {
protected:
    static Object& Part(const std::string& path) { return *World::FindObject("/Zones/Bowling/" + path); }
    static bool Holds(const PersonageController& doll, ActivityType kind) {
        return bool(doll.takerComponent->TryToFindActivity(kind));
    }
    static void Wish(PersonageController& doll) { doll.wishController->wishedType = WishType::PLAY_BOWLING; }

    /// With that ball, and in those shoes if any, she is put on the lane.
    PersonageController& Player(Object& ball, Object* shoes = nullptr, Character who = master,
                                bool wishes = false) {
        auto& doll = club.Bring(-101, who);
        EXPECT_TRUE(club.Carry(ball, doll));
        if (shoes) EXPECT_TRUE(club.Carry(*shoes, doll));
        if (wishes) Wish(doll);
        EXPECT_TRUE(club.Carry(doll, lane));
        return doll;
    }
    void PressStart() {
        club.LookAt(lane.transform->Position());
        club.Run(0.3);
        club.Touch(Part("Lane/Start/Face/Play"));
        ASSERT_TRUE(lane.IsPlayed());
    }
    bool Hears(std::string_view sound) {
        return club.RunUntil(
            [&] { return KOZ::AudioController::IsSoundPlaying(sound, KOZ::StreamGroup::FX); }, 6);
    }
    bool RunToEnd() {
        return club.RunUntil([&] { return !lane.IsPlayed(); }, 60);
    }
    /// The balls in the rack's slots, from the dolls' end on; "-" for a gap, and for one that isn't there.
    std::string Row() {
        club.Run(1);
        std::string row;
        for (const auto& slot : Part("Rack/Slots").GetAllBelow<ItemPosition>()) {
            const Ref<Object> ball = slot->Item;
            const bool isThere = ball && ball->IsShown() && ball->Get<Engine::Collider>()->IsEnabled() &&
                                 Distance(ball->transform->Position(), slot->transform->Position()) < 0.01f;
            row += isThere ? ball->name.front() : '-';
        }
        return row;
    }
    bool IsRackFull() { return Row().find('-') == std::string::npos; }
    int PinsDown() const {
        return int(std::ranges::count_if(lane.object->GetAllBelow<SkittleController>(),
                                         [](const auto& pin) { return pin->IsShotDown(); }));
    }
    int CountThrows() {
        int throws = 0;
        for (; club.RunUntil([&] { return rolling.IsShown() || !lane.IsPlayed(); }) && lane.IsPlayed();
             ++throws) {
            rolling.SetActive(false);
        }
        return throws;
    }

    RealClub club{LocationType::SPORT_CLUB};
    const int diamonds = club.Diamonds();
    BowlingPlaceController& lane = *Part("Lane").Get<BowlingPlaceController>();
    Object &pink = Part("Rack/Balls/Pink"), &blue = Part("Rack/Balls/Blue"),
           &green = Part("Rack/Balls/Green");
    Object &shoes = Part("Mat/Top/RedShoes"), &button = Part("Lane/Start"),
           &rolling = Part("Lane/Alley/Ball");
    Object &bag = Part("BallBag"), &bagBall = Part("BallBag/Inside/Ball");
};

TEST_F(Bowling, SheGetsBallAndShoesThrowsAndIsFreeAgain) {
    std::string told;
    BowlingPlaceController::InPlace.Add(&lane, [&] { told += "in "; });
    BowlingPlaceController::OnStartGame.Add(&lane, [&] { told += "start "; });
    BowlingPlaceController::OutPlace.Add(&lane, [&] { told += "out "; });
    auto& ana = Player(pink, nullptr, Character::Avatar);
    club.Run(1);
    EXPECT_TRUE(ana.IsWishCloudShowed());
    EXPECT_FALSE(button.IsShown());
    ASSERT_TRUE(club.Carry(shoes, ana));
    PressStart();
    lane.StartGame(); // a second tap
    EXPECT_FALSE(ana.IsWishCloudShowed());
    EXPECT_TRUE(Hears("SFX_swing_throw") && Hears("SFX_bowling_hit"));
    ASSERT_TRUE(club.RunUntil([&] { return PinsDown() >= 3; }, 2));
    EXPECT_FALSE(pink.IsShown());
    ASSERT_TRUE(RunToEnd());
    EXPECT_TRUE(Hears("SFX_ball_on_stand"));
    EXPECT_EQ(told, "in start out ");
    EXPECT_FALSE(ana.IsOnTaker() || Holds(ana, BOWLING_BALL));
    EXPECT_TRUE(Holds(ana, BOWLING_SHOES));
    EXPECT_EQ(Row(), "BYGP");
    EXPECT_EQ(PinsDown(), 0);
    EXPECT_EQ(club.Diamonds(), diamonds);
}

TEST_F(Bowling, TakesDollsOnlyWhileSomebodyHasABallAndNoMoreThanTwo) {
    auto& ana = club.Bring(-101, master);
    const Object& hint = Part("Lane/Left/Hint");
    EXPECT_FALSE(hint.IsShown());
    ASSERT_TRUE(club.Carry(pink, ana));
    EXPECT_TRUE(hint.IsShown());
    club.CarryTo(pink, {-101, 4});
    EXPECT_FALSE(hint.IsShown());

    Player(pink);
    auto& bea = club.Bring(-100, Character(1));
    ASSERT_TRUE(club.Carry(bea, lane));
    EXPECT_FALSE(club.Carry(club.Bring(-99, Character(2)), lane));
    PressStart();
    EXPECT_FALSE(bea.IsOnTaker()); // she has no ball
    EXPECT_EQ(CountThrows(), 1);
}

TEST_F(Bowling, ABallThatSheGetsOnTheLaneBringsTheButton) {
    ASSERT_TRUE(club.Carry(pink, club.Bring(-99)));
    auto& bea = club.Bring(-102, master);
    ASSERT_TRUE(club.Carry(bea, lane));
    EXPECT_FALSE(button.IsShown());
    ASSERT_TRUE(club.Carry(blue, bea));
    EXPECT_TRUE(button.IsShown());
}

TEST_F(Bowling, TwoTakeTurnsEachWithABallAndTheScreenCountsTheirPins) {
    auto &ana = Player(pink), &bea = Player(blue, &shoes, Character::Avatar);
    PressStart();
    EXPECT_TRUE(Part("Lane/Screen/Score").IsShown());
    std::map<bool, int> throwsOf;
    int pins = 0;
    for (int turn = 0; turn < 6; ++turn) {
        const auto isThrowing = [](const PersonageController& doll) {
            const auto ball = doll.takerComponent->TryToFindActivity(BOWLING_BALL);
            return ball && !ball->object->IsShown();
        };
        ASSERT_TRUE(club.RunUntil([&] { return isThrowing(ana) || isThrowing(bea); }, 8)) << turn;
        ++throwsOf[isThrowing(ana)];
        club.Run(3); // the pins have been counted
        EXPECT_GT(PinsDown(), 0) << turn;
        pins += PinsDown();
        club.Run(0.3);
    }
    EXPECT_EQ(throwsOf[true], 3);
    const auto shown = [](const char* side) {
        return std::stoi(Part(Text("Lane/Screen/Score/", side)).Get<Engine::TextRenderer>()->text);
    };
    EXPECT_NEAR(shown("First") + shown("Second"), pins, 3);
    ASSERT_TRUE(club.RunUntil([&] { return !lane.IsPlayed(); }, 5));
    EXPECT_FALSE(ana.IsOnTaker() || bea.IsOnTaker() || Part("Lane/Screen/Score").IsShown());
    EXPECT_TRUE(IsRackFull());
}

TEST_F(Bowling, BothWishesPayOnceAfterEightThrows) {
    Player(pink, nullptr, master, true);
    Player(blue, nullptr, Character(1), true);
    PressStart();
    EXPECT_EQ(CountThrows(), 8);
    EXPECT_EQ(club.Diamonds(), diamonds + 10);
    EXPECT_TRUE(IsRackFull());
}

TEST_F(Bowling, TheBallsThatTwoTakeByThemselvesAreNotHeardFromAfar) {
    Player(pink);
    Player(blue, nullptr, Character(1));
    PressStart();
    club.LookAt({0, 0});
    const Engine::StartedSounds sounds;
    EXPECT_TRUE(RunToEnd());
    EXPECT_EQ(sounds.Count("FX SFX_put_toy"), 0);
}

TEST_F(Bowling, SheCanBeTakenOffAtAnyMomentAndTheLaneWorksAgain) {
    auto& ana = club.Bring(-101);
    for (const float after : {0.5f, 2.3f, 3.2f, 4.8f}) {
        SCOPED_TRACE(after);
        ASSERT_TRUE(club.Carry(pink, ana) && club.Carry(shoes, ana));
        Wish(ana);
        ASSERT_TRUE(club.Carry(ana, lane));
        PressStart();
        club.Run(after);
        club.CarryTo(ana, {-106, -3});
        EXPECT_FALSE(lane.IsPlayed() || ana.takerComponent->IsHasActivities() || rolling.IsShown());
        EXPECT_TRUE(IsRackFull());
        EXPECT_EQ(PinsDown(), 0);
    }
    club.Run(8);
    EXPECT_EQ(club.Diamonds(), diamonds);

    Player(blue);
    PressStart();
    ana.wishedIndicatorCompleted.Raise(ana); // her next wish, somewhere else
    club.Run(0.5);
    EXPECT_TRUE(lane.IsPlayed());
}

TEST_F(Bowling, TheBallOfAnEarlierGameStaysWithWhoHasItNow) {
    auto& ana = Player(pink);
    PressStart();
    ASSERT_TRUE(RunToEnd() && IsRackFull());
    club.CarryTo(ana, {-98, -4});
    ASSERT_TRUE(club.Carry(pink, ana));
    Player(blue, nullptr, Character(1));
    club.CarryTo(*lane.GetPlayer(), {-101, -3});
    club.Run(1);
    EXPECT_TRUE(Holds(ana, BOWLING_BALL));
}

TEST_F(Bowling, BallsInTheRackMakeRoom) {
    const auto slot = [](const char* name) { return Part(Text("Rack/Slots/", name)).transform->Position(); };
    ASSERT_EQ(Row(), "PBYG");
    club.CarryTo(green, slot("1"));
    EXPECT_EQ(Row(), "GPBY");
    club.CarryTo(green, slot("3"));
    EXPECT_EQ(Row(), "PBGY");
    club.CarryTo(blue, slot("2") + Vec3{0, 4, 0});
    EXPECT_EQ(Row(), "PBGY");
}

TEST_F(Bowling, TheBagOffersItsBallAndShutsWhenItIsBack) {
    const auto open = [&] {
        club.Touch(bag);
        EXPECT_TRUE(Hears("SFX_ball_from_bag"));
        club.Run(0.6);
        EXPECT_NEAR(bagBall.transform->LocalPosition().y, 1.13f, 0.01f);
    };
    open();
    club.CarryTo(bagBall, pink.transform->Position()); // the rack takes only its own
    club.Run(1);
    EXPECT_FALSE(bagBall.IsShown());
    open();
    auto& ana = club.Bring(-96, master);
    ASSERT_TRUE(club.Carry(bagBall, ana));
    club.Touch(bag);
    club.Run(1);
    EXPECT_TRUE(bagBall.IsShown()); // in her hand
    ASSERT_TRUE(club.Carry(ana, lane));
    PressStart();
    ASSERT_TRUE(RunToEnd());
    club.Run(2);
    EXPECT_FALSE(bagBall.IsShown());
    open();
}

TEST_F(Bowling, TheSportsBagOnlySlidesAlongItsBenchAlsoBesideADoll) {
    ASSERT_TRUE(club.Carry(club.Bring(Part("Bench")), Part("Bench/Seat")));
    const Transform& duffel = *Part("Bench/Bag").transform;
    const Vec3 start = duffel.Position();
    club.LookAt(start);
    club.CarryTo(*duffel.object, start + Vec3{-4, 3, 0});
    EXPECT_NEAR(duffel.LocalPosition().x, -1.2f, 0.01f);
    EXPECT_NEAR(duffel.Position().y, start.y, 0.001f);
    EXPECT_TRUE(club.Carry(Part("Bench/Soda"), club.Bring(-90)));
}

TEST_F(Bowling, ShoesThatGoOnOrOffWhileSheDrinksLeaveNoCupInHerHand) {
    auto& ana = club.Bring(Part("Mat"));
    const auto drink = [&](const std::function<void()>& meanwhile) {
        ASSERT_TRUE(club.Carry(Part("Bench/Soda"), ana));
        club.Run(1);
        meanwhile();
        club.Run(3);
        EXPECT_FALSE(Holds(ana, DRINK_SODA));
    };
    drink([&] { ana.takerComponent->SetActivity(*shoes.Get<Activity>()); });
    EXPECT_TRUE(Holds(ana, BOWLING_SHOES));
    drink([&] { shoes.Get<MovableActivity>()->TryToBreakTaker(); });
    EXPECT_FALSE(Holds(ana, BOWLING_SHOES));
}

TEST_F(Bowling, InShoesSheGoesOnWithWhatSheHolds) {
    club.framesPerSecond = 60; // else she may come to stand before the shoes
    for (const auto& [thing, prop] : {std::pair{"/Zones/Bowling/Bench/Soda", "soda"},
                                      {"/Zones/Tennis/Rack/Bat", "props/bat"},
                                      {"/Zones/Gymnastics/Shelves/Rope", "jump_rope"}}) {
        SCOPED_TRACE(thing);
        auto& ana = club.Bring(Part("Mat"));
        ASSERT_TRUE(club.Carry(thing, ana));
        EXPECT_TRUE(club.Shows(ana, prop));
        const std::string move = club.MoveOf(ana);
        ASSERT_TRUE(club.Carry(shoes, ana));
        EXPECT_TRUE(club.Shows(ana, prop) && club.Shows(ana, "bowling_shoes"));
        EXPECT_EQ(club.MoveOf(ana), move);
        club.CarryTo(ana, ana.transform->Position() + Vec3{1, 1});
        EXPECT_FALSE(ana.movementController->isMoving);
        ana.ResetActions();
        ana.Hide();
    }
}

TEST_F(Bowling, LentShoesStayOnUnderNewClothesButGoBackBeforeNewShoes) {
    for (const ItemType kind : {ItemType::Dress, ItemType::Shoes}) {
        SCOPED_TRACE(Engine::EnumName(kind));
        auto& ana = club.Bring(Part("Mat"));
        const auto entry = Common::PurchasedItemsGetter::GetPurchasedOrFreeContentList(kind).front();
        const auto clothes = World::Find<OutfitGenerator>()->CreateOutfit(
            *entry, {.holder = *Part("Mat").transform, .position = {0, 4}});
        ASSERT_TRUE(club.Carry(shoes, ana));
        club.Carry(clothes, ana);
        const bool areLentOnesOn = kind != ItemType::Shoes;
        EXPECT_EQ(club.Shows(ana, "bowling_shoes"), areLentOnesOn);
        EXPECT_EQ(Holds(ana, BOWLING_SHOES), areLentOnesOn);
        EXPECT_FALSE(ana.isStartActivity);
        ana.ResetActions();
        ana.Hide();
        club.Run(1);
    }
}

TEST_F(Bowling, BothPairsOfShoesComeBackWhereAFingerReachesThem) {
    Object& blue = Part("Mat/Top/BlueShoes");
    auto &ana = club.Bring(-97), &ben = club.Bring(-92); // clear of the mat
    for (PersonageController* doll : {&ana, &ben}) doll->movementController->isCanMove = false;
    for (int round = 0; round < 20; ++round) {
        ASSERT_TRUE(club.Carry(shoes, ana) && club.Carry(blue, ben));
        ana.BreakAllActivities();
        ben.BreakAllActivities();
        club.Run(0.5);
        club.LookAt(Part("Mat").transform->Position());
        ASSERT_TRUE(Aim::At(shoes) && Aim::At(blue)) << round;
    }
}

TEST_F(Bowling, InShoesSheWalksOnWhenSheIsPutDown) {
    auto& ana = club.Bring(Part("Mat"));
    EXPECT_TRUE(club.Carry(shoes, ana));
    club.CarryTo(ana, Vec2(Part("Mat").transform->Position()) + Vec2{3, -1.5f});
    EXPECT_TRUE(Holds(ana, BOWLING_SHOES));
    EXPECT_TRUE(club.RunUntil([&] { return ana.movementController->isMoving; }, 40));
}

TEST_F(Bowling, SheWishesAgainAfterHoldingABallAndInTheShoes) {
    auto& ana = club.Bring(-101);
    ana.movementController->isCanMove = false; // whoever walks into another zone wishes anyway
    for (const bool isBall : {true, false}) {
        ana.wishController->EndWish();
        ASSERT_TRUE(club.Carry(isBall ? pink : shoes, ana));
        if (isBall) club.CarryTo(pink, {-101, 4});
        EXPECT_TRUE(club.RunUntil([&] { return ana.wishController->IsHasWish(); }, 140)) << isBall;
    }
}

TEST_F(Bowling, ShoesComeBackToTheMatWhenSheLeavesTheZoneOrTheClub) {
    const auto isOnMat = [&] {
        club.Run(1);
        return shoes.Get<Engine::Renderer>()->IsShown() &&
               Distance(shoes.transform->Position(), Part("Mat").transform->Position()) < 1.5f;
    };
    EXPECT_FALSE(club.Carry(shoes, club.Bring(-106, master)));
    auto& ana = club.Bring(-98);
    ASSERT_TRUE(club.Carry(shoes, ana));
    club.CarryTo(ana, {-80, -4});
    EXPECT_TRUE(isOnMat());

    ASSERT_TRUE(club.Carry(shoes, ana));
    ana.isStartActivity = false; // as after a game
    ana.ResetActions();
    EXPECT_TRUE(isOnMat());
}

} // namespace
} // namespace Location::SportClub
