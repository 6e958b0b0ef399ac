#pragma once

#include <chrono>
#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>

/// The machine that the game runs on: what it is, and what the game can ask of it. Main thread only.
namespace Engine::Device {

enum class Platform { Android, IOS, Windows, MacOS, Linux };

struct Facts {
    Platform platform;
    bool developmentBuild; ///< true unless this is a release build
    std::string applicationId = "fourclubs";
    std::string applicationVersion = "1.0.0";
    int language;       ///< see `LanguageNumber`
    std::string system; ///< name and version, such as "Debian GNU/Linux 12 (bookworm)"
    std::string processor;
    int processorCount;
    int processorFrequency; ///< MHz, 0 when not known
    int systemMemory;       ///< MB
    int graphicsMemory = 0; ///< MB, 0 when not known
};

/// Read from the machine at first use. Whoever knows better writes into it; a test that sets `platform` gets
/// the game's behaviour on that platform.
Facts& About();

/// Devices number their languages from 0 to 42: 10 English, 30 Russian, 42 none that they know. The locale is
/// named as on the desktop, such as "pt_BR.UTF-8".
int LanguageNumber(std::string_view locale);

bool IsMobile();
/// Whether the game runs inside a tool for making scenes. There is none.
constexpr bool IsAuthoringTool() { return false; }

/// Bytes of "Total Used Memory", "Total Reserved Memory" or "System Used Memory"; none for a counter that
/// this machine lacks.
std::optional<std::int64_t> MemoryCounter(std::string_view name);

struct DateTime {
    int year, month, day; ///< month and day from 1
    int hour, minute, second, millisecond;
    int weekday; ///< 0 = Sunday
};
/// The local date and time; in a driven run they follow the driven clock.
DateTime Now();

/// Ends the game after the current frame.
void Quit();
bool QuitRequested();

void CopyText(const std::string& text);

/// Opens a page, letter or shop outside the game. Only http, https, mailto and market addresses are let
/// through; false when nothing was opened.
bool OpenUrl(const std::string& url);

/// Seconds without a touch after which the screen goes dark.
constexpr int neverSleep = -1;
int SleepTimeout();
void SetSleepTimeout(int seconds);

enum class Reachability { NotReachable, CarrierNetwork, LocalNetwork };
Reachability Internet();

/// Functions that answer in place of the machine: the window has its own clipboard, a driven run its own
/// clock, and a test looks at what would have been opened. An empty one leaves it to the machine.
struct Replacements {
    std::function<std::chrono::system_clock::time_point()> now;
    std::function<void(const std::string& text)> copyText;
    std::function<bool(const std::string& url)> openUrl;
    std::function<void(int seconds)> sleepTimeout;
    std::function<Reachability()> internet;
};
Replacements& Replace();

} // namespace Engine::Device
