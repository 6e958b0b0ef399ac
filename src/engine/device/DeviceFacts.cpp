/*
 * Gathers the facts about the machine once and adds the language, which it works out from the
 * locale in the environment. Later calls of About get the same object, so what is written into it
 * also changes the answer of IsMobile.
 */
#include "engine/device/Device.h"
#include "engine/home/System.h"

#include <cstdlib>

namespace Engine::Device {
namespace {

struct LanguageRow {
    std::string_view code;
    int number;
};
// Several codes may share a number, such as "no", "nb" and "nn". The search takes the first match.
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

std::string_view ReadLocale() {
    // The order is that of POSIX: LC_ALL overrides LC_MESSAGES, which overrides LANG. A variable
    // set to nothing counts as not set.
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* value = std::getenv(name);
        if (value && *value) return value;
    }
    return {};
}

} // namespace

Facts& About() {
    static Facts facts = [] {
        Facts read = System::ReadFacts();
        read.language = LanguageNumber(ReadLocale());
        return read;
    }();
    return facts;
}

int LanguageNumber(std::string_view locale) {
    // Cuts off encoding and variant: "pt_BR.UTF-8" becomes "pt_BR", then "pt" below, which gives
    // 28.
    locale = locale.substr(0, locale.find_first_of(".@"));
    if (locale.empty() || locale == "C" || locale == "POSIX") return english;
    // Must come before the region is cut off, since a bare "zh" gives 40.
    if (locale == "zh_TW" || locale == "zh_HK" || locale == "zh_MO") return traditionalChinese;
    const std::string_view code = locale.substr(0, locale.find('_'));
    for (const LanguageRow& row : languages) {
        if (row.code == code) return row.number;
    }
    return notKnown;
}

std::optional<std::int64_t> MemoryCounter(std::string_view name) { return System::MemoryCounter(name); }

bool IsMobile() { return About().platform == Platform::Android || About().platform == Platform::IOS; }

} // namespace Engine::Device
