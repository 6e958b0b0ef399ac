#include "RealClub.h"
#include "StartedSounds.h"
#include "StatesClub.h"

#include "characters/looks/SkinController.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "foundation/records/SaveSystem.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/life/things/outfits/OutfitVariantController.h"

namespace Location {

using enum ActivityType;
using Game::Scripts::CharactersModule::Slot;

constexpr float kept = 20, oneMove = -1;

TEST(Items, AreKeptAsLongAsTheirKindSaysAndPayAWishOnce) {
    struct Case {
        ActivityType kind;
        const char* move; // how its name begins
        float wished, otherwise;
        int pays = 5;
    };
    const Case cases[] = {
        {FOOD, "drinking_Lf_stay", oneMove, oneMove},
        {BLENDER_FRUITS, "drinking_Lf_stay", oneMove, oneMove},
        {DRINK_CUPS, "drinking_glass_stay", 10, 3},
        {EMPTY_GLASS, "drinking_Lf_stay", 10, 3},
        {DRINK_FRESH, "drinking_Rt_stay", 10, 3},
        {BOOK, "reading_stay", 15, 3},
        {PHONE, "talking_1_phone", 10.3f, 5.16f},
        {POPCORN, "eating_popcorn", 10, 6},
        {HOOP, "spin_hoop", 10, 3},
        {ICE_CREAM, "eating_icecream", 10, 3},
        {POWDER, "powder", 10.3f, 5.16f},
        {REWARD, "cup_happy", 10, 3},
        {POM_POMS, "pom_poms", 10, 6},
        {ROLLER_SHOES, "roller_blading", 10, oneMove},
        {METER, "meter", 6.6f, 6.6f},
        {JUMP_ROPE, "jump_rope", oneMove, oneMove},
        {WHISTLE, "blow_whistle", oneMove, oneMove},
        {ONE_WHEEL, "ride_unicycle_cycleForward", 10, 8},
        {RS_GUITAR, "guitar_playing", kept, kept, 0},
        {RS_TRUBA, "play_trumpet", kept, kept, 0},
        {ITEM_ON_SHELF, "idle_handle_", 3, 3, 0},
        {TENNIS_BALL, "idle_handle_", 3, 3, 0},
        {FOOT_BALL, "idle_handle_", kept, kept, 0},
        {BOWLING_BALL, "idle_handle_", kept, kept, 0},
        {PILLOW_CUBE, "idle_handle_", kept, kept, 0},
        {BALOON_ROPE, "idle_handle_", kept, kept},
        {SUB_BOARD, "idle_sup_board_ground", kept, kept},
    };
    const ActivityType lingersAfter[] = {FOOD,          BLENDER_FRUITS, DRINK_CUPS, EMPTY_GLASS,
                                         DRINK_FRESH,   BOOK,           ICE_CREAM,  REWARD,
                                         ITEM_ON_SHELF, TENNIS_BALL,    SUB_BOARD};
    for (const Case& one : cases)
        for (const bool wishes : {true, false}) {
            SCOPED_TRACE(Text(Engine::EnumName(one.kind), wishes ? ", wished" : ""));
            StatesClub club(ThingOf(one.kind));
            auto& ana = club.Add("Ana", 0);
            auto& thing = club.Get<MovableActivity>("Thing");
            const int diamonds = club.Diamonds();
            if (wishes) club.Wish(ana, WishType::EAT);
            club.Hand(ana);
            EXPECT_TRUE(club.Playing(ana).starts_with(one.move)) << club.Playing(ana);
            float expected = wishes ? one.wished : one.otherwise;
            if (expected == oneMove) expected = ana.animationController->GetAnimationDuration();

            EXPECT_NEAR(club.While([&] { return club.Holds(ana); }), expected, 0.1);
            if (expected == kept) thing.TryToBreakTaker();
            EXPECT_NE(club.WalksWithin(ana, 7.2f), std::ranges::count(lingersAfter, one.kind) > 0);
            club.Run(1);
            EXPECT_EQ(club.Diamonds() - diamonds, wishes ? one.pays : 0);
            EXPECT_FALSE(ana.isHasBackgroundActivity);
            EXPECT_NEAR(thing.transform->Position().x, -8, 0.01);
            EXPECT_EQ(thing.indexDarg, 60);
        }
}

TEST(Items, LeaveHerWhereSheWasServedForHalfAMinuteAtMost) {
    for (const ActivityType kind : {FOOD, DRINK_SODA, BOOK, ICE_CREAM, REWARD, ITEM_ON_SHELF, TENNIS_BALL}) {
        SCOPED_TRACE(Engine::EnumName(kind));
        StatesClub club(ThingOf(kind));
        auto& ana = club.Add("Ana", 0);
        club.Hand(ana);
        club.While([&] { return club.Holds(ana); });
        EXPECT_FALSE(club.WalksWithin(ana, 19.5f));
        EXPECT_TRUE(club.WalksWithin(ana, 11));
    }
}

TEST(Items, KeepHerOnASeatForHalfAMinuteAtMost) {
    for (const TakerType seat : {TakerType::CHAIR, TakerType::PILLOW, TakerType::LONGUE})
        for (const ActivityType kind : {FOOD, DRINK_CUPS, POPCORN, ITEM_ON_SHELF})
            for (const bool wishes : {false, true}) {
                SCOPED_TRACE(Text(Engine::EnumName(kind), " on ", Engine::EnumName(seat)));
                StatesClub club(PlaceOf(seat) + "," + ThingOf(kind));
                auto& ana = club.Add("Ana", 0);
                club.Put(ana);
                if (wishes) club.Wish(ana, WishType::EAT);
                club.Hand(ana);
                club.While([&] { return club.Holds(ana); });
                EXPECT_NEAR(club.While([&] { return ana.IsOnTaker(); }, 40), 25, 5.1);
                EXPECT_TRUE(club.WalksWithin(ana, 4.2f));
            }
}

TEST(Items, ThatSheIsGivenOnHerWayToASeatLeaveItFree) {
    StatesClub club(PlaceOf(TakerType::ARMCHAIR, "", "Place", 8) + "," + ThingOf(DRINK_SODA));
    auto &ana = club.Add("Ana", -2), &ben = club.Add("Ben", -6);
    auto& seat = club.Get<ActivityTaker>("Place");
    const int diamonds = club.Diamonds();
    club.Wish(ana, WishType::EAT);
    ana.raycaster->activityRaycasted.Raise(seat);
    club.Run(1);
    EXPECT_TRUE(seat.isOccuped);
    club.Hand(ana);
    const float x = ana.transform->Position().x;
    EXPECT_FALSE(seat.isOccuped || ana.IsOnTaker());
    EXPECT_EQ(club.Playing(ana), "drinking_Lf_stay");
    club.Put(ben);
    EXPECT_TRUE(ben.IsOnTaker());
    club.While([&] { return club.Holds(ana); });
    EXPECT_EQ(club.Diamonds(), diamonds + 5);
    EXPECT_NEAR(ana.transform->Position().x, x, 0.01) << "she slides on";
    EXPECT_TRUE(club.WalksWithin(ana, 31));
}

TEST(Items, ForAGameComeAlongWhenSheIsCarried) {
    const std::pair<ActivityType, bool> cases[] = {{FOOT_BALL, true},  {BOWLING_BALL, true},
                                                   {SERF_BOARD, true}, {BOOK, false},
                                                   {RS_GUITAR, false}, {BALOON_ROPE, false}};
    for (const auto& [kind, comesAlong] : cases) {
        StatesClub club(ThingOf(kind));
        auto& ana = club.Add("Ana", 4);
        club.Hand(ana);
        club.Drag(club.Point(ana.transform->Position() + Vec3{0, 4}), club.Point({0, -2}));
        EXPECT_NEAR(ana.transform->Position().x, 0, 0.1);
        EXPECT_EQ(club.Holds(ana), comesAlong) << Engine::EnumName(kind);
    }
}

TEST(Items, PutOffHerWishesOnlyWhileSheHoldsThem) {
    for (const ActivityType kind : {BOWLING_BALL, BALOON_ROPE, SUB_BOARD}) {
        SCOPED_TRACE(Engine::EnumName(kind));
        StatesClub club(ThingOf(kind));
        auto& ana = club.Add("Ana", 0);
        club.Hand(ana);
        ASSERT_FALSE(ana.wishController->isCanWish);
        club.Get<MovableActivity>("Thing").TryToBreakTaker();
        EXPECT_TRUE(club.RunUntil([&] { return ana.wishController->isCanWish; }, 120));
    }
    StatesClub club(ThingOf(BOWLING_BALL));
    auto& ana = club.Add("Ana", 0);
    club.Wish(ana, WishType::TV);
    club.Hand(ana);
    club.Run(60);
    club.Get<MovableActivity>("Thing").TryToBreakTaker();
    EXPECT_NEAR(club.While([&] { return ana.wishController->IsHasWish(); }, 60), 40, 0.1);
}

TEST(Items, ThatSheGotForAWishAndOnlyStandsWithAreGivenBack) {
    struct Case {
        ActivityType kind;
        WishType wish;
        bool goesBack, wishesAgain;
    };
    const Case cases[] = {
        {BOWLING_BALL, WishType::TV, true, false}, {BOWLING_BALL, WishType::EAT, true, false},
        {SUB_BOARD, WishType::EAT, true, false},   {SUB_BOARD, WishType::TV, true, false},
        {SUB_BOARD, WishType::NONE, false, false}, {BALOON_ROPE, WishType::EAT, false, true}};
    for (const auto& [kind, wish, goesBack, wishesAgain] : cases) {
        SCOPED_TRACE(Text(Engine::EnumName(kind), " ", Engine::EnumName(wish)));
        StatesClub club(ThingOf(kind));
        auto& ana = club.Add("Ana", 0);
        club.Wish(ana, wish);
        club.Hand(ana);
        club.Run(89);
        ASSERT_TRUE(club.Holds(ana));
        club.Press(club.Point({9, 4}));
        club.Run(2);
        club.Release();
        EXPECT_EQ(club.Holds(ana), !goesBack);
        EXPECT_FALSE(ana.wishController->wishCompleted);
        if (wish != WishType::NONE) EXPECT_TRUE(ana.wishController->IsHasNoWish());
        if (wishesAgain) EXPECT_TRUE(club.RunUntil([&] { return ana.wishController->isCanWish; }, 30));
    }
}

TEST(Items, ThatSheLetsGoOfForWhatSheWishesForCostNoWish) {
    struct Case {
        ActivityType kind;
        bool wishedBefore;
    };
    for (const auto& [kind, wishedBefore] :
         {Case{FOOT_BALL, true}, Case{FOOT_BALL, false}, Case{RS_GUITAR, false}, Case{BALOON_ROPE, false}}) {
        SCOPED_TRACE(Text(Engine::EnumName(kind), wishedBefore ? ", given for her wish" : ""));
        StatesClub club(ThingOf(DRINK_SODA) + "," + ThingOf(kind, "", "Other", -5));
        auto& ana = club.Add("Ana", 0);
        club.Get<Activity>("Other").wishType = WishType::TV;
        const auto wish = [&] { ana.wishController->SetWishedActivity(club.Get<Activity>("Thing")); };
        if (wishedBefore) wish();
        club.Hand(ana, "Other");
        ASSERT_TRUE(club.Holds(ana));
        if (!wishedBefore) wish();
        const int diamonds = club.Diamonds();
        club.Hand(ana);
        club.Run(11);
        EXPECT_EQ(club.Diamonds(), diamonds + 5);
    }
}

TEST(Items, AreNotGivenBackWhileAFingerCarriesHer) {
    StatesClub club(ThingOf(FOOT_BALL));
    auto& ana = club.Add("Ana", 0);
    club.Wish(ana, WishType::TV);
    club.Hand(ana);
    club.Run(85);
    club.Press(club.Point(ana.transform->Position() + Vec3{0, 4}));
    club.Move(club.Point({0, 2}));
    club.Run(10);
    EXPECT_TRUE(club.Holds(ana));
    club.Release();
    club.Run(0.1);
    EXPECT_FALSE(club.Holds(ana));
}

/// Its end is far from her. She doesn't stop using it either.
TEST(Items, StayWithADollWhenTheyAreTappedAndLeaveHerWithAPull) {
    for (const ActivityType kind : {FOOT_BALL, SERF_BOARD, RS_TRUBA, DRINK_SODA, BALOON_ROPE}) {
        SCOPED_TRACE(Engine::EnumName(kind));
        StatesClub club(Text(R"("Thing": { "at": [-8, 3], "MovableActivity": { "activityType": ")",
                             Engine::EnumName(kind), R"(", "wishType": "EAT", "indexDarg": 60 },
                             "BoxCollider": { "size": [8, 1], "trigger": true } })"));
        auto& ana = club.Add("Ana", 0);
        club.Hand(ana);
        club.Wish(ana, WishType::TV);
        const auto end = [&] { return club.Point(club["Thing"].transform->ToWorld({3.5f, 0})); };
        int letGo = 0;
        PersonageTaker::onBreakActivity.Add(&ana, [&](ActivityType, PersonageController&) { ++letGo; });
        const Engine::StartedSounds sounds;
        for (int tap = 0; tap < 5; ++tap) {
            club.Tap(end());
            club.Run(0.2);
        }
        EXPECT_EQ(sounds.Count("FX"), 5) << "one for each tap";
        club.TapLong(end(), 0.6);
        club.Get<Engine::Camera>("Camera").halfHeight = 15; // as small as on a phone
        const Vec2 from = end().screen;
        club.Press(from);
        for (float way = 0; way < 7; way += 0.2f)
            club.Move(from + Vec2{way * Engine::Screen::pixelsPerMillimetre, 0});
        club.Release();
        EXPECT_TRUE(club.Holds(ana));
        EXPECT_EQ(letGo, 0);
        EXPECT_TRUE(ana.wishController->IsHasWish());
        club.Drag(end(), club.Point({9, 4}));
        EXPECT_FALSE(club.Holds(ana));
    }
}

