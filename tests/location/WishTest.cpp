#include "StatesClub.h"

#include "location/core/doll/CabinetsPositionChecker.h"
#include "location/life/talk/EmojiReactionData.h"
#include "location/life/wishes/PersonageCloudController.h"
#include "location/life/wishes/PersonsWishesController.h"

namespace Location {

static std::string Place(const char* name, float x, const char* wish, const char* kind = "CHAIR") {
    return Text("\"", name, "\": { \"at\": [", x, ", 4], \"ActivityTaker\": { \"takerType\": \"", kind,
                "\", \"wishType\": \"", wish, "\", \"forAvatarUsed\": true } }");
}

/// A club with two zones that meet at 0.
class WishingClub : public Club {
public:
    explicit WishingClub(const std::string& things, int most = 3)
        : Club(Text(R"("Wishes": { "PersonsWishesController": { "wishesInerval": 1, "wishesMaxCount": )",
                    most, " } }, ", things)) {}

    /// She stands still, so that she stays in her zone.
    WishControl::PersonageWishController& Guest(const char* name, float x,
                                                Character who = Character::Avatar) {
        PersonageController& doll = Add(name, x, floorHeight, who);
        Engine::FromJson(R"({ "sceneCabinetsData": [
            { "cabinetType": "TENNIS", "posxMin": -20, "posxMax": 0 }, { "cabinetType": "HOOPS", "posxMin": 0, "posxMax": 20 } ] })",
                         *doll.cabinetPositionChecker);
        doll.cabinetPositionChecker->CheckFirstCabinetByPosition(doll.transform->Position());
        doll.movementController->isCanMove = false;
        return *doll.wishController;
    }
};

TEST(Wish, IsForWhatStandsInTheDollsZone) {
    WishingClub club(Place("Left", -5, "TV") + "," + Place("Right", 5, "SIT") + "," +
                     Place("Nothing", 6, "NONE"));
    auto& ana = club.Guest("Ana", 4);
    club.Run(3.5);
    EXPECT_TRUE(ana.IsHasNoWish()) << "she looks round first";
    club.Run(2);
    EXPECT_EQ(ana.wishedType, WishType::SIT);
    EXPECT_TRUE(ana.cloudController->IsShowed());

    club.Run(41); // nobody cares
    EXPECT_TRUE(ana.IsHasNoWish());
    EXPECT_FALSE(ana.cloudController->IsShowed());
    club.Run(130);
    EXPECT_TRUE(ana.IsHasNoWish()) << "never the same twice in a row";
    ana.lastWishedType = WishType::NONE;
    club.Run(2);
    EXPECT_EQ(ana.wishedType, WishType::SIT);
}

/// How many of five dolls get a wish for one thing?
TEST(Wish, KeepsItsLimits) {
    struct Case {
        std::string place;
        int mostAtOnce, expected;
    };
    const Case cases[] = {
        {Place("Seat", 5, "SIT"), 5, 5},
        {Place("Seat", 5, "SIT"), 2, 2},
        {Place("Bike", 5, "WANT_RIDE", "PINK_BIKE"), 5, 1}, // for one at a time
        {Place("Rug", 5, "SIT", "FLOOR"), 5, 0},
        {Place("Seat", -5, "SIT"), 5, 0}, // of the other zone
    };
    for (const Case& one : cases) {
        WishingClub club(one.place, one.mostAtOnce);
        std::vector<WishControl::PersonageWishController*> dolls;
        for (const char* name : {"Ana", "Eva", "Ida", "Mia", "Zoe"})
            dolls.push_back(&club.Guest(name, 1.5f + float(dolls.size())));
        club.Run(30);
        EXPECT_EQ(std::ranges::count_if(dolls, [](auto* doll) { return doll->IsHasWish(); }), one.expected)
            << one.place << ", at most " << one.mostAtOnce;
    }
}

