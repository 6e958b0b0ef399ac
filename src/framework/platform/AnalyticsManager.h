#pragma once

#include "engine/Engine.h"

#include <variant>

namespace KOZ {

/// The events that the game itself reports; an event's name is what is sent.
enum class AnalyticsEvents {
    StartApplication,
    CloseApplication,
    LogScreen,
    Promo,
    VersionApplication,
    Custom = 7,
    LevelComplete = 10,
    DownloadFromServer,
    Notification,
};

/// Reports what happens in the game: on phones to whoever listens, elsewhere to nobody. Every new scene is
/// reported by itself.
///
///     AnalyticsManager::Log("Start_tutorial", key);
class AnalyticsManager {
public:
    using FieldValue = std::variant<std::string, int, float>;
    using Fields = std::vector<std::pair<std::string, FieldValue>>;

    struct EventName : std::string {
        EventName(const char* name) : basic_string(name) {}
        EventName(std::string name) : basic_string(std::move(name)) {}
        EventName(AnalyticsEvents event) : basic_string(Engine::EnumName(event)) {}
    };

    static void Log(const EventName& event, const Fields& fields = {});
    /// With one field, "message"; without any when `message` is empty.
    static void Log(const EventName& event, const std::string& message);
    static void Log(const EventName& event, const std::string& field, const FieldValue& value);

    static inline Event<const std::string&, const Fields&> OnLogEvent;

    /// Above 0: is added to the names of scenes.
    static inline int game_mode = 0;

    /// Start-up: reports scenes from the first change on.
    static void ReportScenes();
};

} // namespace KOZ
