#include "engine/home/System.h"

#include "engine/home/browser/PageText.h"

#include <emscripten.h>
#include <malloc.h>

namespace Engine {

namespace {

Device::Platform PlatformOf(std::string_view browser) {
    const auto names = [&](std::string_view word) { return browser.find(word) != browser.npos; };
    if (names("Android")) return Device::Platform::Android;
    const bool isTouched = EM_ASM_INT({ return navigator.maxTouchPoints > 1; });
    const bool isTablet = names("Macintosh") && isTouched; // an iPad calls itself a Mac
    return names("iPhone") || names("iPad") || isTablet ? Device::Platform::IOS : Device::Platform::Linux;
}

} // namespace

Device::Facts System::ReadFacts() {
    Device::Facts facts{};
#ifndef NDEBUG
    facts.developmentBuild = true;
#endif
    facts.system = TakeText(EM_ASM_INT({ return allocateUTF8(navigator.userAgent); }));
    facts.platform = PlatformOf(facts.system);
    facts.processor = "WebAssembly";
    facts.processorCount = EM_ASM_INT({ return navigator.hardwareConcurrency || 1; });
    facts.systemMemory = EM_ASM_INT({ return 1024 * (navigator.deviceMemory || 0); });
    return facts;
}

std::optional<std::int64_t> System::MemoryCounter(std::string_view name) {
    const auto heap = mallinfo();
    if (name == "System Used Memory") return EM_ASM_DOUBLE({ return HEAP8.length; });
    if (name == "Total Used Memory") return std::int64_t(unsigned(heap.uordblks));
    if (name == "Total Reserved Memory") return std::int64_t(unsigned(heap.arena));
    return {};
}

Device::Reachability System::Internet() {
    return EM_ASM_INT({ return navigator.onLine; }) ? Device::Reachability::LocalNetwork
                                                    : Device::Reachability::NotReachable;
}

bool System::OpenUrl(const std::string& url) {
    EM_ASM({ window.open(UTF8ToString($0), '_blank', 'noopener'); }, url.c_str());
    return true;
}

/// As on a desktop, two below the project's.
std::filesystem::path System::ProgramFolder() { return "/game/build/web"; }

} // namespace Engine
