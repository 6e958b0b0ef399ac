#include "Play.h"
#include "characters/closet/SkinItemButton.h"
#include "characters/dolls/CharacterAvailability.h"
#include "characters/dolls/MasterDolls.h"
#include "engine/device/Preferences.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Game::Scripts::CharactersModule;
using FittingScene::SkinItemButton;
using GameResources::ResourceSystem;

namespace {

auto Diamonds() { return ResourceSystem::GetResource(GameResources::ResourceType::Diamonds); }

constexpr const char* shelf =
    R"({ "UI": { "Canvas": {}, "children": { "List": { "GridLayout": {}, "size": [700, 400], "children": {
    "Cap": { "template": "Wardrobe/hats/red_cap" },
    "NoHat": { "template": "Wardrobe/null/Hat" },
    "Crown": { "template": "Wardrobe/hats/gold_crown" },
    "Boots": { "template": "Wardrobe/shoes/blue_boots" } } } } } })";

} // namespace

TEST(Choosing, OneOfEachKindIsSelectedAndPutOnOnce) {
    Preferences::Open();
    Play game(shelf);
    Diamonds()->SetCount(30);
    std::vector<std::string> worn;
    for (const char* name : {"Cap", "NoHat", "Crown", "Boots"})
        game.Get<SkinItemButton>(name).OnSucceededClick.Add(
            &game["UI"], [&](ItemType, const std::string& skin) { worn.push_back(skin); });
    game.Run(0.1);
    game.Tap("Crown"); // too dear
    game.Tap("Boots"); // bought
    game.Tap("Boots");
    game.Tap("Cap");
    game.Tap("Cap");
    game.Tap("NoHat");
    game.Tap("Cap");
    EXPECT_THAT(worn, testing::ElementsAre("shoes/blue_boots", "hats/red_cap", "null", "hats/red_cap"));
    EXPECT_EQ(Diamonds()->Count(), 0);
}

TEST(Choosing, WhatTakesOffComesFirstAndWhatIsHiddenStaysAway) {
    Preferences::Open();
    Play game(shelf);
    std::vector<Ref<SkinItemButton>> hats;
    for (const char* name : {"Cap", "NoHat", "Crown"}) hats.push_back(game[name].Get<SkinItemButton>());
    hats[2]->SetHiddenState();
    for (const bool shown : {false, true})
        for (const auto& hat : hats) hat->SetActiveIfNotHidden(shown);
    EXPECT_EQ(hats[1]->object->SiblingIndex(), 0);
    EXPECT_TRUE(hats[0]->IsShown());
    EXPECT_FALSE(hats[2]->IsShown());
}

TEST(Choosing, ADollIsPaidOnceHoweverSheWasWon) {
    Preferences::Open();
    Play game(R"({ "Ivo": { "template": "Wardrobe/masters/Ivo" },
        "Entry": { "ResourceBilling": {}, "children": { "Price": {} },
                   "MasterBuyComponent": { "resourceBilling": ".", "price": "Price" } } })");
    auto& entry = game.Get<MasterBuyComponent>("Entry");
    auto& item = game.Get<CharacterContentItem>("Ivo");
    Diamonds()->SetCount(79);
    entry.Initialize(Character::Ivo);
    entry.Buy();
    EXPECT_FALSE(entry.IsUnlocked());
    EXPECT_TRUE(game["Price"].IsShown());
    EXPECT_EQ(Diamonds()->Count(), 79);
    Diamonds()->SetCount(80);
    entry.Buy();
    EXPECT_TRUE(entry.IsUnlocked());
    EXPECT_EQ(Diamonds()->Count(), 0);
    EXPECT_TRUE(Preferences::Has("CharacterAvailability_Ivo"));

    Diamonds()->SetCount(500);
    int used = 0;
    item.OnSucceededClick.Add(&item, [&] { ++used; });
    item.Click();
    EXPECT_EQ(used, 1);
    EXPECT_EQ(Diamonds()->Count(), 500);
    entry.Initialize(Character::Avatar);
    EXPECT_TRUE(entry.IsUnlocked());
}

TEST(Choosing, TheBackdropIsAsWideAsTheMasters) {
    Play game(
        R"({ "UI": { "Canvas": {}, "children": { "Back": { "size": [5, 70], "HorizontalLayout": { "padding": [20, 0, 0, 0], "spacing": 10 },
        "MastersBackground": { "layout": ".", "masterContainerWidth": 200 } } } } })");
    for (const auto& [count, width] : std::vector<std::pair<int, float>>{{3, 645}, {1, 225}, {0, 0}}) {
        game.Get<MastersBackground>("Back").Fill(count);
        EXPECT_EQ(game.Get<Rectangle>("Back").Size(), Vec2(width, 70));
    }
}
