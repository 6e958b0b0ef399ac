#include "framework/spare/store/InAppUpdate.h"
#include "framework/store/InAppReview.h"

#include "engine/device/FakeJava.h"
#include "framework/Witness.h"

#include "engine/device/Device.h"
#include "framework/panels/WarningPanel.h"

#include <thread>

namespace KOZ::Services {

using Engine::Device::Platform;
namespace Java = Engine::Java;

/// An Android phone whose plug-ins answer from a thread of their own.
struct PlugInsTest : testing::Test {
    const Platform before = Engine::Device::About().platform;
    Engine::Play game;
    std::shared_ptr<FakeJava> java = std::make_shared<FakeJava>();
    std::shared_ptr<Java::Proxy> listener;
    Ref<Witness> witness = Object::New<Witness>("Witness");
    int pagesOpened = 0;
    LogLines log;

    PlugInsTest() {
        Engine::Device::About().platform = Platform::Android;
        Engine::Device::Replace().openUrl = [this](const std::string&) { return ++pagesOpened > 0; };
        for (const char* call : {"review.AppReviewBridge.launch", "appupdate.AppUpdateBridge.check"})
            java->answers[Text("com.zuduvedara.", call)] = [this](const Java::Arguments& arguments) {
                listener = std::get<std::shared_ptr<Java::Proxy>>(arguments.at(0));
                return Java::Value();
            };
        Java::Use(java);
    }
    ~PlugInsTest() override {
        Java::Use(nullptr);
        Engine::Device::Replace().openUrl = nullptr;
        Engine::Device::About().platform = before;
    }

    void Answer(const char* method, const Java::Arguments& arguments = {}) {
        std::thread([&] { listener->Receive(method, arguments); }).join();
    }
    void AskForRating() {
        std::make_shared<InAppReviewAndroid>(Callback<>(witness.Get(), &Witness::Hear))->launch();
    }
    static std::shared_ptr<InAppUpdateLoadable> BeginUpdate() {
        auto update = std::make_shared<InAppUpdateLoadable>(std::make_unique<InAppUpdateAndroid>());
        update->LoadAsync();
        return update;
    }
};

TEST_F(PlugInsTest, ARatingWaitsForThePlugIn) {
    AskForRating();
    game.Run(1);
    EXPECT_EQ(listener->InterfaceName(), "com.zuduvedara.review.AppReviewListener");
    Answer("onComplete");
    Answer("onComplete");
    EXPECT_TRUE(WarningPanel::IsShown());
    EXPECT_EQ(witness->Count(), 0);
    game.Frame();
    EXPECT_FALSE(WarningPanel::IsShown());
    EXPECT_EQ(witness->Count(), 1);
    EXPECT_EQ(pagesOpened, 0);
}

TEST_F(PlugInsTest, ARatingThatFailsLeadsToTheShop) {
    AskForRating();
    Answer("onFailed");
    game.Frame();
    EXPECT_EQ(pagesOpened, 1);
    java->answers.clear();
    AskForRating();
    game.Frame();
    EXPECT_EQ(pagesOpened, 2);
    EXPECT_EQ(witness->Count(), 2);
    EXPECT_FALSE(WarningPanel::IsShown());
    EXPECT_TRUE(log.Has(Log::Type::Exception, "KOZ SceneLoader ► Launch In-App review failed"));
}

TEST_F(PlugInsTest, AnUpdateTellsHowFarItIsUntilItIsSkipped) {
    auto update = BeginUpdate();
    game.Frame();
    EXPECT_EQ(update->GetProgressBytesString(), "...");
    Answer("onLoadProgressAppUpdated", {std::int64_t(10)});
    game.Frame();
    EXPECT_EQ(update->Progress(), 0); // of an unknown size
    Answer("onBeginLoadAppUpdate", {std::int64_t(10'000'000)});
    Answer("onLoadProgressAppUpdated", {std::int64_t(5'000'000)});
    EXPECT_EQ(update->Progress(), 0); // the other thread writes nothing itself
    game.Run(1);
    EXPECT_EQ(update->Progress(), 0.5f);
    EXPECT_EQ(update->GetProgressBytesString(), "4.77/9.54 Mb");
    EXPECT_FALSE(update->IsDone());
    Answer("onSkippedAppUpdate");
    game.Run(0.1);
    EXPECT_TRUE(update->IsDone());

    update = nullptr;
    Answer("onLoadProgressAppUpdated", {std::int64_t(1)}); // too late for anybody
    game.Frame();
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST_F(PlugInsTest, NobodyWaitsForAShopThatCannotBeAsked) {
    java->answers.clear();
    const auto failing = BeginUpdate(), without = std::make_shared<InAppUpdateLoadable>(nullptr);
    without->LoadAsync();
    game.Frame();
    EXPECT_TRUE(failing->IsDone());
    EXPECT_TRUE(without->IsDone());
    EXPECT_TRUE(log.Has(Log::Type::Exception, "KOZ SceneLoader ► Check app version"));
}

} // namespace KOZ::Services
