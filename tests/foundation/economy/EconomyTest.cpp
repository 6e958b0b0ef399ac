#include "Play.h"
#include "TemporaryFolder.h"
#include "engine/device/Preferences.h"
#include "foundation/economy/ContentItem.h"
#include "foundation/economy/ResourceView.h"

#include <csignal>
#include <gmock/gmock.h>
#include <sys/wait.h>

using namespace Engine;
using namespace GameResources;
using Common::ContentItem;

namespace {

struct Economy : testing::Test {
    std::shared_ptr<Resource> diamonds = ResourceSystem::GetResource(ResourceType::Diamonds);

    Economy() {
        Preferences::Open();
        diamonds->SetCount(100);
    }
};

/// A hat for 30 diamonds, and what happens to it.
struct Shop : Tracked {
    Play game{R"({ "Hat": {
        "UniqueID": { "id": "hats/red" }, "ResourceBilling": { "price": 30 },
        "ContentItem": { "type": "Paid", "uniqueID": ".", "resourceBilling": ".", "pricePanel": "Price" },
        "children": { "Price": {} } } })"};
    ContentItem& hat = game.Get<ContentItem>("Hat");
    Object& price = game["Price"];
    std::string happened;

    Shop() {
        hat.OnLocked.Add(this, [this] { happened += "locked "; });
        hat.OnUnlocked.Add(this, [this] { happened += "unlocked "; });
        hat.OnSucceededClick.Add(this, [this] { happened += "used "; });
    }
    void ShowAgain() {
        hat.object->SetActive(false);
        hat.object->SetActive(true);
    }
};

} // namespace

TEST_F(Economy, ANewPlayerHasAHundred) {
    diamonds->SetCount(7);
    Preferences::Open();
    ResourceSystem::Reload();
    EXPECT_EQ(diamonds->Count(), 100);
    EXPECT_EQ(Preferences::GetInt("ResourceCount-Diamonds"), 100);
    EXPECT_EQ(Preferences::GetInt("ResourcePrevCount-Diamonds", -1), 0);
    EXPECT_EQ(Preferences::GetString("ResourceGUID-Diamonds"), "00000000-0000-0000-0000-000000000000");
}

TEST_F(Economy, ChangesAreToldAndSaved) {
    Tracked listener;
    std::vector<std::pair<int, int>> told;
    diamonds->OnCountUpdate.Add(&listener, [&](int before, int after) { told.push_back({before, after}); });
    diamonds->SetCount(130);
    const std::string guid = diamonds->Guid();
    diamonds->SetCount(130);
    EXPECT_THAT(told, testing::ElementsAre(std::pair(100, 130), std::pair(130, 130)));
    EXPECT_NE(diamonds->Guid(), guid);

    const Resource restarted(100, ResourceType::Diamonds);
    EXPECT_EQ(restarted.Count(), 130);
    EXPECT_EQ(restarted.PrevCount(), 130);
    EXPECT_EQ(restarted.Guid(), diamonds->Guid());
    Preferences::SetString("ResourceGUID-Diamonds", "rubbish");
    EXPECT_EQ(Resource(100, ResourceType::Diamonds).Guid(), "00000000-0000-0000-0000-000000000000");
}

TEST_F(Economy, ADamagedCountIsMended) {
    const struct {
        const char *count, *before;
        int mended;
    } cases[] = {
        {"-7", "340", 340}, {"many", "340", 340}, {"1e30", "340", 340}, {"nan", "0", 100}, {"", "-3", 100}};
    for (const auto& one : cases) {
        Preferences::Open();
        Preferences::SetString("ResourceCount-Diamonds", one.count);
        Preferences::SetString("ResourcePrevCount-Diamonds", one.before);
        Log::ResetCounts();
        ResourceSystem::Reload();
        EXPECT_EQ(diamonds->Count(), one.mended) << one.count;
        EXPECT_EQ(Preferences::GetInt("ResourceCount-Diamonds"), one.mended);
        EXPECT_EQ(Preferences::GetString("ResourceCount-Diamonds.damaged", "none"), one.count);
        EXPECT_EQ(Log::Counted().warnings, Preferences::Has("ResourcePrevCount-Diamonds.damaged") ? 2 : 1);
    }
}

