#include "engine/device/FakeJava.h"
#include "engine/device/Log.h"
#include "engine/device/MainThread.h"

#include <gmock/gmock.h>
#include <thread>

using namespace Engine;
using testing::ElementsAre;

struct JavaTest : testing::Test {
    std::shared_ptr<FakeJava> device = std::make_shared<FakeJava>();

    JavaTest() { Java::Use(device); }
    ~JavaTest() override { Java::Use(nullptr); }
};

TEST_F(JavaTest, AsksForTheLanguage) {
    device->answers = {
        {"java/util/Locale.getDefault", [&](auto&) { return device->Make("java/util/Locale"); }},
        {"java/util/Locale.US", [&](auto&) { return device->Make("us"); }},
        {"java/util/Locale.getDisplayLanguage",
         [&](const Java::Arguments& in) { return std::get<Java::Object>(in.at(0)) ? "Hindi" : "?"; }},
    };
    {
        const Java::Object locale = Java::FindClass("java/util/Locale");
        const auto mine = std::get<Java::Object>(locale.Call("getDefault"));
        EXPECT_EQ(std::get<std::string>(mine.Call("getDisplayLanguage", {locale.Field("US")})), "Hindi");
        EXPECT_THROW(locale.Call("getNothing"), std::runtime_error);
        EXPECT_EQ(device->Alive(), 2u);
    }
    EXPECT_EQ(device->Alive(), 0u);
}

TEST_F(JavaTest, PassesNumbersAndFindsOnlyWhatIsThere) {
    std::vector<std::int64_t> pattern;
    device->answers["maker/Vibration.VibratePattern"] = [&](const Java::Arguments& in) {
        pattern = std::get<std::vector<std::int64_t>>(in.at(0));
        return Java::Value();
    };
    const Java::Object vibration = Java::FindClass("maker/Vibration");
    vibration.Call("VibratePattern", {std::vector<std::int64_t>{0, 20, 1LL << 40}});
    EXPECT_THAT(pattern, ElementsAre(0, 20, 1LL << 40));
    EXPECT_FALSE(Java::FindClass("maker/Vib"));
    Java::Use(nullptr);
    EXPECT_FALSE(Java::FindClass("maker/Vibration"));
    EXPECT_THROW(Java::Object().Call("Stop"), std::runtime_error);
}

TEST_F(JavaTest, CallsBackFromItsOwnThread) {
    std::vector<std::int64_t> loaded;
    auto listener = std::make_shared<Java::Proxy>("maker/UpdateListener");
    listener->methods["onProgress"] = [&](const Java::Arguments& in) {
        MainThread::Post([&loaded, bytes = std::get<std::int64_t>(in.at(0))] { loaded.push_back(bytes); });
    };
    std::thread plugin;
    device->answers["maker/Update.check"] = [&](const Java::Arguments& in) {
        plugin = std::thread([proxy = std::get<std::shared_ptr<Java::Proxy>>(in.at(0))] {
            proxy->Receive("onProgress", {5});
            proxy->Receive("onProgress", {}); // throws inside
            proxy->Receive("onSurprise", {});
        });
        return Java::Value();
    };
    Log::ResetCounts();
    Java::FindClass("maker/Update").Call("check", {listener});
    listener = nullptr;
    plugin.join();
    MainThread::RunPosted();
    EXPECT_THAT(loaded, ElementsAre(5));
    EXPECT_EQ(Log::Counted().errors, 2);
}
