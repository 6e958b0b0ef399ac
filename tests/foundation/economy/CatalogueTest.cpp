#include "OwnContent.h"
#include "Play.h"
#include "engine/device/Preferences.h"
#include "foundation/economy/ContentItem.h"
#include "foundation/economy/PurchasedItemsGetter.h"

#include <gmock/gmock.h>

using namespace Engine;
using Common::PurchasedItemsGetter;

namespace {

std::string Thing(std::string_view name, std::string_view kind) {
    return Text(R"({ ")", name, R"(": { "UniqueID": { "id": ")", name,
                R"(" }, "ContentItem": { "uniqueID": ".", "type": ")", kind, R"(" } } })");
}

struct Catalogue : testing::Test {
    OwnContent content{
        {"templates/Cap.json", Thing("Cap", "Free")},
        {"templates/Crown.json", Thing("Crown", "Paid")},
        {"templates/Skirt.json", Thing("Skirt", "Paid")},
        {"templates/Gown.json", Thing("Gown", "Paid")},
        {"templates/Rack.json", R"({ "Rack": {} })"},
        {"settings/CharactersPurchasedData/SPORT_CLUB.json",
         R"({ "CharacterPurchasedData": { "dataList": [] } })"},
        {"settings/CharactersPurchasedData/DRAW_CLUB.json", R"({ "CharacterPurchasedData": { "dataList": [
            { "itemType": "Hat", "variants": ["@Cap", "@Rack", "@Crown"] },
            { "itemType": "Dress", "variants": ["@Skirt", "@Gown"] } ] } })"}};
    Play game;

    Catalogue() {
        Preferences::Open();
        Scene::FromText("DrawClubLocation", "{}");
    }
    ~Catalogue() override { PurchasedItemsGetter::ClearData(); }
    static void Buy(const Ref<Object>& thing) { thing->Get<Common::ContentItem>()->SetBoughtState(); }
};

} // namespace

TEST_F(Catalogue, GivesOneAfterTheOtherUntilAllAreBought) {
    EXPECT_EQ(PurchasedItemsGetter::GetAllLocationContentCount(), 5);
    EXPECT_EQ(PurchasedItemsGetter::IsThereAnyNotPurchasedContent(), 3);
    std::vector<std::string> won;
    while (Ref<Object> thing = PurchasedItemsGetter::TryGetTargetNotPurchasedContent(ItemType::Dress)) {
        PurchasedItemsGetter::ClearData();
        won.push_back(Copy(*thing)->name); // it outlives the list
        Buy(thing);
    }
    EXPECT_THAT(won, testing::ElementsAre("Skirt", "Gown", "Crown"));
    EXPECT_EQ(PurchasedItemsGetter::IsThereAnyNotPurchasedContent(), 0);
}

TEST_F(Catalogue, KnowsWhatMayBeWorn) {
    auto names = [](ItemType kind) {
        std::vector<std::string> all;
        for (const auto& thing : PurchasedItemsGetter::GetPurchasedOrFreeContentList(kind))
            all.push_back(thing->name);
        return all;
    };
    EXPECT_THAT(names(ItemType::Hat), testing::ElementsAre("Cap"));
    Buy(PurchasedItemsGetter::GetTargetContentList(ItemType::Hat)[2]);
    EXPECT_THAT(names(ItemType::Hat), testing::ElementsAre("Cap", "Crown"));
    EXPECT_THAT(names(ItemType::Beads), testing::ElementsAre());
}

TEST_F(Catalogue, ShelvesGetWhatCanBeSeenOnThem) {
    std::map<std::string, int> drawn;
    for (int i = 0; i < 200; ++i) {
        const Ref<Object> thing = PurchasedItemsGetter::GetRandomContent();
        ++drawn[thing ? thing->name : "none"];
        EXPECT_FALSE(PurchasedItemsGetter::GetRandomContent(ItemType::Dress));
    }
    EXPECT_THAT(drawn, testing::UnorderedElementsAre(testing::Key("Skirt"), testing::Key("Gown"),
                                                     testing::Key("none")));
}

TEST_F(Catalogue, OutsideTheClubsTheSportClubCounts) {
    Scene::FromText("Map", "{}");
    EXPECT_EQ(PurchasedItemsGetter::GetAllLocationContentCount(), 0);
}

TEST_F(Catalogue, FindsTheFirstOfOneKindOnly) {
    EXPECT_FALSE(PurchasedItemsGetter::GetTargetPurchasedOrFreeContent(ItemType::Dress));
    Buy(PurchasedItemsGetter::GetAllLocationData()[1].variants[1]);
    EXPECT_EQ(PurchasedItemsGetter::GetTargetPurchasedOrFreeContent(ItemType::Dress)->name, "Gown");
    EXPECT_EQ(PurchasedItemsGetter::GetTargetNotPurchasedContent(ItemType::Hat)->name, "Crown");
    EXPECT_FALSE(PurchasedItemsGetter::GetTargetNotPurchasedContent(ItemType::Beads));
    std::set<size_t> sizes; // never the three hats
    for (int i = 0; i < 100; ++i) sizes.insert(PurchasedItemsGetter::GetRandomContentList().size());
    EXPECT_THAT(sizes, testing::ElementsAre(0, 2));
}