TEST(Items, ThatADollLetsGoOfUnderTheFingerComeAlongOnceItPulls) {
    for (const bool isGone : {false, true}) {
        StatesClub club(ThingOf(FOOT_BALL));
        auto& ana = club.Add("Ana", 0);
        auto& ball = club.Get<MovableActivity>("Thing");
        club.Hand(ana);
        club.Press("Thing");
        ana.ResetActions();
        if (isGone) ana.Hide();
        club.Run(0.5);
        EXPECT_FALSE(ball.isThisObject);
        EXPECT_NEAR(ball.transform->Position().x, -8, 0.01) << "at home";
        club.Move(club.Point({5, 4}));
        EXPECT_LT(ball.transform->Position().x, 0) << "it comes after the finger";
        club.Run(0.2);
        EXPECT_NEAR(ball.transform->Position().x, 5, 0.01);
        club.Release();
        club.Run(0.5);
        EXPECT_NEAR(ball.transform->Position().x, -8, 0.01);
    }
}

/// As on a tablet that manages 20 frames a second.
TEST(Items, ArriveWithAFlingThatIsOverBeforeTheNextFrame) {
    StatesClub club(ThingOf(FOOT_BALL));
    auto &ana = club.Add("Ana", 0), &ben = club.Add("Ben", 6);
    club.Hand(ana);
    club.Press("Thing");
    const Vec2 to = club.On(ben).screen;
    Engine::Fingers::Move(1, to);
    Engine::Fingers::Release(1, to);
    club.Run(0.1);
    EXPECT_FALSE(club.Holds(ana));
    EXPECT_TRUE(club.Holds(ben));
}