/// She wishes to sit, on the chair at 5; another place at -7 is for TV. A finger carries her over these
/// points.
TEST(Wish, EndsOnlyIfSheIsLetGoInAnotherZoneAndNotWhereSheWishesToBe) {
    const Vec2 seat{5, -2.5f}, tv{-7, -2.5f}, floor{2, -2}, otherFloor{-3, -2};
    struct Way {
        WishType wish;
        std::vector<Vec2> over;
        bool wishesOn, pays;
    };
    const Way ways[] = {
        {WishType::SIT, {seat}, false, true},
        {WishType::SIT, {otherFloor, seat}, false, true},
        {WishType::SIT, {otherFloor, floor}, true, false},
        {WishType::SIT, {otherFloor}, false, false},
        {WishType::SIT, {tv}, false, false},
        {WishType::TV, {tv}, false, true},
    };
    for (const Way& way : ways) {
        SCOPED_TRACE(&way - ways);
        WishingClub club(chair + (", " + PlaceOf(TakerType::ARMCHAIR, "", "Tv", -7)));
        auto& ana = club.Guest("Ana", 3);
        ana.SetWishedTaker(club.Get<ActivityTaker>(way.wish == WishType::SIT ? "Chair" : "Tv"));
        const int diamonds = club.Diamonds();
        club.Press(club.On(*ana.personageController));
        for (const Vec2 point : way.over) club.Move(club.Point(point));
        club.Release();
        EXPECT_EQ(ana.IsHasWish(), way.wishesOn);
        EXPECT_EQ(club.RunUntil([&] { return club.Diamonds() == diamonds + 5; }, 16), way.pays);
    }
}

TEST(Wish, NeitherComesNorGoesWhileAFingerCarriesHer) {
    WishingClub club(Place("Seat", 5, "SIT"));
    auto& ana = club.Guest("Ana", 4);
    const auto carry = [&](double seconds) {
        club.Press(club.On(*ana.personageController));
        club.Move(club.Point({2, 1}));
        club.Move(club.Point({2, -1}));
        club.Run(seconds);
    };
    carry(8);
    EXPECT_TRUE(ana.IsHasNoWish());
    club.Release();
    ASSERT_TRUE(club.RunUntil([&] { return ana.IsHasWish(); }, 2));
    club.Run(39);
    carry(3);
    EXPECT_TRUE(ana.IsHasWish());
    club.Release();
    club.Run(0.1);
    EXPECT_TRUE(ana.IsHasNoWish());
}

/// It would end there before a child has seen what it is.
TEST(Wish, DoesNotComeJustBeforeABorder) {
    for (const float to : {-15.f, 15.f}) {
        WishingClub club(Place("Seat", 9, "SIT"));
        auto& ana = club.Guest("Ana", 6);
        ana.personageController->movementController->isCanMove = true;
        ana.personageController->movementController->StartRandomMoving({to, Club::floorHeight});
        EXPECT_EQ(club.RunUntil([&] { return ana.IsHasWish(); }, 5), to > 0);
    }
}

/// There, or as she gets up again, it would end as soon.
TEST(Wish, DoesNotComeWhileSheTriesAPlaceByHerself) {
    for (const TakerType kind : {TakerType::CHAIR, TakerType::STEP}) {
        SCOPED_TRACE(Engine::EnumName(kind));
        WishingClub club(PlaceOf(kind, "", "Place", 9) + "," + Place("Seat", 3, "SIT"));
        auto& ana = club.Guest("Ana", 1);
        ana.personageController->movementController->isCanMove = true;
        ana.personageController->raycaster->activityRaycasted.Raise(club.Get<ActivityTaker>("Place"));
        EXPECT_FALSE(club.RunUntil([&] { return ana.IsHasWish(); }, 6.9));
    }
}

TEST(Wish, DoesNotComeOnHerLastStepsToAPlaceEither) {
    WishingClub club(PlaceOf(TakerType::STEP, "", "Place", 5));
    PersonageController& ana = *club.Guest("Ana", 1).personageController;
    ana.movementController->isCanMove = true;
    ana.raycaster->activityRaycasted.Raise(club.Get<ActivityTaker>("Place"));
    EXPECT_TRUE(club.RunUntil([&] { return !ana.IsOnWayToPlace(); }));
    EXPECT_TRUE(ana.IsOnTaker());
}

TEST(Wish, ThatIsPutOffKeepsNobodyElseFromWishing) {
    WishingClub club(Place("Seat", 5, "SIT") + "," + ThingOf(ActivityType::FOOT_BALL), 1);
    auto &ana = club.Guest("Ana", 4), &eva = club.Guest("Eva", 8);
    ana.SetWishedTaker(club.Get<ActivityTaker>("Seat"));
    ana.personageController->takerComponent->SetActivity(club.Get<MovableActivity>("Thing"));
    EXPECT_TRUE(club.RunUntil([&] { return eva.IsHasWish(); }, 10));
    EXPECT_TRUE(ana.IsHasWish());
}

