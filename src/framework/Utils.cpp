#include "framework/Utils.h"

#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Veil.h"
#include "framework/services/NextFrameCall.h"

#include <charconv>
#include <chrono>

namespace KOZ {

bool Utils::EqualIgnoringCase(std::string_view a, std::string_view b) {
    auto lower = [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 'a' - 'A') : c; };
    return std::equal(a.begin(), a.end(), b.begin(), b.end(),
                      [&](char x, char y) { return lower(x) == lower(y); });
}

std::string Utils::ConvertToString(const std::vector<std::string>& list) {
    std::string text = Text("Length = ", list.size(), '\n');
    for (size_t i = 0; i < list.size(); ++i) text += Text(i, ":\t", list[i], '\n');
    return text;
}

std::string Utils::UnencodeHtml(std::string text) {
    for (size_t start = 0; (start = text.find("&#", start)) != text.npos;) {
        size_t end = text.find(';', start);
        if (end == text.npos) break;
        text.erase(start, end + 1 - start);
    }
    return text;
}

/// Local time in seconds, counted as if there were no time zones.
static std::int64_t LocalSeconds() {
    using namespace std::chrono;
    Engine::Device::DateTime now = Engine::Device::Now();
    sys_days day = year(now.year) / month(unsigned(now.month)) / std::chrono::day(unsigned(now.day));
    return seconds(day.time_since_epoch()).count() + now.hour * 3600 + now.minute * 60 + now.second;
}

void Utils::SetCurrentTimeToPref(const std::string& key) {
    Engine::Preferences::SetString(key, Text(LocalSeconds()));
    NextFrameCall::SavePrefs();
}

bool Utils::HasTimePassed(const std::string& key, int days, bool otherwise) {
    std::string text = Engine::Preferences::GetString(key);
    std::int64_t then = 0;
    auto [end, problem] = std::from_chars(text.data(), text.data() + text.size(), then);
    if (problem != std::errc() || end != text.data() + text.size()) return otherwise;
    return then + std::int64_t(days) * 24 * 3600 < LocalSeconds();
}

Steps Utils::FadeAction(Ref<Engine::Group> group, float opacity, float seconds, Callback<> then,
                        bool toggleObject) {
    opacity = std::clamp(opacity, 0.f, 1.f);
    if (toggleObject && opacity > 0.99f) group->object->SetActive(true);
    if (seconds <= 0) group->SetOpacity(opacity);
    const float speed = seconds > 0 ? std::abs(opacity - group->opacity) / seconds : 0;
    while (group && group->opacity != opacity) {
        group->SetOpacity(Engine::MoveTowards(group->opacity, opacity, speed * Time::RealDelta()));
        co_await NextFrame();
    }
    if (group && toggleObject && opacity < 0.01f) group->object->SetActive(false);
    then();
}

} // namespace KOZ
