#include "framework/platform/Vibration.h"

#include "engine/device/Java.h"
#include "engine/device/Preferences.h"
#include "framework/services/NextFrameCall.h"

namespace KOZ {

namespace Java = Engine::Java;

constexpr auto className = "com.zuduvedara.nativevibration.Vibration";
constexpr auto enabledKey = "vibroEnabled";

static bool isEnabled = true;
static bool isMissing = false; ///< for the rest of this run
static Java::Object vibrator;

void Vibration::Init() {
    isEnabled = Engine::Preferences::GetIntWithin(enabledKey, 0, 1).value_or(1) == 1;
    isMissing = false;
    vibrator.Release();
}

bool Vibration::IsEnabled() { return isEnabled && !isMissing; }

void Vibration::SetEnabled(bool enabled, bool save) {
    if (save) {
        Engine::Preferences::SetInt(enabledKey, enabled);
        NextFrameCall::SavePrefs();
    }
    isEnabled = enabled;
    OnVibroEnabled.Invoke(enabled);
}

static void CallNative(const char* method, const Java::Arguments& arguments) {
    if (!Vibration::IsAllowPlatform(Engine::Device::About().platform) || !Vibration::IsEnabled()) return;
    try {
        if (!vibrator) vibrator = Java::FindClass(className);
        vibrator.Call(method, arguments);
    } catch (...) {
        Log::Exception(std::current_exception(), Text("Vibration: ", className, " class not found!\n"));
        isMissing = true;
    }
}

void Vibration::Vibrate(std::int64_t milliseconds) { CallNative("Vibrate", {milliseconds}); }
void Vibration::VibratePattern(const std::vector<std::int64_t>& pattern) {
    CallNative("VibratePattern", {pattern});
}
void Vibration::Cancel() { CallNative("Stop", {}); }

} // namespace KOZ
