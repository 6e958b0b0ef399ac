#include "Club.h"

#include "engine/draw/SpriteRenderer.h"
#include "foundation/economy/ContentItem.h"
#include "foundation/economy/PurchasedItemsGetter.h"
#include "location/life/things/outfits/OutfitVariantActivity.h"
#include "location/life/things/places/AItemPlayable.h"
#include "location/life/things/shelves/Shelves.h"
#include "location/life/things/switches/Speakers.h"
#include "location/life/things/water/LegOpacity.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

using Engine::SpriteRenderer;

constexpr auto touchable = R"("BoxCollider": { "size": [1, 1], "trigger": true })";

static std::string Item(std::string_view name, float x, std::string_view type, std::string_view kind) {
    return Text("\"", name, "\": { \"at\": [", x, ", 2], \"picture\": \"props/gift\", \"", type,
                "\": { \"indexDarg\": 60, \"activityType\": \"", kind, "\" }, ", touchable, " }");
}

/// Hands that hold on until something is taken away.
static const std::string hands =
    Text(R"("Hands": { "at": [-6, -2], "ActivityTaker": { "takerType": "PERSONAGE",
    "activitiesTypes": ["FOOD", "DRINK_SODA", "BACKGROUND_ITEM", "BOOK", "ITEM_ON_SHELF", "OUTFIT"], "activityPosition": "Palm" }, )",
         touchable, R"(, "children": { "Palm": {} } })");

static float Away(Object& thing, Vec2 from) { return Distance(Vec2(thing.transform->Position()), from); }
static bool IsSeen(Object& thing) { return thing.Get<SpriteRenderer>()->IsEnabled(); }

TEST(Item, IsSeenAndHeardInHandsAsItsKindSaysAndComesBack) {
    struct Case {
        const char *type, *kind;
        bool seenHeld, heard, seenAtHome;
    };
    const Case cases[] = {{"DrinkActivity", "DRINK_SODA", false, true, true},
                          {"FoodActivity", "FOOD", true, true, true},
                          {"FoodManyActivity", "FOOD", true, true, false},
                          {"BackgroundItemActivity", "BACKGROUND_ITEM", true, false, true},
                          {"BookActivity", "BOOK", false, false, false},
                          {"RewardActivity", "ITEM_ON_SHELF", false, false, true}};
    for (const Case& one : cases) {
        SCOPED_TRACE(one.type);
        Club club(Text(hands, ",", Item("It", 3, one.type, one.kind)));
        const ActivityType kind = club.Get<Activity>("It").activityType;
        club.Drag("It", "Hands");
        EXPECT_LT(Away(club["It"], {-6, -2}), 0.01f);
        EXPECT_EQ(IsSeen(club["It"]), one.seenHeld);
        EXPECT_EQ(bool(LocationSounds::GetActivitySound(kind)), one.heard);
        club.Get<ActivityTaker>("Hands").ResetAllActivities();
        club.Run(0.5);
        EXPECT_LT(Away(club["It"], {3, 2}), 0.01f);
        EXPECT_EQ(IsSeen(club["It"]), one.seenAtHome);
        EXPECT_FALSE(LocationSounds::GetActivitySound(kind));
        club.Press("It");
        EXPECT_TRUE(club.Get<MovableActivity>("It").isThisObject);
        EXPECT_TRUE(IsSeen(club["It"]));
        club.Release();
    }
}

TEST(Item, FoodThatIsCaughtOnItsWayHomeIsSeen) {
    Club club(Text(hands, ",", Item("It", 3, "FoodActivity", "FOOD")));
    club.Drag("It", "Hands");
    club.Get<ActivityTaker>("Hands").ResetAllActivities();
    ASSERT_FALSE(IsSeen(club["It"]));
    club.Press("It");
    club.Run(0.5);
    ASSERT_TRUE(club.Get<MovableActivity>("It").isThisObject);
    EXPECT_TRUE(IsSeen(club["It"]));
    club.Release();
}

