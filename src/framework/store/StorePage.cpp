/*
 * Requests a shop's page and walks through its text by markers. Pass moves the place, UpTo only
 * reads from it, so the two are used in turn. The page holds a view, and its text must outlive it.
 */
#include "framework/store/StorePage.h"

namespace KOZ::AppStore {

constexpr auto userAgent =
    "Mozilla/5.0 (Windows; U; WindowsNT 5.1; en-US; rv1.8.1.6) Gecko/20070725 Firefox/2.0.0.6";

Engine::WebRequest StorePage::Request(const std::string& url,
                                      std::function<void(const Engine::WebRequest&)> onDone) {
    Engine::WebRequest::Options options;
    options.headers.emplace_back("User-Agent", userAgent);
    options.onDone = std::move(onDone);
    return Engine::WebRequest(url, std::move(options));
}

bool StorePage::Pass(std::initializer_list<std::string_view> markers) {
    // The search runs on a copy, so a marker missing halfway leaves the place untouched. With
    // markers "a" and "c", "xabcd" leaves "d".
    std::string_view behind = rest;
    for (std::string_view marker : markers) {
        const size_t at = behind.find(marker);
        if (at == behind.npos) return false;
        behind.remove_prefix(at + marker.size());
    }
    rest = behind;
    return true;
}

std::string StorePage::UpTo(std::string_view end) const {
    const size_t at = rest.find(end);
    return at == rest.npos ? "" : std::string(rest.substr(0, at));
}

} // namespace KOZ::AppStore
