/*
 * Answers the game's requests to the machine. Where a function is set in Replace(), it is asked
 * first; otherwise the clock, addresses and network state come from the system, while copied text
 * goes nowhere. The quit flag and the sleep timeout are plain variables here, which other code has
 * to read.
 */
#include "engine/device/Device.h"

#include "engine/data/Text.h"
#include "engine/device/Log.h"
#include "engine/home/System.h"

#include <cstring>
#include <ctime>

namespace Engine::Device {
namespace {

bool quitRequested = false;
int sleepTimeout = neverSleep;

constexpr std::string_view openedSchemes[] = {"http:", "https:", "mailto:", "market:"};

bool MayOpen(const std::string& url) {
    const auto isOdd = [](char c) {
        // The cast matters: bytes above 127 could be negative as plain char and would count as
        // control characters, which would refuse UTF-8 text.
        return static_cast<unsigned char>(c) <= ' ' || c == 127 || strchr("\"<>\\`", c);
    };
    return std::any_of(std::begin(openedSchemes), std::end(openedSchemes),
                       [&](std::string_view scheme) { return url.starts_with(scheme); }) &&
           std::none_of(url.begin(), url.end(), isOdd);
}

} // namespace

Replacements& Replace() {
    static Replacements replacements;
    return replacements;
}

DateTime Now() {
    using namespace std::chrono;
    const auto now = Replace().now ? Replace().now() : system_clock::now();
    // Rounded down, not towards zero, so the milliseconds left over stay within 0 to 999 even
    // before 1970.
    const auto seconds = floor<std::chrono::seconds>(now);
    const std::time_t time = system_clock::to_time_t(seconds);
    std::tm local{};
    localtime_r(&time, &local);
    // The C library counts years from 1900 and months from 0.
    return {.year = local.tm_year + 1900,
            .month = local.tm_mon + 1,
            .day = local.tm_mday,
            .hour = local.tm_hour,
            .minute = local.tm_min,
            .second = local.tm_sec,
            .millisecond = int(duration_cast<milliseconds>(now - seconds).count()),
            .weekday = local.tm_wday};
}

void Quit() { quitRequested = true; }
bool QuitRequested() { return quitRequested; }

void CopyText(const std::string& text) {
    if (Replace().copyText) Replace().copyText(text);
}

bool OpenUrl(const std::string& url) {
    if (!MayOpen(url)) {
        Log::Warning(Text("Not an address that the game opens: ", url));
        return false;
    }
    return Replace().openUrl ? Replace().openUrl(url) : System::OpenUrl(url);
}

int SleepTimeout() { return sleepTimeout; }

void SetSleepTimeout(int seconds) {
    // Kept even without a replacement, so SleepTimeout() gives back what was set last.
    sleepTimeout = seconds;
    if (Replace().sleepTimeout) Replace().sleepTimeout(seconds);
}

Reachability Internet() { return Replace().internet ? Replace().internet() : System::Internet(); }

} // namespace Engine::Device
