#include "Shopper.h"
#include "characters/closet/SkinItemButton.h"
#include "characters/looks/SkinController.h"
#include "foundation/economy/PurchasedItemsGetter.h"
#include "foundation/records/SaveSystem.h"
#include "location/life/rewards/shop/OutfitGenerator.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::WaterClub {
namespace {

using Common::PurchasedItemsGetter;
using ::Game::Scripts::SaveModule::SaveSystem;

constexpr const char *recordKey = "ActivitiesData_WATER_CLUB", *diamondsKey = "ResourceCount-Diamonds";
const std::string sandal = "shoes/blue_sandal", captain = "outfits/red_captain";

struct Shop : ClubWithoutWishes, Shopper {
    explicit Shop(Engine::Opening opening = {})
        : ClubWithoutWishes(LocationType::WATER_CLUB, std::move(opening)),
          Shopper(static_cast<RealClub&>(*this)) {
        LookAt(At("Carousel").transform->Position());
    }

    static Ref<Activity> On(const std::string& place) {
        return At(place).Get<ActivityTaker>()->TryToFindActivity();
    }
    static float DomeHeight() { return At("Carousel/Dome/Glass").transform->LocalPosition().y; }

    /// Where a capsule is seen, whether fingers find it or not.
    void TapAbove(Sought foot) {
        Tap(Vec2(Engine::Camera::Main()->WorldToScreen(foot.Find()->transform->ToWorld({0, 1}))));
    }
    /// Something that now lies in the middle capsule.
    Item Buy() {
        const Item item = Find(true);
        Run(1.2); // what comes out of a capsule is not bought by the taps that open it
        Touch(item);
        return item;
    }
    /// Lets go of it over the lawn behind the carousel.
    void DropOnNothing(Sought thing) {
        CarryTo(thing, Vec2(At("Carousel/RightArrow").transform->Position()) + Vec2{0, 2.6f});
        Run(1);
    }
};

/// "skin@id" of each saved thing.
std::vector<std::string> Saved() {
    std::vector<std::string> all;
    const auto record = SaveSystem::ActivitiesDataSaveSystem::LoadData(LocationType::WATER_CLUB);
    for (const auto& data : record.ActivitiesData) all.push_back(Text(data->Skin(), "@", data->TakerIndex()));
    return all;
}

std::string Entry(int id, const std::string& skin, ItemType kind = ItemType::Shoes,
                  TakerType place = TakerType::SHOP_SHELF) {
    return Text(R"({"takerIndex":)", id, R"(,"skin":")", skin, R"(","itemType":)", int(kind),
                R"(,"takerType":)", int(place), "}");
}
Engine::Opening With(const std::string& entries) {
    return {.store = {{recordKey, R"({"ActivitiesData":[)" + entries + "]}"}}};
}
std::string SkinOf(const Ref<Activity>& item) {
    return item ? item->Get<OutfitShopController>()->SkinName() : "";
}

// ---- the carousel ----

TEST(Carousel, StepsOnceAtATimeAndOnlyTheMiddleCapsuleOpens) {
    for (const std::string side : {"Left", "Right"}) {
        Shop shop;
        const auto before = shop.Capsules();
        ASSERT_EQ(before.size(), 3u);
        const Engine::Spot arrow = shop.InView(shop.At("Carousel/" + side + "Arrow"));
        shop.Tap(arrow);
        EXPECT_TRUE(shop.IsHeard("SFX_next_VUB_fizzet_button_click") &&
                    shop.IsHeard("SFX_door_1_open_close"));
        shop.Tap(arrow);
        shop.Run(1.5);
        const auto after = shop.Capsules();
        ASSERT_EQ(after.size(), 3u);
        EXPECT_EQ(after[1], before[side == "Left" ? 2 : 0]);
        EXPECT_FALSE(before[side == "Left" ? 0 : 2]);
        for (const int i : {0, 2, 1}) shop.TapAbove(after[size_t(i)]);
        EXPECT_TRUE(shop.IsHeard("SFX_VUB_fizzet_open"));
        shop.TapAbove(after[1]);
        EXPECT_TRUE(!after[0]->IsOpened() && after[1]->IsOpened() && !after[2]->IsOpened());
        EXPECT_EQ(shop.At("Carousel").GetAllBelow<OutfitShopController>(true).size(), 1u);
    }
}

TEST(Carousel, EachTapMovesTheDomeAlsoAfterAnArrowHasLiftedIt) {
    Shop shop;
    const auto tapDome = [&] {
        shop.Touch(shop.At("Carousel/Dome/Glass"));
        shop.Run(0.5);
        return shop.DomeHeight();
    };
    EXPECT_FLOAT_EQ(tapDome(), 3.47f);
    EXPECT_FLOAT_EQ(tapDome(), 0);
    shop.Turn("Left");
    EXPECT_FLOAT_EQ(shop.DomeHeight(), 3.47f);
    EXPECT_FLOAT_EQ(tapDome(), 0);
}

TEST(Carousel, WhatIsBoughtBurstsOpenAndWhatIsTooDearShakesSoftly) {
    Shop shop({.store = {{diamondsKey, 5}}});
    const Item item = shop.Find(true);
    const auto tilt = [](const Object& thing) { return std::abs(thing.transform->LocalAngles().z); };
    const Object& counter = *World::FindObject("/Club/Diamonds/Counter");
    shop.Run(1.2); // what comes out of a capsule is not bought by the taps that open it
    shop.Touch(item);
    shop.Run(0.06);
    EXPECT_GT(std::min(tilt(*item->object), tilt(counter)), 1);
    shop.Run(1);
    EXPECT_EQ(tilt(*item->object) + tilt(counter), 0);
    EXPECT_FALSE(item->object->Find("Stars"));
    GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds)->SetCount(100);
    shop.Touch(item);
    EXPECT_TRUE(item->object->Find("Stars"));
    shop.Run(1);
}

