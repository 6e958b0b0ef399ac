#include "engine/device/Device.h"

#include <charconv>
#include <cstdlib>
#include <fstream>
#include <malloc.h>
#include <thread>
#include <unistd.h>

namespace Engine::Device {
namespace {

struct LanguageRow {
    std::string_view code;
    int number;
};
constexpr LanguageRow languages[] = {
    {"af", 0},  {"ar", 1},  {"eu", 2},  {"be", 3},  {"bg", 4},  {"ca", 5},  {"cs", 7},  {"da", 8},
    {"nl", 9},  {"en", 10}, {"et", 11}, {"fo", 12}, {"fi", 13}, {"fr", 14}, {"de", 15}, {"el", 16},
    {"he", 17}, {"iw", 17}, {"hu", 18}, {"is", 19}, {"id", 20}, {"in", 20}, {"it", 21}, {"ja", 22},
    {"ko", 23}, {"lv", 24}, {"lt", 25}, {"no", 26}, {"nb", 26}, {"nn", 26}, {"pl", 27}, {"pt", 28},
    {"ro", 29}, {"ru", 30}, {"sr", 31}, {"hr", 31}, {"bs", 31}, {"sh", 31}, {"sk", 32}, {"sl", 33},
    {"es", 34}, {"sv", 35}, {"th", 36}, {"tr", 37}, {"uk", 38}, {"vi", 39}, {"zh", 40},
};
constexpr int english = 10;
constexpr int traditionalChinese = 41;
constexpr int notKnown = 42;

Platform ReadPlatform() {
#if defined(__ANDROID__)
    return Platform::Android;
#elif defined(__APPLE__)
    return Platform::MacOS;
#elif defined(_WIN32)
    return Platform::Windows;
#else
    return Platform::Linux;
#endif
}

std::string_view ReadLocale() {
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* value = std::getenv(name);
        if (value && *value) return value;
    }
    return {};
}

/// What stands behind `key` and the divider in the first line that begins with the key.
std::string ReadLine(const char* file, std::string_view key, char divider) {
    std::ifstream lines(file);
    for (std::string line; std::getline(lines, line);) {
        if (!line.starts_with(key)) continue;
        const std::size_t begin = line.find_first_not_of(" \t\"", line.find(divider) + 1);
        const std::size_t end = line.find_last_not_of(" \t\"");
        return begin == std::string::npos ? "" : line.substr(begin, end + 1 - begin);
    }
    return {};
}

Facts ReadFacts() {
    Facts facts{};
    facts.platform = ReadPlatform();
#ifndef NDEBUG
    facts.developmentBuild = true;
#endif
    facts.language = LanguageNumber(ReadLocale());
    facts.system = ReadLine("/etc/os-release", "PRETTY_NAME", '=');
    facts.processor = ReadLine("/proc/cpuinfo", "model name", ':');
    facts.processorCount = int(std::thread::hardware_concurrency());
    facts.processorFrequency = std::atoi(ReadLine("/proc/cpuinfo", "cpu MHz", ':').c_str());
    facts.systemMemory = int(sysconf(_SC_PHYS_PAGES) / 1024 * sysconf(_SC_PAGESIZE) / 1024);
    return facts;
}

} // namespace

Facts& About() {
    static Facts facts = ReadFacts();
    return facts;
}

int LanguageNumber(std::string_view locale) {
    locale = locale.substr(0, locale.find_first_of(".@"));
    if (locale.empty() || locale == "C" || locale == "POSIX") return english;
    if (locale == "zh_TW" || locale == "zh_HK" || locale == "zh_MO") return traditionalChinese;
    const std::string_view code = locale.substr(0, locale.find('_'));
    for (const LanguageRow& row : languages) {
        if (row.code == code) return row.number;
    }
    return notKnown;
}

bool IsMobile() { return About().platform == Platform::Android || About().platform == Platform::IOS; }

std::optional<std::int64_t> MemoryCounter(std::string_view name) {
    if (name == "System Used Memory") {
        std::int64_t all = 0, resident = 0;
        std::ifstream("/proc/self/statm") >> all >> resident;
        if (resident > 0) return resident * sysconf(_SC_PAGESIZE);
    }
    const auto heap = mallinfo2();
    if (name == "Total Used Memory") return std::int64_t(heap.uordblks + heap.hblkhd);
    if (name == "Total Reserved Memory") return std::int64_t(heap.arena + heap.hblkhd);
    return {};
}

} // namespace Engine::Device