TEST(Wish, ComesAsSoonThoughSheTriesPlacesMeanwhile) {
    StatesClub club(PlaceOf(TakerType::STEP));
    auto& ana = club.Add("Ana", 0);
    ana.wishController->SetWishedTaker(club.Get<ActivityTaker>("Place"));
    ana.wishController->EndWish();
    ASSERT_FALSE(ana.wishController->isCanWish);
    for (int visit = 0; visit < 3; ++visit) {
        club.Put(ana);
        ASSERT_TRUE(ana.IsOnTaker());
        club.Run(40);
    }
    EXPECT_TRUE(ana.wishController->isCanWish);
}

TEST(Wish, OutlastsABorderWhileAFingerCarriesSomething) {
    WishingClub club(chair + (", " + std::string(soda)));
    auto& ana = club.Guest("Ana", 4);
    for (const bool isCarrying : {true, false}) {
        ana.SetWishedActivity(club.Get<Activity>("Soda"));
        if (isCarrying) club.Press("Soda");
        ana.personageController->cabinetPositionChecker->cabinetChanged.Raise(CabinetType::TENNIS);
        EXPECT_EQ(ana.IsHasWish(), isCarrying);
        club.Release();
    }
}

TEST(Wish, OutlastsHerSeatWhileAFingerCarriesSomething) {
    WishingClub club(chair + (", " + std::string(soda)));
    auto& ana = club.Guest("Ana", 4);
    for (const bool isCarrying : {true, false}) {
        ana.personageController->goOnTakerFromRaycast = true;
        club.Get<ActivityTaker>("Chair").SetActivity(*ana.personageController->activityComponent);
        ASSERT_TRUE(ana.personageController->IsOnTaker());
        ana.SetWishedActivity(club.Get<Activity>("Soda"));
        if (isCarrying) club.Press("Soda");
        ana.personageController->LeaveTaker();
        EXPECT_EQ(ana.IsHasWish(), isCarrying);
        club.Release();
    }
}

TEST(Wish, IsNotForWhatAnotherDollWearsUnderHerBall) {
    WishingClub club(R"("Shoes": { "at": [5, 3], "MovableActivity": {
        "activityType": "BOWLING_SHOES", "wishType": "SPORTS_BOOTS", "forAvatarUsed": true, "cabinetType": "HOOPS" } },)" +
                     ThingOf(ActivityType::BOWLING_BALL));
    auto &ana = club.Guest("Ana", 4), &eva = club.Guest("Eva", 8);
    for (const char* thing : {"Shoes", "Thing"})
        ana.personageController->takerComponent->SetActivity(club.Get<MovableActivity>(thing));
    club.Run(8);
    EXPECT_TRUE(eva.IsHasNoWish());
    ana.personageController->BreakAllActivities();
    ana.isCanWish = false;
    EXPECT_TRUE(club.RunUntil([&] { return eva.IsHasWish(); }));
}

TEST(Wish, CanBeOrdered) {
    WishingClub club(Place("Lane", -5, "PLAY_BOWLING"));
    auto& ana = club.Guest("Ana", 4);
    ana.isCanWish = false;
    club.Get<PersonsWishesController>("Wishes").GenerateWishForCurrentDoll(
        *ana.personageController, EmojiDialogue::WishesTypes::Taker, WishType::PLAY_BOWLING, 1);
    club.Run(0.9);
    EXPECT_TRUE(ana.IsHasNoWish());
    club.Run(0.2);
    EXPECT_EQ(ana.wishedType, WishType::PLAY_BOWLING);
}

TEST(Wish, StartingOverDropsWhatWasOrderedAndWaitsAgain) {
    WishingClub club(Place("Lane", 5, "PLAY_BOWLING"));
    auto& ana = club.Guest("Ana", 4);
    auto& wishes = club.Get<PersonsWishesController>("Wishes");
    wishes.GenerateWishForCurrentDoll(*ana.personageController, EmojiDialogue::WishesTypes::Taker,
                                      WishType::PLAY_BOWLING, 3);
    club.Run(2);
    wishes.OnMasterBallController_open(0);
    club.Run(2.9);
    EXPECT_TRUE(ana.IsHasNoWish());
    EXPECT_TRUE(club.RunUntil([&] { return ana.IsHasWish(); }));
}

TEST(Wish, HasAPicture) {
    Club club("");
    for (const auto& [name, number] : Engine::EnumNamesOf<WishType>().names) {
        if (WishType(number) == WishType::NONE) continue;
        const auto emoji = EmojiLoader::GetEmojiReactions(ReactionsTypes::Wishes, {WishType(number)}).front();
        EXPECT_TRUE(emoji && emoji->Reaction == WishType(number) && emoji->Sprites.size() == 1) << name;
    }
    EXPECT_EQ(Log::Counted().warnings, 0);
}

} // namespace Location