TEST(Carousel, TheFirstTapOpensACapsuleAndFurtherOnesBuyNothing) {
    for (const double pause : {0.15, 0.4, 0.9})
        for (int seed = 1; seed <= 4; ++seed) {
            Shop shop({.store = {{diamondsKey, 500}}, .seed = seed});
            const auto capsule = shop.Capsules()[1];
            for (int tap = 1; tap <= 8; ++tap) {
                shop.TapAbove(capsule);
                shop.Run(pause);
                EXPECT_TRUE(capsule->IsOpened());
            }
            EXPECT_EQ(shop.Diamonds(), 500);
        }
}

TEST(Carousel, TapsThatOpenACapsuleBuyNothingInside) {
    for (const double pause : {0.15, 0.6, 1.}) {
        Shop shop({.store = {{diamondsKey, 500}}});
        bool isPriced = false;
        for (int tries = 0; tries < 40 && !isPriced; ++tries) {
            shop.Turn("Left");
            const auto capsule = shop.Capsules()[1];
            const Engine::Spot place = shop.InView(capsule);
            for (int tap = 0; tap < 3; ++tap) {
                shop.Tap(place);
                shop.Run(pause);
            }
            isPriced = bool(capsule->GetBelow<OutfitShopPurchaseController>(true));
        }
        EXPECT_TRUE(isPriced);
        EXPECT_EQ(shop.Diamonds(), 500) << "with taps each " << pause << " s";
    }
}

TEST(Carousel, TwoChildrenWhoTapACapsuleOpenItAndBuyNothing) {
    for (const auto& [isTogether, isElsewhere] : {std::pair(true, false), {false, false}, {false, true}})
        for (int seed = 1; seed <= 4; ++seed) {
            Shop shop({.store = {{diamondsKey, 500}}, .seed = seed});
            const auto capsule = shop.Capsules()[1];
            const Vec2 middle = Engine::Camera::Main()->WorldToScreen(capsule->transform->ToWorld({0, 1}));
            const Vec2 hers = isElsewhere ? EmptySpot().screen : middle + Vec2{25, 0};
            for (int tap = 0; tap < 4; ++tap) {
                shop.Press(middle - Vec2{25, 0}, 1);
                if (!isTogether) shop.Release(1);
                shop.Run(0.2);
                shop.Press(hers, 2);
                shop.Release(1);
                shop.Release(2);
                shop.Run(0.2);
            }
            EXPECT_TRUE(capsule->IsOpened()) << isTogether << isElsewhere;
            EXPECT_EQ(shop.Diamonds(), 500) << isTogether << isElsewhere;
        }
}

