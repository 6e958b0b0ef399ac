#pragma once

#include "engine/Engine.h"
#include "engine/device/ClassName.h"

namespace KOZ::Utility {

/// The channels of the log. Each puts its tag before its lines; its ordinary messages can be switched off.
enum class KOZDebug { Game, ADS, Audio, Analytics, AssetBundles, SceneLoader = 6, Localization };

/// Writes to the channels.
///
///     Debug::Error(KOZDebug::Audio, "Play is called on null AudioSource");
class Debug {
public:
    /// Only while the channel is on. Ask `IsEnabled` before you build a costly message. A terminal shows it
    /// if the settings or somebody here switched the channel on, not if a development build has it on by
    /// itself.
    static void Log(KOZDebug channel, std::string_view message);
    /// The name of the target's class stands right before the message.
    template <class T> static void Log(KOZDebug channel, const T& target, std::string_view message) {
        if (IsEnabled(channel)) Log(channel, Engine::ClassName(typeid(target)).append(message));
    }
    /// These are always written.
    static void Warning(KOZDebug channel, std::string_view message);
    static void Error(KOZDebug channel, std::string_view message);
    static void Exception(KOZDebug channel, std::string_view message,
                          std::exception_ptr caught = std::current_exception());

    static bool IsEnabled(KOZDebug channel);
    static void SetEnabled(KOZDebug channel, bool on);
    /// For the developer menu. On: every channel speaks. Off: each goes back to its own default.
    static void SetAll(bool on);
    static bool IsSetOn(KOZDebug channel);

    /// "KOZ Audio ► "
    static std::string GetTag(KOZDebug channel);
};

} // namespace KOZ::Utility

namespace KOZ {
using Utility::Debug;
using Utility::KOZDebug;
} // namespace KOZ