TEST_F(Economy, ARewardNeverOverflows) {
    constexpr int most = std::numeric_limits<int>::max();
    diamonds->SetCount(most - 7);
    diamonds->Add(5);
    EXPECT_EQ(diamonds->Count(), most - 2);
    diamonds->Add(5);
    EXPECT_EQ(Resource(100, ResourceType::Diamonds).Count(), most);
}

TEST_F(Economy, APriceIsPaidWhenThereIsEnough) {
    struct Case {
        int count, price;
        bool isActive, pays;
        int left;
    };
    const Case cases[] = {{30, 30, true, true, 0},
                          {29, 30, true, false, 29},
                          {5, 0, true, true, 5},
                          {-5, 0, true, false, -5},
                          {50, 30, false, false, 50}};
    for (const Case& test : cases) {
        Play game(R"({ "Price": { "ResourceBilling": {} } })");
        auto& billing = game.Get<ResourceBilling>("Price");
        int succeeded = 0, failed = 0;
        billing.OnPurchaseSucceeded.Add(&billing, [&] { ++succeeded; });
        billing.OnPurchaseFailed.Add(&billing, [&] { ++failed; });
        diamonds->SetCount(test.count);
        billing.SetPrice(test.price);
        billing.IsActive = test.isActive;
        EXPECT_EQ(billing.Buy(), test.pays) << test.count;
        EXPECT_EQ(diamonds->Count(), test.left) << test.count;
        EXPECT_EQ(succeeded, test.pays) << test.count;
        EXPECT_EQ(failed, test.isActive && !test.pays) << test.count;
    }
}

TEST_F(Economy, TheFirstTapBuysTheNextOneUses) {
    Shop shop;
    shop.ShowAgain();
    EXPECT_TRUE(shop.price.IsActive());
    shop.hat.Click();
    EXPECT_EQ(diamonds->Count(), 70);
    EXPECT_EQ(Preferences::GetInt("Content Item - hats/red"), 1);
    EXPECT_EQ(shop.happened, "locked unlocked ");
    shop.game.Run(1.2);
    EXPECT_TRUE(shop.price.IsActive());
    shop.game.Run(0.1);
    EXPECT_FALSE(shop.price.IsActive());
    shop.hat.Click();
    shop.ShowAgain();
    EXPECT_EQ(shop.happened, "locked unlocked used unlocked ");
    EXPECT_EQ(diamonds->Count(), 70);
}

TEST_F(Economy, NothingIsGivenWithoutPayment) {
    Shop shop;
    diamonds->SetCount(29);
    shop.hat.Click();
    diamonds->SetCount(100);
    shop.game.Get<ResourceBilling>("Hat").IsActive = false;
    shop.hat.Click();
    EXPECT_FALSE(shop.hat.IsItemBought());
    EXPECT_EQ(shop.happened, "");
    EXPECT_EQ(diamonds->Count(), 100);
}

// The game is killed while it tells of the payment, and right after the purchase.
TEST_F(Economy, AKilledGameLosesNeitherDiamondsNorGoods) {
    for (const bool isInTheMiddle : {true, false}) {
        TemporaryFolder folder;
        const std::filesystem::path file = folder.path + "/store.db";
        const pid_t child = fork();
        if (child == 0) {
            Preferences::Open(file);
            diamonds->SetCount(100);
            Shop shop;
            if (isInTheMiddle) diamonds->OnCountUpdate.Add(&shop, [](int, int) { ::raise(SIGKILL); });
            shop.hat.Click();
            ::raise(SIGKILL);
        }
        int status = 0;
        waitpid(child, &status, 0);
        ASSERT_TRUE(WIFSIGNALED(status));
        Preferences::Open(file);
        EXPECT_EQ(Preferences::GetInt("ResourceCount-Diamonds"), isInTheMiddle ? 100 : 70);
        EXPECT_EQ(Preferences::Has("Content Item - hats/red"), !isInTheMiddle);
        Preferences::Open();
    }
}

TEST_F(Economy, ViewsFollowOrWait) {
    Play game(R"({ "UI": { "Canvas": {}, "children": {
        "Live": { "label": "", "ResourceView": { "text": "." } },
        "Waiting": { "label": "", "ResourceView": { "text": ".", "updateTextByEvent": false } } } } })");
    game.Frame();
    auto texts = [&] { return game.Get<Label>("Live").text + " " + game.Get<Label>("Waiting").text; };
    diamonds->SetCount(107);
    EXPECT_EQ(texts(), "107 100");
    ResourceView::ForceUpdateAll();
    EXPECT_EQ(texts(), "107 107");
}
