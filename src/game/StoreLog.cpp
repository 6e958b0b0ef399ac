#include "game/StoreLog.h"

#include "engine/device/Preferences.h"

namespace Preferences = Engine::Preferences;

constexpr size_t longestShown = 40; // letters

static std::string ValueOf(std::string_view key) {
    if (!Preferences::Has(key)) return "(gone)";
    const std::string text = Preferences::GetString(key);
    return text.size() > longestShown || text.find('\n') != text.npos ? Text("(", text.size(), " letters)")
                                                                      : text;
}

StoreLog::StoreLog() {
    Preferences::Watch([this](std::string_view key) {
        Log::Message(Text("Store: \"", key, "\" = ", ValueOf(key)));
        hasChanged = true;
    });
}

StoreLog::~StoreLog() { Preferences::Watch({}); }

void StoreLog::EndFrame() {
    if (std::exchange(hasChanged, false)) Log::Message("Store: shown");
}