TEST(Items, DoNotComeAlongWithAThumbFromUnderWhichSheHasCarriedThemOff) {
    StatesClub club(ThingOf(BALOON_ROPE));
    auto& ana = club.Add("Ana", 0);
    club.Hand(ana);
    ana.WalkAbout();
    const Vec2 thumb = Engine::Spot("Thing").screen;
    const float from = ana.transform->Position().x;
    club.Press(thumb);
    ASSERT_TRUE(club.RunUntil([&] { return std::abs(ana.transform->Position().x - from) > 4; }));
    for (float way = 0; way < 60; way += 5) club.Move(thumb + Vec2{0, way});
    EXPECT_TRUE(club.Holds(ana));
}

TEST(Items, ABoardThatIsTakenAndGivenBackIsPaidOnce) {
    StatesClub club(ThingOf(SERF_BOARD));
    auto& ana = club.Add("Ana", 0);
    const int diamonds = club.Diamonds();
    club.Wish(ana, WishType::EAT);
    for (int times = 0; times < 3; ++times) {
        club.Hand(ana);
        ASSERT_TRUE(club.Holds(ana));
        club.Get<MovableActivity>("Thing").TryToBreakTaker();
        club.Run(1);
    }
    EXPECT_EQ(club.Diamonds(), diamonds + 5);
}