// ---- a shelf ----

/// Slots A, B and C at x 0, 2 and 4, with the toys 1, 2 and 3.
class Shelf : public testing::Test {
protected:
    std::string Row() {
        club.Run(0.5);
        std::string row;
        for (const char* name : {"A", "B", "C"}) {
            const Ref<Object> item = club.Get<ItemPosition>(name).Item;
            const bool liesThere = item && Away(*item, club[name].transform->Position()) < 0.01f;
            row += !item ? "-" : liesThere ? item->name : Text("(", item->name, ")");
        }
        return row;
    }

    Club club{Text(hands, ",", Item("1", 0, "ItemShelfActivity", "ITEM_ON_SHELF"), ",",
                   Item("2", 2, "ItemShelfActivity", "ITEM_ON_SHELF"), ",",
                   Item("3", 4, "ItemShelfActivity", "ITEM_ON_SHELF"), ",",
                   Item("Stranger", 9, "ItemShelfActivity", "ITEM_ON_SHELF"), R"(,
        "Shelf": { "at": [2, 2], "BoxCollider": { "size": [7, 2], "trigger": true },
            "ShelfItemsHolderTaker": { "takerType": "ITEMS_ON_SHELF_HOLDER", "activitiesTypes": ["ITEM_ON_SHELF"], "holderController": "." },
            "ShelfItemsHolderController": { "takerComponent": ".", "itemsHolder": ".", "posesHolder": "Slots", "coll": ["."] },
            "children": { "Slots": { "children": {
                "A": { "at": [-2, 0], "ItemPosition": { "Item": "/1" } },
                "B": { "ItemPosition": { "Item": "/2" } },
                "C": { "at": [2, 0], "ItemPosition": { "Item": "/3" } } } } } })")};
};

TEST_F(Shelf, SwapsWhatIsDroppedWithWhatLiesNearest) {
    club.Drag("1", club.Point({4.6f, 2.3f}));
    EXPECT_EQ(Row(), "321");
    club.Drag("2", club.Point({2.7f, 2.5f}));
    EXPECT_EQ(Row(), "321");
    club.Drag("Stranger", "B");
    EXPECT_EQ(Row(), "321");
    EXPECT_LT(Away(club["Stranger"], {9, 2}), 0.01f);
    club.Drag("3", club.Point({0, -4}));
    EXPECT_EQ(Row(), "321") << "its new slot is its home";
}

TEST_F(Shelf, FillsItsFirstGapWithWhatHasToMakeRoom) {
    club.Frame();
    club.Get<SlotHolder>("Shelf").FreePosition(club["2"]);
    club.Drag("2", "C");
    EXPECT_EQ(Row(), "132");
}

TEST_F(Shelf, LeavesASlotToWhatIsOnItsWayThere) {
    club.Drag("1", "C");
    club["2"].transform->SetPosition({0, 2});
    club.Get<SlotHolder>("Shelf").OnDrop(club.Get<Activity>("2"));
    EXPECT_EQ(Row(), "321");
}

TEST_F(Shelf, NeverPullsAThingOutOfAHand) {
    club.Drag("3", "Hands");
    club.Drag("1", "C");
    EXPECT_EQ(Row(), "(3)21");
    EXPECT_LT(Away(club["3"], {-6, -2}), 0.01f);
    club.Get<ActivityTaker>("Hands").ResetAllActivities();
    EXPECT_EQ(Row(), "321");
}

// ---- what is tapped ----

TEST(Speakers, TakeTurnsWithEachOtherAndTheBackgroundMusic) {
    const auto speaker = [](const char* name, float x, const char* type, int tune) {
        return Text("\"", name, "\": { \"at\": [", x, ", 0], \"", type, "\": { \"idSoundType\": ", tune,
                    R"(, "playableSound": ".", "speakersSound": "." }, "PlayableSound": { "state": "." },
                    "SpeakersSound": { "activityComponent": "." }, )",
                    touchable, "}");
    };
    Club club(
        Text(speaker("Box", -3, "SpeakerActivity", 0), ",", speaker("Stage", 3, "StageActivity", 1), R"(,
        "Music": { "PlaySoundComponent": { "Sounds": ["sport"], "loop": true, "streamGroup": "MUSIC" },
                   "PlayableSoundsController": { "playSoundComponent": "." } })"));
    const auto heard = [&] {
        return Text(club.Get<Game::Scripts::Components::PlaySoundComponent>("Music").PlayingSound ? "music"
                                                                                                  : "",
                    LocationSounds::GetActivitySound(ActivityType::SPEAKERS, 0) ? "box" : "",
                    LocationSounds::GetActivitySound(ActivityType::SPEAKERS, 1) ? "stage" : "");
    };
    club.Frame();
    EXPECT_EQ(heard(), "music");
    const std::pair<const char*, const char*> taps[] = {{"Box", "box"},     {"Stage", "stage"},
                                                        {"Box", "box"},     {"Box", "music"},
                                                        {"Stage", "stage"}, {"Stage", "music"}};
    for (const auto& [tapped, expected] : taps) {
        club.Tap(tapped);
        EXPECT_EQ(heard(), expected) << "after a tap on " << tapped;
    }
}

TEST(Television, GoesOnWithTheNextPictureAndNeedsNone) {
    const auto tv = [](const char* pictures) {
        return Text(R"("TV": { "SpriteRenderer": {}, "TVActivity": { "tvController": "." },
            "TVController": { "TVPicture": ".", "pictures": [)",
                    pictures, "] }, ", touchable, "}");
    };
    {
        Club club(tv(R"("effects/star", "effects/heart", "effects/note")"));
        const auto& screen = club.Get<SpriteRenderer>("TV");
        club.Tap("TV");
        club.Run(2.1);
        EXPECT_EQ(screen.sprite->Name(), "heart");
        club.Tap("TV");
        club.Run(3);
        EXPECT_FALSE(screen.IsEnabled());
        club.Tap("TV");
        EXPECT_EQ(screen.sprite->Name(), "note");
        club.Run(2.1);
        EXPECT_EQ(screen.sprite->Name(), "star");
    }
    Club club(tv(""));
    club.Tap("TV");
    club.Run(3);
    EXPECT_FALSE(club.Get<SpriteRenderer>("TV").sprite);
}

TEST(Field, ShowsTheFirstMomentOfItsSequenceAgain) {
    Club club(
        R"("Field": { "AuthoredSequence": {}, "AItemPlayable": { "playableDirector": ".", "playableAssets": ["Room"] },
        "children": { "One": { "picture": "room/cloud" }, "Two": { "picture": "room/cloud" } } })");
    auto& field = club.Get<AItemPlayable>("Field");
    std::vector<float> seen;
    const auto look = [&] { seen.push_back(club["Two"].transform->Position().x); };
    field.playingStopped.Add(&field, look);
    field.playingReloaded.Add(&field, look);
    field.SetRandomPlayable();
    field.StartPlay();
    const float first = club["Two"].transform->Position().x;
    club.Run(5);
    club.Get<Engine::AuthoredSequence>("Field").Stop();
    ASSERT_EQ(seen.size(), 2u);
    EXPECT_NE(seen[0], first);
    EXPECT_EQ(seen[1], first);
}

// ---- surfaces and water ----

TEST(Surface, DrawsWhatLiesLowerInFront) {
    Club club(
        R"("Top": { "SurfaceSortOrder": {}, "children": { "A": { "at": [0, 2] }, "B": { "at": [0, 1] }, "C": { "at": [0, 3] } } })");
    const auto order = [&] {
        club.Frame();
        return Text(club["A"].SiblingIndex(), club["B"].SiblingIndex(), club["C"].SiblingIndex());
    };
    EXPECT_EQ(order(), "120");
    club["B"].transform->SetY(4);
    EXPECT_EQ(order(), "201");
}

TEST(Water, LendsItsLookToWhatDipsIn) {
    Club club(Text(
        R"("Pool": { "tag": "Water", "WaterArea": { "waterProperties": "." }, "WaterPropertyBlockSetter": { "waterHeight": 0.5 }, )",
        touchable,
        R"(}, "Duck": { "at": [4, 0], "picture": "props/gift", "SpriteRenderer": { "values": { "own": 2 } },
                   "WaterMaterialSwitcher": { "renderer": ".", "waterMaterial": "Water" }, )",
        touchable, "}"));
    const auto& duck = club.Get<SpriteRenderer>("Duck");
    club.Run(0.1);
    duck.transform->SetX(0);
    club.Run(0.1);
    EXPECT_TRUE(duck.material);
    EXPECT_EQ(duck.values.GetFloat("_WaterHeight"), 0.5f);
    duck.transform->SetX(4);
    club.Run(0.1);
    EXPECT_FALSE(duck.material);
    EXPECT_EQ(duck.values.GetFloat("own"), 2);
}