TEST(Carousel, APricedThingShowsItsTagInTheMiddleUntilItIsBought) {
    Shop shop({.store = {{diamondsKey, 100}}});
    const Item item = shop.Find(true);
    const Object& tag = *item->object->Find("Price");
    const int price = std::stoi(tag.GetBelow<Engine::TextRenderer>()->text);
    EXPECT_TRUE(tag.IsShown());
    shop.Turn("Left");
    shop.Tap(*item->object);
    EXPECT_FALSE(tag.IsShown());
    EXPECT_EQ(shop.Diamonds(), 100);
    shop.Turn("Right");
    EXPECT_TRUE(tag.IsShown());
    shop.Touch(item);
    EXPECT_EQ(shop.Diamonds(), 100 - price);
    shop.Turn("Right");
    shop.Turn("Left");
    EXPECT_FALSE(tag.IsShown());
    shop.DropOnNothing(item);
    EXPECT_NEAR(item->transform->Position().x, shop.Capsules()[1]->transform->Position().x, 0.01);
}

TEST(Carousel, WhatADollHasPutOnDoesNotComeRoundAgain) {
    Shop shop;
    const Item item = shop.Find(false);
    auto& ana = shop.Bring(shop.At("Carousel").transform->Position().x + 7);
    shop.Carry(item, ana);
    shop.Run(1);
    const auto dolls = SaveSystem::LocationCharactersSkinsSaveSystem::Load();
    EXPECT_TRUE(std::ranges::any_of(dolls.CharactersSkins.back()->SkinSlots(),
                                    [&](const auto& slot) { return slot.SkinName == SkinOf(item); }));
    shop.Turn("Left");
    shop.Turn("Right");
    shop.Press(*item->object);
    EXPECT_FALSE(item->isThisObject);
}

TEST(Carousel, AThingThatIsLetGoFindsItsCapsuleWhichNoLongerShines) {
    Shop shop;
    const Item item = shop.Find(false);
    const auto capsule = shop.Capsules()[1];
    const Object& halo = *capsule->object->Find("Halo");
    EXPECT_TRUE(halo.IsShown());
    shop.CarryTo(item, Vec2(capsule->transform->Position()) + Vec2{0, -4});
    shop.At("Carousel").Get<BallsMover>()->MoveToRight(); // while it is on its way
    shop.Run(2);
    EXPECT_FALSE(halo.IsShown());
    EXPECT_NEAR(item->transform->Position().x, capsule->transform->Position().x, 0.01);
}

TEST(Carousel, OnlyWhatIsPaidForHangsItselfUpWhenItsCapsuleGoes) {
    for (const bool isPaid : {true, false}) {
        Shop shop({.store = {{diamondsKey, 100}}});
        const Item item = isPaid ? shop.Buy() : shop.Find(true);
        const std::string skin = SkinOf(item);
        shop.Turn("Left");
        EXPECT_FALSE(shop.On("Shelves/Shelf1"));
        shop.Turn("Left");
        shop.Run(1);
        EXPECT_EQ(SkinOf(shop.On("Shelves/Shelf1")), isPaid ? skin : "");
        EXPECT_EQ(Saved(), isPaid ? std::vector{skin + "@1"} : std::vector<std::string>());
        if (!isPaid) continue;
        shop.Carry(item, shop.Bring(shop.At("Shelves")));
        EXPECT_TRUE(Saved().empty());
    }
}

