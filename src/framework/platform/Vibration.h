#pragma once

#include "engine/device/Device.h"
#include "framework/SafeEvent.h"

namespace KOZ {

/// Shakes the phone. Devices without a vibrator stay still.
class Vibration {
public:
    static bool IsAllowPlatform(Engine::Device::Platform platform) {
        return platform == Engine::Device::Platform::Android;
    }
    /// What the player has chosen; false too when it turned out that this device can't.
    static bool IsEnabled();
    static void SetEnabled(bool enabled, bool save);

    static void Vibrate(std::int64_t milliseconds);
    /// Pauses and shakes in turns, in milliseconds; a pause comes first.
    static void VibratePattern(const std::vector<std::int64_t>& pattern);
    static void Cancel();

    static inline SafeEvent<bool> OnVibroEnabled;

    /// Start-up: what was saved, and a new try when the vibrator did not answer before.
    static void Init();
};

} // namespace KOZ
