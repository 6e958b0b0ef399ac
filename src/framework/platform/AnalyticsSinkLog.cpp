#include "framework/platform/AnalyticsSinkLog.h"

#include "engine/device/Device.h"
#include "framework/AwakeStatic.h"
#include "framework/debug/KOZDebug.h"

namespace KOZ::AnalyticsLog {

static void WriteEvent(const std::string& event, const AnalyticsSinkLog::Parameters& parameters) {
    std::string line = event;
    for (const auto& [name, value] : parameters)
        line += std::visit([&](const auto& it) { return Text(' ', name, '=', it); }, value);
    Debug::Log(KOZDebug::Analytics, line);
}

std::function<void(const std::string&, const AnalyticsSinkLog::Parameters&)> AnalyticsSinkLog::send =
    WriteEvent;

static void Forward(const std::string& event, const AnalyticsManager::Fields& fields) {
    if (event != Engine::EnumName(AnalyticsEvents::LogScreen)) return AnalyticsSinkLog::send(event, fields);
    for (const auto& [name, value] : fields)
        if (name == "message") return AnalyticsSinkLog::send(event, {{"screen", value}});
    AnalyticsSinkLog::send(event, {});
}

void AnalyticsSinkLog::Subscrbe() {
    AwakeStatic::Done();
    limitUserTracking = Engine::Device::About().platform == Engine::Device::Platform::IOS;
    deviceStatsEnabled = !limitUserTracking;
    AnalyticsManager::ReportScenes();
    AnalyticsManager::OnLogEvent.AddOnce(
        Callback<const std::string&, const AnalyticsManager::Fields&>(&Forward));
}

} // namespace KOZ::AnalyticsLog
