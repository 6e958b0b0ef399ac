#include "engine/device/Log.h"
#include "engine/device/MainThread.h"

#include <gmock/gmock.h>
#include <stdexcept>
#include <thread>

using namespace Engine;
using testing::ElementsAre;

namespace Dolls {
struct TooManyHats : std::runtime_error {
    using std::runtime_error::runtime_error;
};
} // namespace Dolls

TEST(Log, TellsListenersOnTheMainThread) {
    MainThread::RunPosted();
    Log::ResetCounts();
    std::vector<std::string> heard;
    const int number = Log::AddListener([&](const Log::Entry& entry) {
        EXPECT_TRUE(MainThread::IsCurrent());
        heard.push_back(entry.text);
        Log::Warning("from the listener itself"); // must not come back to it
        if (entry.text == "two") throw std::runtime_error("a bad listener");
    });

    Log::Message("one");
    std::thread([] { Log::Error("from afar"); }).join();
    Log::Warning("two");
    EXPECT_THAT(heard, ElementsAre("one", "two"));
    MainThread::RunPosted();
    EXPECT_THAT(heard, ElementsAre("one", "two", "from afar"));

    Log::RemoveListener(number);
    Log::Warning("three");
    EXPECT_EQ(heard.size(), 3u);
    const Log::Counts counts = Log::Counted();
    EXPECT_EQ(counts.warnings, 5);
    EXPECT_EQ(counts.errors, 2);
    EXPECT_EQ(counts.exceptions, 1);
}

TEST(Log, NamesWhatWasThrown) {
    std::vector<std::string> heard;
    const int number = Log::AddListener([&](const Log::Entry& entry) { heard.push_back(entry.text); });
    Log::Exception(Dolls::TooManyHats("seven hats"), "Wardrobe.Open");
    try {
        throw 7;
    } catch (...) { Log::Exception(std::current_exception()); }
    Log::RemoveListener(number);
    EXPECT_THAT(heard, ElementsAre("Wardrobe.Open Dolls::TooManyHats - seven hats", "int - no description"));
}

TEST(MainThread, RunsPostedCallsOncePerFrame) {
    std::string order;
    MainThread::Post([&] {
        order += 'a';
        MainThread::Post([&] { order += 'c'; });
        MainThread::RunPosted(); // from inside: must neither repeat nor lose anything
        throw std::runtime_error("one bad call");
    });
    std::thread([&] { MainThread::Post([&] { order += 'b'; }); }).join();
    MainThread::RunPosted();
    EXPECT_EQ(order, "ab");
    MainThread::RunPosted();
    EXPECT_EQ(order, "abc");
}