TEST(Water, FadesLegsUntilSheIsOut) {
    Club club(R"("Ana": { "WorldSkeleton": { "data": "doll" },
        "LegOpacity": { "animation": ".", "legPart": ["tail", "shin_l"] } })");
    const Engine::Skeleton& body = club.Get<Engine::SkeletonPlayer>("Ana").GetSkeleton();
    const auto alphas = [&] {
        return Vec2(body.SlotColor(body.GetRig().FindSlot("thigh_r")).a,
                    body.SlotColor(body.GetRig().FindSlot("shin_l")).a);
    };
    club.Get<LegOpacity>("Ana").Init();
    club.Run(0.1);
    EXPECT_EQ(alphas(), Vec2(0.5f, 0.2f));
    club.Get<LegOpacity>("Ana").Show();
    EXPECT_EQ(alphas(), Vec2(1, 1));
}

// ---- a mannequin ----

TEST(Mannequin, KeepsItsPictureInAClubWithoutOutfits) {
    Club club(R"("Outfit": { "picture": "props/gift",
        "OutfitVariantController": { "mannequinSkinItems": [{ "type": "Dress", "sprite": "." }] } })");
    club.Frame();
    EXPECT_EQ(club.Get<SpriteRenderer>("Outfit").sprite->Name(), "gift");
}

