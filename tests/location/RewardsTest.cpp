#include "Club.h"
#include "RealClub.h"
#include "characters/dolls/CharacterAvailability.h"
#include "characters/looks/SkinController.h"
#include "engine/device/Preferences.h"
#include "foundation/economy/PurchasedItemsGetter.h"
#include "foundation/records/SaveSystem.h"
#include "foundation/records/ScenesGetter.h"
#include "location/core/entrances/EntryPointController.h"
#include "location/core/panel/LoadDollManager.h"
#include "location/core/scene/SceneInitializerLocationBase.h"
#include "location/life/rewards/balls/BallController.h"
#include "location/life/rewards/balls/CharacterBallsGenerator.h"
#include "location/life/rewards/diamonds/DiamondBonusesGenerator.h"
#include "location/life/rewards/shop/OutfitGenerator.h"
#include "location/life/rewards/shop/ShopTakers.h"

namespace Location {

using Common::ContentItem;
using Common::PurchasedItemsGetter;
using DamondBonuses::DiamondBonus;
using DamondBonuses::DiamondBonusesGenerator;
using Game::Scripts::CharactersModule::CharacterAvailability;
using Game::Scripts::SaveModule::SaveSystem;

static Engine::Opening AfterLessons(int diamonds) {
    return {.store = {{DiamondBonusesGenerator::lessonKey, 1},
                      {CharacterBallsGenerator::lessonKey, 1},
                      {"ResourceCount-Diamonds", diamonds}}};
}

static int Missing() { return PurchasedItemsGetter::IsThereAnyNotPurchasedContent(); }

/// The player gets all but so many things of one kind.
static void OwnAllBut(int count, ItemType kind = ItemType::Skin) {
    for (const auto& [name, number] : Engine::EnumNamesOf<ItemType>().names)
        for (const auto& thing : PurchasedItemsGetter::GetTargetContentList(ItemType(number))) {
            const auto item = thing->Get<ContentItem>();
            if (item->IsItemFree() || item->IsItemBought()) continue;
            if (ItemType(number) != kind || count-- <= 0) item->SetBoughtState();
        }
}

static void SetDiamonds(int count) {
    GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds)->SetCount(count);
}

static std::string Points(int count, int y = 0) {
    std::string points;
    for (int x = 0; x < count; ++x) points += Text(x ? "," : "", '"', x, R"(": { "at": [)", x, ",", y, "] }");
    return Text(R"({ "children": {)", points, "} }");
}

TEST(Rewards, EveryClubHasThemAfterTheLessons) {
    using enum LocationType;
    for (LocationType where : {SPORT_CLUB, WATER_CLUB, DANCE_CLUB, DRAW_CLUB}) {
        {
            Engine::Play firstVisit(
                {.scene = Engine::EnumName(
                     Game::Scripts::Infrastructure::ScenesGetter::GetSceneByLocation(where))});
            EXPECT_FALSE(World::Find<BallController>() || World::Find<DiamondBonus>());
        }
        RealClub club(where, AfterLessons(0));
        ASSERT_TRUE(World::Find<BallController>() && World::Find<DiamondBonus>());
        EXPECT_FLOAT_EQ(World::Find<BallController>()->transform->Scale().x, where == WATER_CLUB ? 1.5 : 1);
        for (const auto& bonus : World::FindAll<DiamondBonus>()) {
            const int pay = bonus->object->name.starts_with("Treasure") ? 5 : 1, before = club.Diamonds();
            const auto spot = club.InView(bonus);
            club.Tap(spot);
            club.Tap(spot);
            club.Run(1);
            EXPECT_EQ(club.Diamonds(), before + pay);
            EXPECT_FALSE(bonus);
        }
    }
}

/// As a club of its own would have it.
class SceneInitializer : public SceneInitializerLocationBase {
public:
    bool HasParts() const { return locationController && outfitGenerator && charactersUI; }
};
COMPONENT(SceneInitializer, SceneInitializerLocationBase)
COMPONENT_LIST(RegisterHeir, SceneInitializer)

