#include "StatesClub.h"

#include "engine/draw/DrawOrder.h"
#include "location/life/wishes/FillIndicator.h"
#include "location/sounds/IPlayableSoundActivity.h"

namespace Location {

TEST(Order, OfItsOwnTakesADollBeforeOrBehindAllOnTheFloor) {
    StatesClub club(R"("Front": { "at": [0, -5], "picture": "props/gift", "GroundOrder": {} },
        "Back": { "at": [0, -3], "picture": "props/gift", "GroundOrder": {} },
        "Room": { "SortingGroup": { "order": -5000 }, "children": { "Wall": { "picture": "props/gift", "order": -1000 } } })");
    auto& ana = club.Add("Ana", 5);
    const auto body = ana.GetBelow<Engine::Renderer>();
    const std::pair<int, int> cases[] = {{0, 2}, {1, 3}, {-9, 1}, {-3010, 1}}; // her order, things behind her
    for (const auto& [order, behind] : cases) {
        ana.activityComponent->ChangeSortingOrder(order);
        club.Frame();
        int found = 0;
        for (const char* name : {"Front", "Back", "Wall"})
            found += Engine::DrawOrder::PlaceOf(club.Get<Engine::Renderer>(name)) <
                     Engine::DrawOrder::PlaceOf(*body);
        EXPECT_EQ(found, behind) << order;
    }
}

TEST(Thing, StaysWithinItsOwnBounds) {
    StatesClub club(ThingOf(ActivityType::BOOK));
    auto& thing = club.Get<MovableActivity>("Thing");
    const auto reach = [&] {
        club.Move(club.Point({8, 0}));
        return thing.transform->Position().x;
    };
    club.Frame();
    club.Press("Thing");
    thing.ChangeXmaxForTutorial(2);
    EXPECT_NEAR(reach(), 2, 0.01);
    thing.InitilizeLimitPositions();
    EXPECT_NEAR(reach(), 8, 0.01);
}

TEST(Doll, KeepsHerBodyShiftedAfterADrop) {
    StatesClub club("");
    auto& ana = club.Add("Ana", 3);
    ana.ChangeSkeletonRootPosition({0, 0.5f});
    club.TakeAway(ana);
    club.Run(1);
    EXPECT_NEAR(club["Body"].transform->LocalPosition().y, 0.5, 0.001);
}

TEST(Wish, TellsWhenItEndsAndItsCloudCanComeAgain) {
    StatesClub club(PlaceOf(TakerType::CHAIR));
    auto& wishes = *club.Add("Ana", 0).wishController;
    int freed = 0;
    wishes.wishedTakerFree.Add(&wishes, [&](ActivityTaker&) { ++freed; });
    wishes.SetWishedTaker(club.Get<ActivityTaker>("Place"));
    wishes.ShowWishCloud(WishType::TV);
    club.Run(1);
    wishes.EndWish();
    wishes.EndWish();
    club.Run(1);
    EXPECT_EQ(freed, 1);

    const auto picture = [&] { return club["Emoji"].GetBelow<Engine::SpriteRenderer>(); };
    EXPECT_FALSE(picture());
    wishes.ShowWishCloudAgain();
    club.Run(1);
    EXPECT_TRUE(picture());
}

TEST(FillIndicator, MapsBothWays) {
    Engine::Play game(R"({ "Level": { "FillIndicator": { "minX": -80, "maxX": 20 } } })");
    auto& level = game.Get<FillIndicator>("Level");
    float told = -1;
    level.onValueChanged.Add(&level, [&](float value) { told = value; });
    level.onValueRevert.Add(&level, [&](float value) { told = value; });
    level.NormalizeValue(-30);
    EXPECT_FLOAT_EQ(told, 0.5);
    level.NormalizeValue(-100);
    EXPECT_FLOAT_EQ(told, 0);
    level.NormalizedValue = 0.25;
    level.RevertValue();
    EXPECT_FLOAT_EQ(told, -55);
}

TEST(MusicMember, TellsOnAndOffInTurn) {
    struct Radio : IPlayableSoundActivity, Engine::Tracked {
        std::string told;
        void GiveWay() override {
            told += "stop ";
            SetPlayed(false, true);
        }
    } radio;
    radio.soundOn.Add(&radio, [&] { radio.told += "on "; });
    radio.soundOff.Add(&radio, [&] { radio.told += "off "; });
    radio.SetPlayed(true, true);
    radio.SetPlayed(true, true);
    radio.SetPlayed(false, false);
    radio.SetPlayed(false, true);
    EXPECT_EQ(radio.told, "on stop off ");
}

} // namespace Location
