#include "framework/platform/AnalyticsManager.h"

#include "engine/device/Device.h"
#include "framework/debug/KOZDebug.h"
#include "framework/scenes/SceneLoaderBase.h"

namespace KOZ {

constexpr size_t longestName = 40;

void AnalyticsManager::Log(const EventName& event, const Fields& fields) {
    if (event.empty() || event.size() > longestName)
        return Debug::Error(KOZDebug::Analytics, Text("Invalid parameter name: Param names can be 1..",
                                                      longestName, " characters long!"));
    if (Engine::Device::IsMobile()) OnLogEvent.Raise(event, fields);
}

void AnalyticsManager::Log(const EventName& event, const std::string& message) {
    Log(event, message.empty() ? Fields{} : Fields{{"message", message}});
}

void AnalyticsManager::Log(const EventName& event, const std::string& field, const FieldValue& value) {
    Log(event, Fields{{field, value}});
}

static void ReportScene(Ref<Engine::Scene>, Ref<Engine::Scene> now) {
    if (!now || now->name == SceneLoaderBase::noneScene) return;
    std::string name = now->name;
    if (AnalyticsManager::game_mode > 0) name += Text('_', AnalyticsManager::game_mode);
    AnalyticsManager::Log(AnalyticsEvents::LogScreen, name);
}

void AnalyticsManager::ReportScenes() {
    Engine::Scene::onActiveChanged.AddOnce(Callback<Ref<Engine::Scene>, Ref<Engine::Scene>>(&ReportScene));
}

} // namespace KOZ