TEST(Rewards, ComeAsWellWhereAnHeirStartsTheClub) {
    RegisterHeir();
    Engine::Preferences::Open();
    Engine::Preferences::SetInt(CharacterBallsGenerator::lessonKey, 1);
    Engine::Play game(R"({ "Club": { "template": "Location/DrawClub",
        "Location.DrawClub.SceneInitializer": null, "Location.SceneInitializer": { "ballScale": 2 } } })");
    game.Run(0.1);
    EXPECT_TRUE(game.Get<SceneInitializer>("Club").HasParts());
    EXPECT_FLOAT_EQ(World::Find<BallController>()->transform->Scale().x, 2);
}

// ---- diamonds ----

TEST(Diamonds, LieOnAllRewardPointsAndOnSomeOthers) {
    const struct {
        int least, below;
        std::set<int> counts;
    } cases[] = {{2, 5, {2, 3, 4}}, {10, 10, {6}}, {3, 1, {3}}};
    for (const auto& [least, below, counts] : cases) {
        Engine::Play game(Text(R"({ "Small": )", Points(6), R"(, "Large": )", Points(4, 1),
                               R"(, "Club": { "DiamondBonusesGenerator": {
            "simpleDiamondPrefab": "@Location/Rewards/Diamond", "simpleDiamondsPositionsHolder": "/Small",
            "rewardDiamondPrefab": "@Location/Rewards/Treasure", "rewardDiamondsPositionsHolder": "/Large",
            "minSimpleDiamondsCount": )",
                               least, R"(, "maxSimpleDiamondsCount": )", below, "} } }"));
        Engine::Preferences::SetInt(DiamondBonusesGenerator::lessonKey, 0);
        auto& generator = game.Get<DiamondBonusesGenerator>("Club");
        std::set<int> seen;
        for (int visit = 0; visit < 30; ++visit) {
            generator.Initialization();
            std::set<float> small, large;
            for (const auto& bonus : World::FindAll<DiamondBonus>()) {
                const Vec3 at = bonus->transform->Position();
                EXPECT_TRUE((at.y > 0 ? large : small).insert(at.x).second);
            }
            EXPECT_EQ(large.size(), 4u);
            seen.insert(int(small.size()));
            generator.DestroyAllBonuses();
            game.Frame();
        }
        EXPECT_EQ(seen, counts);
    }
}

// ---- balls ----

TEST(Balls, AreNoMoreThanIsLeftToWin) {
    const struct {
        int points, missing, chance, share;
        size_t balls;
    } cases[] = {{3, 2, 0, 100, 1},   {3, 2, 100, 100, 2}, {3, 5, 100, 100, 3},
                 {3, 0, 100, 100, 0}, {3, 5, 100, 50, 0},  {0, 5, 100, 100, 0}};
    for (const auto& [points, missing, chance, share, balls] : cases) {
        Engine::Play game(Text(R"({ "Points": )", Points(points), R"(, "Club": { "CharacterBallsGenerator": {
            "ballsPrefabs": ["@Location/Rewards/Ball"], "positionsHolder": "/Points", "percentGenerationBallInPosition": )",
                               chance, R"(, "maxPyedAndFreeContentPercent": )", share, "} } }"));
        Engine::Preferences::Open();
        Engine::Preferences::SetInt(CharacterBallsGenerator::lessonKey, 1);
        OwnAllBut(missing);
        game.Get<CharacterBallsGenerator>("Club").Initialization({1, 1, 1});
        EXPECT_EQ(World::FindAll<BallController>().size(), balls);
        for (const auto& ball : World::FindAll<BallController>())
            EXPECT_LT(ball->transform->Position().x, float(missing));
    }
}

