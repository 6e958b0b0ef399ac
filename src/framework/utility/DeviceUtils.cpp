/*
 * Answers questions about the device and keeps two kinds of notes in the preferences: the
 * installation's identifier and points in time. SetCurrentTimeToPref writes such a point and
 * HasTimePassed compares it with now, both by the same local clock.
 */
#include "framework/utility/DeviceUtils.h"

#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "framework/services/NextFrameCall.h"

#include <charconv>

namespace KOZ {

constexpr auto uidKey = "UID";

Engine::Device::Platform DeviceUtils::GetTargetPlatform() { return Engine::Device::About().platform; }
std::string DeviceUtils::GetApplicationBundle() { return Engine::Device::About().applicationId; }

std::string DeviceUtils::GetUID() {
    std::string uid = Engine::Preferences::GetString(uidKey);
    if (!uid.empty()) return uid;
    uid = Random::Uuid();
    Engine::Preferences::SetString(uidKey, uid);
    NextFrameCall::SavePrefs();
    return uid;
}

/// Local time in seconds, counted as if there were no time zones.
static std::int64_t LocalSeconds() {
    using namespace std::chrono;
    Engine::Device::DateTime now = Engine::Device::Now();
    // Days since 1970 are counted by the calendar: 2 January 1970, 01:00:00 gives 86,400 + 3,600 =
    // 90,000.
    sys_days day = year(now.year) / month(unsigned(now.month)) / std::chrono::day(unsigned(now.day));
    return seconds(day.time_since_epoch()).count() + now.hour * 3600 + now.minute * 60 + now.second;
}

void DeviceUtils::SetCurrentTimeToPref(const std::string& key) {
    Engine::Preferences::SetString(key, Text(LocalSeconds()));
    NextFrameCall::SavePrefs();
}

bool DeviceUtils::HasTimePassed(const std::string& key, std::chrono::seconds span, bool otherwise) {
    std::string text = Engine::Preferences::GetString(key);
    std::int64_t then = 0;
    auto [end, problem] = std::from_chars(text.data(), text.data() + text.size(), then);
    // The whole text must be a number; "12x" is put aside like any other unreadable note. The span
    // must be exceeded: with 1,000 noted and a span of 60, 1,060 gives false and 1,061 true.
    if (problem == std::errc() && end == text.data() + text.size())
        return then < LocalSeconds() - span.count();
    if (!text.empty()) Engine::Preferences::PutAside(key);
    return otherwise;
}

} // namespace KOZ