TEST(Items, ThatSheGetsWhileTheBarOfAWishFillsAreHersWhenItIsFull) {
    StatesClub club(ThingOf(DRINK_SODA) + "," + ThingOf(RS_GUITAR, "", "Guitar", -5));
    auto& ana = club.Add("Ana", 0);
    const int diamonds = club.Diamonds();
    club.Wish(ana, WishType::EAT);
    club.Hand(ana);
    club.Run(2);
    club.Hand(ana, "Guitar");
    club.Run(12);
    EXPECT_TRUE(club.Holds(ana));
    EXPECT_EQ(club.Diamonds(), diamonds + 5);
    EXPECT_TRUE(club.RunUntil([&] { return !club.Holds(ana); }, 100)) << "or she would wish no more";
}

TEST(Items, ThatComeTooLateForAWishGoBackTooAndThePlayersOwnIdeasDoNot) {
    for (const bool isWished : {true, false}) {
        StatesClub club(ThingOf(BOWLING_BALL));
        auto& ana = club.Add("Ana", 0);
        club.Wish(ana, isWished ? WishType::EAT : WishType::TV);
        ASSERT_TRUE(club.RunUntil([&] { return ana.wishController->IsHasNoWish(); }, 41));
        club.Hand(ana);
        club.Run(100);
        EXPECT_EQ(club.Holds(ana), !isWished);
    }
}