TEST(Carousel, WhatIsPaidForAndHeldWhenItsCapsuleGoesFindsAShelfOrADoll) {
    for (const bool toDoll : {true, false}) {
        Shop shop({.store = {{diamondsKey, 100}}});
        const Item item = shop.Buy();
        const std::string skin = SkinOf(item);
        auto& ana = shop.Bring(shop.At("Carousel").transform->Position().x + 7);
        shop.meanwhile = [&] {
            for (int step = 0; step < 2; ++step) {
                shop.At("Carousel").Get<BallsMover>()->MoveToLeft();
                shop.Run(1);
            }
        };
        shop.Carry(item, toDoll ? *ana.object : shop.At("Bin"));
        shop.Run(1);
        EXPECT_EQ(SkinOf(shop.On("Shelves/Shelf1")), toDoll ? "" : skin);
        EXPECT_EQ(Saved(), toDoll ? std::vector<std::string>() : std::vector{skin + "@1"});
    }
}

TEST(Carousel, WhatIsPaidForTakesNoPlaceFromOthers) {
    std::string shelves;
    for (int id = 1; id <= 6; ++id) shelves += (id > 1 ? "," : "") + Entry(id, sandal);
    for (int id = 1; id <= 2; ++id)
        shelves += "," + Entry(id, captain, ItemType::Dress, TakerType::SHOP_MANNEQUIN);
    Engine::Opening full = With(shelves);
    full.store.emplace_back(diamondsKey, 100);
    Shop shop(full);
    const auto before = Saved();
    const Item item = shop.Buy();
    EXPECT_EQ(Saved(), before);
    shop.Carry(shop.On("Shelves/Shelf4"), shop.Bring(shop.At("Shelves")));
    EXPECT_TRUE(std::ranges::count(Saved(), SkinOf(item) + "@4")); // now there is room
    shop.Turn("Left");
    shop.Turn("Left");
    shop.Run(1);
    EXPECT_EQ(shop.On("Shelves/Shelf4"), item);
    EXPECT_EQ(Saved().size(), before.size());
}

TEST(Carousel, ADressThatHungItselfUpMakesWayForWhatNoMannequinWearsAndHersDoesNot) {
    for (const bool isHers : {false, true}) {
        std::string shelves = Entry(1, sandal);
        for (int id = 2; id <= 5; ++id) shelves += "," + Entry(id, sandal);
        if (isHers) shelves += "," + Entry(6, captain, ItemType::Dress);
        Engine::Opening opening = With(shelves);
        opening.store.emplace_back(diamondsKey, 1000);
        Shop shop(opening);
        const auto buy = [&](ActivityType kind) {
            Item item = shop.Find(true);
            while (item->activityType != kind) item = shop.Find(true);
            shop.Run(1.2);
            shop.Touch(item);
            return item;
        };
        const auto leave = [&] {
            shop.Turn("Left");
            shop.Turn("Left");
            shop.Run(1);
        };
        if (!isHers) buy(ActivityType::SHOP_OUTFIT), leave();
        const auto dress = shop.On("Shelves/Shelf6");
        ASSERT_EQ(dress->activityType, ActivityType::SHOP_OUTFIT);
        const std::string shoes = SkinOf(buy(ActivityType::SHOP_ACCESSORY));
        const auto before = Saved();
        EXPECT_EQ(std::ranges::count(before, shoes + "@6"), !isHers);
        leave();
        EXPECT_EQ(shop.On("Mannequin1"), isHers ? nullptr : dress);
        EXPECT_EQ(shop.On("Shelves/Shelf6") == dress, isHers);
        EXPECT_EQ(Saved().size(), before.size());
    }
}

TEST(Carousel, OnlySuitableHatsAreChosen) {
    Shop shop;
    const auto& capsule = *shop.Capsules()[1];
    auto hats = PurchasedItemsGetter::GetTargetContentList(ItemType::Hat);
    const auto& suitable = Resources::Load<SuitableHeadSkinsData>("SuitableHeadSkins")->Skins();
    for (int i = 0; i < 20; ++i)
        EXPECT_TRUE(std::ranges::count(
            suitable,
            capsule.TryGetContentObjectFromList(hats)->Get<FittingScene::SkinItemButton>()->Skin()));
    EXPECT_FALSE(capsule.TryGetContentObjectFromList({hats.front()}));
    EXPECT_FALSE(capsule.TryGetContentObjectFromList({}));
    EXPECT_TRUE(
        capsule.TryGetContentObjectFromList(PurchasedItemsGetter::GetTargetContentList(ItemType::Shoes)));
}

