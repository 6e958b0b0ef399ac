#pragma once

#include "Play.h"

#include "engine/device/Log.h"

namespace KOZ {

/// Somebody to call, who writes down when.
struct Witness : Component {
    std::vector<std::string> heard;

    void Hear() { heard.push_back("call"); }
    void HearFlag(bool flag) { heard.push_back(flag ? "on" : "off"); }
    void Fail() {
        heard.push_back("fail");
        throw std::runtime_error("no");
    }
    int Count() const { return int(heard.size()); }
};

/// What is logged while this lives.
struct LogLines {
    std::vector<Log::Entry> entries;
    int number = Log::AddListener([this](const Log::Entry& entry) { entries.push_back(entry); });

    ~LogLines() { Log::RemoveListener(number); }
    bool Has(Log::Type type, std::string_view text) const {
        return std::any_of(entries.begin(), entries.end(), [&](const Log::Entry& entry) {
            return entry.type == type && entry.text.starts_with(text);
        });
    }
};

} // namespace KOZ
