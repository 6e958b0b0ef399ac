#pragma once

#include <chrono>
#include <string>

namespace Engine::Device {
enum class Platform;
}

namespace KOZ {

/// The part of `Utils` that knows this device, and what the game has noted on it.
class DeviceUtils {
public:
    static Engine::Device::Platform GetTargetPlatform();
    /// What the device calls the game.
    static std::string GetApplicationBundle();
    /// Tells this installation from others. It is drawn at first use, and saved.
    static std::string GetUID();

    /// Remembers when this was.
    static void SetCurrentTimeToPref(const std::string& key);
    /// Whether that is longer ago; `otherwise` when nothing was remembered.
    static bool HasTimePassed(const std::string& key, std::chrono::seconds span, bool otherwise = true);
    static bool HasTimePassed(const std::string& key, int days, bool otherwise = true) {
        return HasTimePassed(key, std::chrono::days(days), otherwise);
    }
};

} // namespace KOZ
