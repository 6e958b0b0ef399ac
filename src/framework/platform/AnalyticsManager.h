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

    /// With the fields that `message` spells out, such as "level:3;time:2.5;name:ok".
    static void LogEvent(const EventName& event, std::string_view message);
    static void LogStartApplication() { Log(AnalyticsEvents::StartApplication); }

    /// Digits become numbers; a part without a key is the "message". Of two equal keys the later counts.
    static Fields ConvertStringToFieldss(std::string_view message);
    static std::string ConvertFieldsToString(const Fields& fields);
    /// False, with an error in the log, for a name that counting services would refuse.
    static bool validateParam(std::string_view name);

    static inline Event<const std::string&, const Fields&> OnLogEvent;
    /// Before a scene is reported. Listeners may change its name; an empty one is not reported.
    static inline Event<std::string&, Ref<Engine::Scene>> OnScreenViewLog;

    /// Above 0: is added to the names of scenes.
    static inline int game_mode = 0;

    /// Start-up: reports scenes from the first change on.
    static void ReportScenes();
};

} // namespace KOZ