TEST(Items, AreUsedAsHerSeatAllows) {
    struct Case {
        TakerType seat;
        ActivityType kind;
        const char* move;
    };
    const Case cases[] = {
        {TakerType::CHAIR, FOOD, "sit_chair_drinking_Lf"},
        {TakerType::LONGUE, DRINK_CUPS, "sit_on_deckchair_drinking_glass"},
        {TakerType::PILLOW, DRINK_FRESH, "sit_on_pillow_drinking_Rt"},
        {TakerType::PILLOW, POPCORN, "sits_eating_popcorn"},
        {TakerType::RECEPTION_CHAIR, PHONE, "sit_chair_talking_1_phone"},
    };
    for (const Case& one : cases) {
        SCOPED_TRACE(one.move);
        StatesClub club(PlaceOf(one.seat) + "," + ThingOf(one.kind));
        auto& ana = club.Add("Ana", 0);
        club.Put(ana);
        club.Hand(ana);
        EXPECT_EQ(club.Playing(ana), one.move);
        club.While([&] { return club.Holds(ana); });
        EXPECT_FALSE(club.WalksWithin(ana, 10)) << "she would walk off with the seat";
        EXPECT_TRUE(ana.IsOnTaker());
        club.TakeAway(ana);
        EXPECT_FALSE(club.Get<ActivityTaker>("Place").isOccuped);
    }
}

