#include "framework/platform/AnalyticsManager.h"

#include "engine/device/Device.h"
#include "framework/TextParts.h"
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

void AnalyticsManager::LogEvent(const EventName& event, std::string_view message) {
    Log(event, ConvertStringToFieldss(message));
}

// ---- fields as text ----

static AnalyticsManager::FieldValue ValueOf(std::string_view text) {
    if (text.find_first_not_of("0123456789.") == text.npos) {
        if (const auto whole = TextParts::ToNumber<int>(text)) return *whole;
        const auto number = TextParts::ToNumber<float>(text);
        if (number && text.find('.') != text.npos) return *number;
    }
    return std::string(text);
}

AnalyticsManager::Fields AnalyticsManager::ConvertStringToFieldss(std::string_view message) {
    Fields fields;
    const auto set = [&](std::string_view key, FieldValue value) {
        std::erase_if(fields, [&](const auto& field) { return field.first == key; });
        fields.emplace_back(key, std::move(value));
    };
    for (std::string_view part : TextParts::Split(message, ";")) {
        const std::vector<std::string_view> pieces = TextParts::Split(part, ":");
        if (pieces.size() == 1) set("message", std::string(pieces[0]));
        if (pieces.size() > 1) set(pieces[0], ValueOf(TextParts::Trim(pieces[1])));
    }
    return fields;
}

std::string AnalyticsManager::ConvertFieldsToString(const Fields& fields) {
    std::string text;
    for (const auto& [key, value] : fields)
        text += Text(text.empty() ? "" : ";", key, ':',
                     std::visit([](const auto& it) { return Text(it); }, value));
    return text;
}

bool AnalyticsManager::validateParam(std::string_view name) {
    if (name.find_first_of(" :.") == name.npos) return true;
    Debug::Error(KOZDebug::Analytics,
                 Text("Invalid parameter name: Param names may only contain alphanumeric characters and "
                      "underscores '_', and must start with an alphabetic character.\nName: ",
                      name));
    return false;
}

// ---- scenes ----

static void ReportScene(Ref<Engine::Scene>, Ref<Engine::Scene> now) {
    if (!now || now->name == SceneLoaderBase::noneScene) return;
    std::string name = now->name;
    if (AnalyticsManager::game_mode > 0) name += Text('_', AnalyticsManager::game_mode);
    AnalyticsManager::OnScreenViewLog.Raise(name, now);
    if (!name.empty()) AnalyticsManager::Log(AnalyticsEvents::LogScreen, name);
}

void AnalyticsManager::ReportScenes() {
    Engine::Scene::onActiveChanged.AddOnce(Callback<Ref<Engine::Scene>, Ref<Engine::Scene>>(&ReportScene));
}

} // namespace KOZ
