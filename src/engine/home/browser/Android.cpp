#include "engine/home/browser/Android.h"

#include "engine/home/browser/PageText.h"

#include <emscripten.h>

namespace Engine {

constexpr int vibrator = 1, locale = 2;

int Android::FindClass(const std::string& name) {
    if (name == "com.zuduvedara.nativevibration.Vibration") return vibrator;
    return name == "java/util/Locale" ? locale : 0;
}

Java::Value Android::Call(int handle, const std::string& method, const Java::Arguments& arguments) {
    if (method == "getDefault") return Java::Object(locale);
    if (handle == locale) return TakeText(EM_ASM_INT({ return allocateUTF8(Phone.language()); }));
    std::vector<int> times; // to shake, to pause, to shake …; none ends it
    if (method == "Vibrate") times = {int(std::get<std::int64_t>(arguments.at(0)))};
    if (method == "VibratePattern") { // which begins with a pause
        const auto& pattern = std::get<std::vector<std::int64_t>>(arguments.at(0));
        times = {0};
        times.insert(times.end(), pattern.begin(), pattern.end());
    }
    EM_ASM({ Phone.vibrate(HEAP32.subarray($0 >> 2, ($0 >> 2) + $1)); }, times.data(), times.size());
    return {};
}

/// Only "US" is asked for, in whose language the others are named.
Java::Value Android::Field(int, const std::string&) { return Java::Object(locale); }

} // namespace Engine
