#pragma once

#include "engine/home/WebRequest.h"

#include <optional>

namespace KOZ::AppStore {

/// Finds its way forward through the text of a shop's page.
class StorePage {
public:
    /// Asks for a page as a desktop's browser would, which is what the markers fit.
    static Engine::WebRequest Request(const std::string& url,
                                      std::function<void(const Engine::WebRequest&)> onDone);

    explicit StorePage(std::string_view text) : rest(text) {}

    /// Moves behind the last of the markers, each looked for behind the one before. Stays, and gives false,
    /// when one is missing.
    bool Pass(std::initializer_list<std::string_view> markers);
    /// From here to the next `end`; empty when there is none.
    std::string UpTo(std::string_view end) const;

private:
    std::string_view rest;
};

} // namespace KOZ::AppStore