TEST(Catalogue, EveryClubSellsSixOfEachKind) {
    Engine::Play game;
    for (const std::string club : {"SPORT_CLUB", "WATER_CLUB", "DANCE_CLUB", "DRAW_CLUB"})
        for (const auto& kind :
             Resources::Load<Common::CharacterPurchasedData>("CharactersPurchasedData/" + club)->dataList) {
            const auto isSold = [](const Ref<Object>& thing) {
                return !thing->Get<Common::ContentItem>()->IsItemFree();
            };
            if (kind.itemType == ItemType::Skin) continue; // the dolls
            EXPECT_GE(std::ranges::count_if(kind.variants, isSold), 6)
                << club << " " << Engine::EnumName(kind.itemType);
        }
}

// ---- shelves and mannequins ----

TEST(ShopShelves, WhatIsHungUpIsThereAtTheNextVisit) {
    std::string skin, place;
    {
        Shop shop;
        const Item item = shop.Find(false);
        skin = SkinOf(item);
        place = item->activityType == ActivityType::SHOP_OUTFIT ? "Mannequin2" : "Shelves/Shelf5";
        ASSERT_TRUE(shop.Carry(item, shop.At(place)));
        shop.Turn("Left");
        shop.Turn("Left"); // its capsule is gone
        EXPECT_EQ(SkinOf(shop.On(place)), skin);
        ASSERT_EQ(Saved().size(), 1u); // without any pause
    }
    Shop shop({.keepsStore = true});
    EXPECT_EQ(SkinOf(shop.On(place)), skin);
}

TEST(ShopShelves, AThingDroppedOnNothingIsHeldAndSavedAgain) {
    Shop shop(With(Entry(3, sandal) + "," + Entry(1, captain, ItemType::Dress, TakerType::SHOP_MANNEQUIN)));
    for (const char* place : {"Shelves/Shelf3", "Mannequin1"}) {
        const auto item = shop.On(place);
        ASSERT_TRUE(item);
        const Vec3 home = item->transform->Position();
        shop.DropOnNothing(item);
        EXPECT_EQ(shop.On(place), item);
        EXPECT_LT(Distance(item->transform->Position(), home), 0.01);
    }
    EXPECT_EQ(Saved(), (std::vector{sandal + "@3", captain + "@1"}));
}

TEST(ShopShelves, WhatAFingerHoldsWhenTheGameIsClosedIsBackTheNextDay) {
    {
        Shop shop(With(Entry(3, sandal)));
        const Vec2 shelf = shop.InView(shop.On("Shelves/Shelf3")).screen;
        shop.Press(shelf);
        shop.Move(shelf + Vec2{0, -200});
        shop.Run(1);
        EXPECT_FALSE(shop.On("Shelves/Shelf3"));
    }
    Shop shop({.keepsStore = true});
    EXPECT_EQ(SkinOf(shop.On("Shelves/Shelf3")), sandal);
}

TEST(ShopShelves, EqualPiecesAreToldApartAndAnEmptiedShopStaysEmpty) {
    Shop shop(With(Entry(1, sandal) + "," + Entry(2, sandal) + "," + Entry(3, sandal)));
    const auto replaced = shop.On("Shelves/Shelf2");
    ASSERT_TRUE(shop.Carry(shop.On("Shelves/Shelf3"), shop.At("Shelves/Shelf2")));
    EXPECT_FALSE(replaced);
    EXPECT_EQ(Saved(), (std::vector{sandal + "@1", sandal + "@2"}));
    auto& ana = shop.Bring(shop.At("Shelves"));
    shop.Carry(shop.On("Shelves/Shelf2"), ana);
    EXPECT_EQ(Saved(), std::vector{sandal + "@1"});
    shop.Carry(shop.On("Shelves/Shelf1"), ana);
    EXPECT_TRUE(Saved().empty());
    EXPECT_FALSE(shop.On("Shelves/Shelf1") || shop.On("Shelves/Shelf2"));
}