TEST(Ball, IsPaidOnceAndItsRewardIsSafeAtOnce) {
    RealClub club(LocationType::SPORT_CLUB, AfterLessons(29));
    const int missing = Missing();
    const auto spot = club.InView(World::Find<BallController>());
    club.Tap(spot);
    EXPECT_EQ(club.Diamonds(), 29);
    EXPECT_EQ(Missing(), missing);

    SetDiamonds(70);
    club.Tap(spot);
    club.Tap(spot);
    EXPECT_EQ(club.Diamonds(), 40);
    EXPECT_EQ(Missing(), missing - 1);
    club.Run(10);
    EXPECT_EQ(Missing(), missing - 1);
}

TEST(Ball, OpensForNothingWhenItsLastPrizeWasBoughtElsewhere) {
    RealClub club(LocationType::SPORT_CLUB, AfterLessons(30));
    OwnAllBut(0);
    const auto ball = World::Find<BallController>();
    const Object& wheel = *ball->object->Find("Roulette/Preview");
    club.Touch(ball);
    ASSERT_TRUE(club.RunUntil([&] { return wheel.IsShown(); }, 9));
    club.Run(3);
    EXPECT_FALSE(wheel.IsShown()) << "it would look like a prize";
    EXPECT_TRUE(club.Dolls().empty() && !World::Find<OutfitShopController>());
    EXPECT_EQ(club.Diamonds(), 30);
}

TEST(Ball, BringsAMasterWhoseIconFollows) {
    RealClub club(LocationType::SPORT_CLUB, AfterLessons(1000));
    OwnAllBut(1);
    const auto ball = World::Find<BallController>();
    const auto icon = *std::ranges::find_if(
        World::Find<Game::BottomPanel::LoadDollManager>()->characters,
        [](const auto& one) { return !CharacterAvailability::IsCharacterUnlocked(one->Character); });
    club.Touch(ball);
    ASSERT_TRUE(club.RunUntil([&] { return !club.Dolls().empty(); }, 9));
    const auto doll = club.Dolls().front();
    EXPECT_EQ(doll->characterType, icon->Character);
    EXPECT_LT(Distance(doll->transform->Position(), ball->transform->Position()), 0.5);
    EXPECT_FALSE(icon->object->IsActive());
    EXPECT_FALSE(icon->object->Find("Price")->IsActive());
    club.Run(2);
}

TEST(Ball, AMasterInAnOpeningBallIsNotSoldAgain) {
    RealClub club(LocationType::SPORT_CLUB, AfterLessons(1000));
    OwnAllBut(1);
    club.Touch(World::Find<BallController>());
    for (const auto& icon : World::Find<Game::BottomPanel::LoadDollManager>()->characters)
        icon->Get<Game::Scripts::CharactersModule::MasterBuyComponent>()->Buy();
    EXPECT_EQ(club.Diamonds(), 970);
}

TEST(Ball, BringsNoTwinOfAMasterWhoCameMeanwhile) {
    RealClub club(LocationType::SPORT_CLUB, AfterLessons(30));
    OwnAllBut(1);
    const auto icon = *std::ranges::find_if(
        World::Find<Game::BottomPanel::LoadDollManager>()->characters,
        [](const auto& one) { return !CharacterAvailability::IsCharacterUnlocked(one->Character); });
    const auto ball = World::Find<BallController>();
    club.Touch(ball);
    const auto& master = club.Bring(ball->transform->Position().x - 30, icon->Character);
    club.Run(8);
    EXPECT_EQ(club.Dolls().size(), 1u);
    EXPECT_GT(Distance(master.transform->Position(), ball->transform->Position()), 5);
}