TEST(Items, DoNotStopHerWhenHerSeatSendsHerOffWithThem) {
    StatesClub club(PlaceOf(TakerType::ARMCHAIR) + "," + ThingOf(DRINK_CUPS));
    auto& ana = club.Add("Ana", 0);
    club.Wish(ana, WishType::TV);
    club.Put(ana);
    club.Run(2);
    club.Hand(ana);
    club.While([&] { return ana.IsOnTaker(); });
    EXPECT_TRUE(club.Holds(ana));
    EXPECT_TRUE(club.WalksWithin(ana, 4.2f));
}

TEST(Items, ForWhichSheGetsUpStayWithHer) {
    StatesClub club(PlaceOf(TakerType::RECEPTION_CHAIR) + "," + ThingOf(HOOP));
    auto& ana = club.Add("Ana", 0);
    const int diamonds = club.Diamonds();
    club.Put(ana);
    club.Wish(ana, WishType::EAT);
    club.Hand(ana);
    EXPECT_FALSE(ana.IsOnTaker());
    EXPECT_NEAR(club.While([&] { return club.Holds(ana); }), 10, 0.1);
    EXPECT_EQ(club.Diamonds(), diamonds + 5);
}

TEST(Items, ThatHerSeatRefusesAreHersOnceSheHasGotUpForThem) {
    StatesClub club(PlaceOf(TakerType::CHAIR) + "," + ThingOf(PHONE));
    auto& ana = club.Add("Ana", 0);
    const int diamonds = club.Diamonds();
    club.Put(ana);
    club.Wish(ana, WishType::EAT);
    club.Press("Thing");
    club.Move(club.On(ana));
    EXPECT_NEAR(club.While([&] { return ana.IsOnTaker(); }), 7, 0.2);
    club.Run(1);
    club.Release();
    EXPECT_TRUE(club.Holds(ana));
    club.Run(11);
    EXPECT_EQ(club.Diamonds(), diamonds + 5);
}

TEST(Items, AreAnnouncedOnceMoreForThoseWhoMustHearItLast) {
    StatesClub club(ThingOf(BOOK));
    auto& ana = club.Add("Ana", 0);
    std::string heard;
    const auto listen = [&](auto& event, char sign) {
        event.Add(&ana, [&heard, sign](ActivityType, PersonageController&) { heard += sign; });
    };
    listen(PersonageTaker::onSetActivityPosition, 'S');
    listen(PersonageTaker::onBreakActivityPosition, 'B');
    listen(PersonageTaker::onSetActivity, 's');
    listen(PersonageTaker::onBreakActivity, 'b');
    club.Hand(ana);
    club.Run(4);
    EXPECT_EQ(heard, "sSbB");
}

TEST(Items, GoBackToTheirOwnPlaceEvenIfItIsFull) {
    StatesClub club(ThingOf(BOOK) + R"(, "Stand": { "at": [3, 3], "ActivityTaker": {
        "activitiesTypes": ["BOOK"], "activitiesNotReplacable": ["BOOK"], "activityPosition": "." } })");
    auto& book = club.Get<MovableActivity>("Thing");
    book.startTaker = &club.Get<ActivityTaker>("Stand");
    book.startTaker->isOccuped = true;
    club.Drag("Thing", club.Point({0, 0}));
    EXPECT_EQ(book.currentTaker, book.startTaker);
}

TEST(Ride, ThatSheIsHandedBeginsAndEndsWhereItStands) {
    StatesClub club(ThingOf(GYROSCOOTER));
    auto& ana = club.Add("Ana", 6);
    club.Hand(ana);
    EXPECT_NEAR(ana.transform->Position().x, -8, 0.2);
    club.While([&] { return club.Playing(ana).ends_with("Forward"); });
    EXPECT_EQ(club.Playing(ana), "ride_hoverboard_cycleBack");
    EXPECT_GT(ana.transform->Position().x, -7);
    club.While([&] { return club.Holds(ana); });
    EXPECT_NEAR(ana.transform->Position().x, -9, 0.1);
}