TEST(Mannequin, ShowsAllThatIsOwnedInTurnAndGivesWhatItShowed) {
    Club club(Text(hands, R"(, "Getter": { "OutfitVariantGetter": {} },
        "Outfit": { "at": [3, 2], "SpriteRenderer": {}, "OutfitVariantActivity": { "activityType": "OUTFIT", "controller": "." },
            "OutfitVariantController": { "mannequinSkinItems": [{ "type": "Dress", "sprite": "." }, { "type": "Lips", "sprite": "." }] }, )",
                   touchable, "}"));
    auto& mannequin = club.Get<OutfitVariantController>("Outfit");
    const auto& shown = club.Get<SpriteRenderer>("Outfit").sprite;
    const auto owned = Common::PurchasedItemsGetter::GetPurchasedOrFreeContentList(ItemType::Dress);
    ASSERT_GT(owned.size(), 1u);
    club.Frame();
    for (size_t turn = 0; turn <= owned.size(); ++turn) {
        const auto expected = owned[turn % owned.size()]->Get<Common::ContentItem>()->MainImage();
        club.Drag("Outfit", club.Point({0, 4}));
        club.Run(0.3);
        EXPECT_EQ(shown, expected) << "dropped on nothing, it stays";
        club.Drag("Outfit", "Hands");
        ASSERT_EQ(mannequin.GetVariantForPersonage().size(), 1u);
        EXPECT_EQ(mannequin.GetVariantForPersonage()[0].sprite, expected);
        EXPECT_LT(Away(club["Outfit"], {3, 2}), 0.01f);
        mannequin.GetRandomOutfitsForAvatar();
        club.Run(0.3);
    }
}

} // namespace Location