TEST(ShopShelves, ABadEntryCostsOnlyItself) {
    Shop shop(With(Entry(99, sandal) + "," + Entry(1, "shoes/gone") + ",null," + Entry(2, sandal) + "," +
                   Entry(2, sandal)));
    EXPECT_EQ(World::FindAll<OutfitShopController>().size(), 1u);
    EXPECT_EQ(SkinOf(shop.On("Shelves/Shelf2")), sandal);
}

TEST(ShopShelves, AThingOutOfABallLosesItsBubbleThere) {
    Shop shop;
    const auto entry = PurchasedItemsGetter::GetPurchasedOrFreeContentList(ItemType::Hat).front();
    const Item hat = World::Find<OutfitGenerator>()->CreateOutfit(
        *entry, {.holder = *shop.At("Shelves").transform, .position = {0, -3}});
    ASSERT_TRUE(shop.Carry(hat, shop.At("Shelves/Shelf1")));
    EXPECT_FALSE(hat->object->Find("Bubble")->Get<Engine::SpriteRenderer>()->IsShown());
    EXPECT_EQ(Saved().size(), 1u);
}

TEST(ShopShelves, AThingOutOfABallThatHangsThereNoLongerFloats) {
    {
        Shop shop({.store = {{"FloatingOutfits_WATER_CLUB",
                              R"({"Outfits":[{"skin":")" + sandal +
                                  R"(","itemType":7,"position":{"x":70,"y":-2}}]})"}}});
        ASSERT_TRUE(shop.Carry(World::Find<OutfitShopItemActivity>(), shop.At("Shelves/Shelf4")));
    }
    Shop shop({.keepsStore = true});
    EXPECT_EQ(SkinOf(shop.On("Shelves/Shelf4")), sandal);
    EXPECT_EQ(World::FindAll<OutfitShopController>().size(), 1u);
}

// ---- the rest of the boutique ----

TEST(CashBox, PrintsAgainOnceTheReceiptIsInTheBin) {
    Shop shop;
    Object& receipt = *World::FindObject("Receipt");
    const Vec3 slit = receipt.transform->Position();
    const auto canBeTaken = [&] { return receipt.Get<Engine::Collider>()->IsShown(); };
    shop.Touch(shop.At("Bin"));
    for (int round = 0; round < 2; ++round) {
        EXPECT_EQ(receipt.transform->Scale().y, 0);
        shop.Touch(shop.At("Counter/CashBox"));
        shop.Run(2);
        EXPECT_FALSE(canBeTaken());
        shop.Touch(shop.At("Counter/CashBox"));
        shop.Run(1.1);
        ASSERT_TRUE(canBeTaken());
        ASSERT_TRUE(shop.Carry(receipt, shop.Bring(slit.x - 6)));
        EXPECT_TRUE(
            shop.RunUntil([&] { return !receipt.Get<MovableActivity>()->currentTaker; })); // she tires of it
        shop.Run(1);
        EXPECT_LT(Distance(receipt.transform->Position(), slit), 0.01);
        EXPECT_LT(Distance(receipt.transform->WorldScale(), Vec3{1, 1, 1}), 0.01);
        shop.Carry(receipt, shop.At("Bin"));
        EXPECT_TRUE(shop.IsHeard("SFX_trash") && shop.IsHeard("SFX_take_paper_check"));
        shop.Run(1);
        EXPECT_FALSE(canBeTaken());
        EXPECT_LT(Distance(receipt.transform->Position(), slit), 0.01);
    }
}

TEST(ShopPillows, AWishToSitIsPaidOnce) {
    for (const char* pillow : {"Pillow1", "Pillow2"}) {
        Shop shop;
        auto& ana = shop.Bring(shop.At(pillow));
        const int before = shop.Diamonds();
        ana.wishController->SetWishedTaker(*shop.At(pillow).Get<ActivityTaker>());
        ASSERT_TRUE(shop.Carry(ana, shop.At(pillow)));
        EXPECT_TRUE(shop.RunUntil([&] { return !ana.IsOnTaker(); }));
        shop.Run(3);
        EXPECT_EQ(shop.Diamonds(), before + 5);
    }
}

} // namespace
} // namespace Location::WaterClub