TEST(BowlingBall, MakesHerAskForShoesOnTheLane) {
    for (const bool hasShoes : {false, true}) {
        StatesClub club(PlaceOf(TakerType::BOWLING_PLACE) + "," + ThingOf(BOWLING_BALL) + "," +
                        ThingOf(BOWLING_SHOES, "", "Shoes", -6));
        auto& ana = club.Add("Ana", 0);
        ana.activityComponent->currentTaker = &club.Get<ActivityTaker>("Place");
        if (hasShoes) club.Hand(ana, "Shoes");
        club.Hand(ana);
        EXPECT_EQ(ana.IsWishCloudShowed(), !hasShoes);
        EXPECT_EQ(ana.takerComponent->HeldActivities().size(), hasShoes ? 2u : 1u);
    }
}

TEST(Wig, ChangesHerHair) {
    constexpr auto hair = "front_hair/front_hair_aqua/front_hair_0_aqua";
    for (const Character who : {Character::Avatar, Character(0)}) {
        StatesClub club(
            ThingOf(WIG, Text(R"("WigController": { "outfitVariant": { "skinName": ")", hair, "\" } },")));
        auto& ana = club.Add("Ana", 0, Club::floorHeight, who);
        const auto worn = [&] { return ana.skinsController->Skin()->GetSkinNameInSlot(Slot::Hair); };
        const std::string before = worn();
        club.Hand(ana);
        EXPECT_EQ(worn() != before, who == Character::Avatar);
    }
}

constexpr auto dressStand = R"("Thing": { "at": [-8, 3], "BoxCollider": { "size": [1, 1], "trigger": true },
        "OutfitVariantGetter": {}, "SpriteRenderer": {},
        "OutfitVariantController": { "mannequinSkinItems": [{ "type": "Dress", "sprite": "." }] },
        "OutfitVariantActivity": { "activityType": "OUTFIT", "wishType": "NEW_OUTFIT", "controller": "." } })";

TEST(Outfit, IsHersForGood) {
    using Saved = Game::Scripts::SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;
    RealClub club(LocationType::SPORT_CLUB);
    auto& ana = club.Bring(-26);
    Engine::Scene::FromText("Stand", Text("{", dressStand, "}"), Engine::Scene::Mode::Add);
    club.Frame();
    const auto dress = club.Get<OutfitVariantController>("/Thing").GetVariantForPersonage().at(0).skinName;
    const std::string gift = "outfits/gold_disco"; // as a doll of an earlier version came in
    ana.skinsController->Equip(gift, ItemType::Dress);
    ana.skinsController->SaveSkin();
    const auto isSaved = [&] { return Engine::ToJson(Saved::Load()).find(dress) != std::string::npos; };
    ASSERT_FALSE(isSaved());
    ana.takerComponent->SetActivity(club.Get<MovableActivity>("/Thing"));
    EXPECT_TRUE(isSaved());
    EXPECT_TRUE(Engine::Preferences::Has("Content Item - " + gift)) << "she may put it on again for nothing";
}

TEST(Outfit, IsWornAndPaidAtOnceAndLeavesHerFree) {
    StatesClub club(dressStand);
    auto& ana = club.Add("Ana", 0);
    const int diamonds = club.Diamonds();
    const auto& mannequin = club.Get<OutfitVariantController>("Thing");
    const auto shown = [&] { return mannequin.GetVariantForPersonage().at(0).skinName; };
    const std::string dress = shown();
    ana.skinsController->Equip("null", ItemType::Dress);
    club.Wish(ana, WishType::NEW_OUTFIT);
    club.Hand(ana);
    EXPECT_EQ(ana.skinsController->Skin()->GetSkinNameInSlot(Slot::Dress), dress);
    EXPECT_NE(shown(), dress) << "the next doll gets the next one";
    EXPECT_EQ(club.Diamonds(), diamonds + 5);
    EXPECT_TRUE(ana.wishController->IsHasNoWish());
    EXPECT_FALSE(club.Holds(ana));
    club.TakeAway(ana);
    EXPECT_TRUE(club.WalksWithin(ana, 4.2f));
}

} // namespace Location