TEST(Ball, BringsClothesThatOnlyThePlayersDollsPutOn) {
    for (ItemType kind : {ItemType::Dress, ItemType::Earring}) {
        RealClub club(LocationType::SPORT_CLUB, AfterLessons(30));
        OwnAllBut(1, kind);
        const auto ball = World::Find<BallController>();
        club.Touch(ball);
        ASSERT_TRUE(club.RunUntil([] { return bool(World::Find<OutfitShopController>()); }, 9));
        club.Run(2);
        const auto item = World::Find<OutfitShopController>();
        const auto wears = [&](const auto& skin) {
            return std::ranges::count(skin->GetAllSkinNames(), item->SkinName()) > 0;
        };
        const float x = ball->transform->Position().x;
        auto& master = club.Bring(x - 4, Character::Mira);
        club.Carry(item, master);
        EXPECT_FALSE(wears(master.skinsController->Skin()));

        auto& ana = club.Bring(x + 4);
        club.Carry(item, ana);
        EXPECT_TRUE(
            wears(SaveSystem::LocationCharactersSkinsSaveSystem::Load().GetSkinByID(ana.GetSkinIndex())));
        EXPECT_FALSE(item->GetBelow<Engine::SpriteRenderer>()->IsEnabled());
        EXPECT_FALSE(ana.isStartActivity);
        EXPECT_TRUE(club.RunUntil([&] { return ana.movementController->isMoving; }, 8));
    }
}

constexpr const char* floating = "FloatingOutfits_WATER_CLUB";

static std::string Left(const char* skin, ItemType kind, float x) {
    return Text(R"({"skin":")", skin, R"(","itemType":)", int(kind), R"(,"position":{"x":)", x,
                R"(,"y":-2.7}})");
}

TEST(Rewards, OfAllThatFloatedOnlyTheLatestSixComeBackUntilThereIsRoom) {
    std::string all;
    for (int i = 0; i < 20; ++i)
        all += (i ? "," : "") + (i < 14 ? Left("outfits/red_captain", ItemType::Dress, float(i))
                                        : Left("shoes/blue_sandal", ItemType::Shoes, float(i)));
    Engine::Opening opening = AfterLessons(0);
    opening.store.emplace_back(floating, Text(R"({"Outfits":[)", all, "]}"));
    for (const int shoes : {6, 5}) {
        RealClub club(LocationType::WATER_CLUB, opening);
        const auto items = World::FindAll<OutfitShopItemActivity>();
        EXPECT_EQ(items.size(), 6u);
        const auto latest = std::ranges::find(items, ActivityType::SHOP_ACCESSORY, &Activity::activityType);
        EXPECT_EQ(std::ranges::count(items, ActivityType::SHOP_ACCESSORY, &Activity::activityType), shoes);
        club.Carry(*latest, club.Bring(*latest));
        EXPECT_EQ(SaveSystem::FloatingOutfitsSaveSystem::Load().Outfits.size(), size_t(13 + shoes));
        opening = {.keepsStore = true};
    }
}

TEST(Rewards, AndEntrancesAreNotHiddenByClothesThatWereLeftFloating) {
    const auto dress = [&](float x) { return Left("outfits/red_captain", ItemType::Dress, x); };
    Engine::Opening opening = AfterLessons(0);
    const std::string text = Text(R"({"Outfits":[)", dress(69.6f), ",", dress(69.6f), ",null,", dress(69.6f),
                                  ",", Left("shoes/gone", ItemType::Shoes, 0), ",", dress(1e9f), "]}");
    opening.store.emplace_back(floating, text);
    RealClub club(LocationType::WATER_CLUB, opening);
    std::vector<float> taken;
    for (const Object* point : club["/Club/BallPoints"].Children())
        taken.push_back(point->transform->Position().x);
    for (const auto& entrance : World::FindAll<EntryPointController>())
        taken.push_back(entrance->transform->Position().x);
    const auto items = World::FindAll<OutfitShopItemActivity>();
    EXPECT_EQ(items.size(), 4u);
    for (const auto& item : items) {
        const float x = item->transform->Position().x;
        for (const float other : taken) EXPECT_GT(std::abs(x - other), 2.9f);
        for (const char* diamonds : {"/Club/DiamondPoints", "/Club/TreasurePoints"})
            for (const Object* point : club[diamonds].Children())
                EXPECT_GT(std::abs(x - point->transform->Position().x), 1.4f);
        taken.push_back(x);
        club.InView(item); // throws where no finger can reach it
    }
    EXPECT_EQ(Engine::Preferences::GetString(Text(floating, ".damaged")), text);
}

// ---- shop items ----

