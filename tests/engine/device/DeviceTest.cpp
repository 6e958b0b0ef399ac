#include "engine/device/Device.h"

#include "TemporaryFolder.h"
#include "engine/device/Files.h"

#include <cstdlib>
#include <gtest/gtest.h>
#include <pwd.h>
#include <thread>

using namespace Engine;

namespace {

/// An environment variable that goes back with the test.
struct Variable {
    std::string name, before;
    bool was;

    Variable(const std::string& name, const std::string& value) : name(name), was(std::getenv(name.c_str())) {
        if (was) before = std::getenv(name.c_str());
        setenv(name.c_str(), value.c_str(), 1);
    }
    ~Variable() { was ? setenv(name.c_str(), before.c_str(), 1) : unsetenv(name.c_str()); }
};

} // namespace

TEST(Device, TellsTheLocalTimeOfTheDrivenClock) {
    const Variable zone("TZ", "<+0530>-5:30");
    tzset();
    Device::Replace().now = [] {
        return std::chrono::system_clock::time_point(std::chrono::milliseconds(1'735'669'800'250));
    };
    const Device::DateTime now = Device::Now(); // 2024-12-31 18:30:00.250 UTC
    Device::Replace().now = nullptr;
    EXPECT_EQ(std::tie(now.year, now.month, now.day, now.weekday), std::tuple(2025, 1, 1, 3));
    EXPECT_EQ(std::tie(now.hour, now.minute, now.second, now.millisecond), std::tuple(0, 0, 0, 250));
}

TEST(Device, OpensAddressesWithoutAShell) {
    const TemporaryFolder folder;
    WriteAll(folder / "xdg-open", "#!/bin/sh\nprintf '%s\\n' $# \"$1\" > " + (folder / "now").string() +
                                      "; mv " + (folder / "now").string() + " " +
                                      (folder / "opened").string() + "\n");
    permissions(folder / "xdg-open", std::filesystem::perms::owner_all);
    const Variable path("PATH", folder.path + ":" + std::getenv("PATH"));

    for (const char* url :
         {"file:///etc/passwd", "javascript:alert(1)", "--help", "", "https://a b", "http://a\n"}) {
        EXPECT_FALSE(Device::OpenUrl(url)) << url;
    }
    const std::string url = "https://example.org/?a=1&b=$(touch%20x);'*'";
    EXPECT_TRUE(Device::OpenUrl(url));
    for (int i = 0; i < 500 && !exists(folder / "opened"); ++i)
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    EXPECT_EQ(ReadAll(folder / "opened"), "1\n" + url + "\n");
}

TEST(Device, NumbersLanguages) {
    const std::pair<const char*, int> numbers[] = {
        {"en_GB.UTF-8", 10}, {"ru_RU.UTF-8", 30}, {"sr_RS@latin", 31}, {"vi", 39}, {"zh_CN.GB2312", 40},
        {"zh_TW.UTF-8", 41}, {"kk_KZ.UTF-8", 42}, {"C.UTF-8", 10},     {"", 10},
    };
    for (const auto& [locale, number] : numbers) EXPECT_EQ(Device::LanguageNumber(locale), number) << locale;
}

TEST(Device, CountsMemory) {
    const std::string much(50'000'000, 'm');
    EXPECT_GT(Device::MemoryCounter("System Used Memory"), std::int64_t(much.size()));
    EXPECT_EQ(Device::MemoryCounter("GC Reserved Memory"), std::nullopt);
    EXPECT_GT(Device::About().systemMemory, 100);
    EXPECT_GT(Device::About().processorCount, 0);
}

TEST(Folders, FollowTheDesktop) {
    const TemporaryFolder home;
    const Variable homeVariable("HOME", home.path);
    const Variable data("XDG_DATA_HOME", home / "own");
    const Variable cache("XDG_CACHE_HOME", "relative/is/ignored");
    EXPECT_EQ(Folders::Data(), home / "own/fourclubs");
    EXPECT_EQ(Folders::Cache(), home / ".cache/fourclubs");
    EXPECT_TRUE(is_directory(Folders::Data()) && is_directory(Folders::Cache()));
    Folders::SetData(home / "test");
    EXPECT_EQ(Folders::Data(), home / "test");
    Folders::SetData({});
}

TEST(Folders, AreFoundWithoutAnEnvironment) {
    const Variable home("HOME", ""), cache("XDG_CACHE_HOME", "");
    EXPECT_EQ(Folders::Cache(), std::filesystem::path(getpwuid(getuid())->pw_dir) / ".cache/fourclubs");
}

TEST(Files, WriteAllOrNothing) {
    const TemporaryFolder folder;
    const std::string bytes = std::string(200'000, 'x') + '\0' + "end";
    const auto file = folder / "a/b/picture.png";
    Files::Write(file, bytes);
    EXPECT_EQ(Files::Read(file), bytes);
    Files::Write(file, "");
    EXPECT_EQ(Files::Read(file), "");

    EXPECT_THROW(Files::Read(folder / "none"), std::filesystem::filesystem_error);
    EXPECT_THROW(Files::Read(folder / "a"), std::filesystem::filesystem_error);
    EXPECT_THROW(Files::Write(folder / "a", "a folder stands here"), std::filesystem::filesystem_error);
    EXPECT_TRUE(is_directory(folder / "a/b"));
    EXPECT_EQ(folder.Count(), 1u); // no half-written file is left
}