struct Shop : Club {
    Ref<Object> dress;

    Shop()
        : Club(R"(
        "Holder": { "at": [-5, 0], "OutfitGenerator": {
            "freeItemTemplate": "@Location/Rewards/Outfit", "payedItemTemplate": "@Location/Rewards/PricedOutfit" } },
        "Shelf": { "at": [0, 0], "BoxCollider": { "size": [2, 2], "trigger": true }, "children": { "Spot": {} },
            "ShopShelfTaker": { "takerType": "SHOP_SHELF", "activitiesTypes": ["SHOP_OUTFIT"], "activityPosition": "Spot" } },
        "Mannequin": { "at": [5, 0], "BoxCollider": { "size": [2, 2], "trigger": true }, "children": { "Spot": {} },
            "ShopManequinTaker": { "takerType": "SHOP_MANNEQUIN", "activitiesTypes": ["SHOP_OUTFIT"], "activityPosition": "Spot" } })") {
        Engine::Preferences::Open();
        dress = PurchasedItemsGetter::TryGetTargetNotPurchasedContent(ItemType::Dress);
    }

    Ref<OutfitShopItemActivity> Offer() {
        auto& generator = Get<OutfitGenerator>("Holder");
        const auto item = generator.CreateOutfit(*dress, {*generator.transform});
        Frame();
        return item;
    }
    void Carry(const char* from, const char* to) {
        Drag(from, to);
        Run(0.5);
    }
};

TEST(ShopItem, MovesOnlyOnceItIsBought) {
    Shop shop;
    const int price = shop.dress->Get<GameResources::ResourceBilling>()->Price();
    const auto item = shop.Offer();
    SetDiamonds(price - 1);
    shop.Tap("Holder");
    shop.Carry("Holder", "Shelf");
    EXPECT_FALSE(item->currentTaker);
    EXPECT_EQ(shop.Diamonds(), price - 1);

    SetDiamonds(price);
    shop.Tap("Holder");
    EXPECT_EQ(shop.Diamonds(), 0);
    EXPECT_TRUE(shop.dress->Get<ContentItem>()->IsItemBought());
    shop.Carry("Holder", "Shelf");
    EXPECT_TRUE(item->currentTaker);
    EXPECT_FALSE(shop.Offer()->object->Find("Price"));
}

TEST(ShopItem, IsNotPaidForTwice) {
    Shop shop;
    const auto item = shop.Offer();
    shop.dress->Get<ContentItem>()->SetBoughtState();
    SetDiamonds(500);
    shop.Tap("Holder");
    shop.Carry("Holder", "Shelf");
    EXPECT_TRUE(item->currentTaker);
    EXPECT_EQ(shop.Diamonds(), 500);
}

TEST(ShopItem, ShelvesAndMannequinsHoldOneAndTellOfIt) {
    Shop shop;
    shop.dress->Get<ContentItem>()->SetBoughtState();
    std::string told;
    const auto listener = &shop.Get<OutfitGenerator>("Holder");
    OutfitShopItemActivity::onAdd.Add(listener, [&](Object&) { told += '+'; });
    OutfitShopItemActivity::onRemove.Add(listener, [&](Object&) { told += '-'; });
    ShopShelfTaker::onRemove.Add(listener, [&](Object&) { told += 'x'; });

    const auto first = shop.Offer();
    shop.Carry("Holder", "Mannequin");
    EXPECT_FLOAT_EQ(first->transform->Scale().x, 0.9);
    EXPECT_EQ(first->Get<Engine::SortingGroup>()->Order(), 4);
    shop.Carry("Mannequin", "Shelf");
    EXPECT_FLOAT_EQ(first->transform->Scale().x, 0.7);
    EXPECT_EQ(first->Get<Engine::SortingGroup>()->Order(), 0);

    const auto second = shop.Offer();
    shop.Carry("Holder", "Shelf");
    EXPECT_FALSE(first);
    EXPECT_TRUE(second->currentTaker);
    EXPECT_EQ(told, "+-+x+");
}

} // namespace Location
