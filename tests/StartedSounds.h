#pragma once

#include "engine/device/Log.h"

#include <algorithm>
#include <vector>

namespace Engine {

/// All sounds that start while it exists, as "FX SFX_goal" or "VOICE variduv_1".
class StartedSounds {
public:
    StartedSounds() = default;
    StartedSounds(const StartedSounds&) = delete;
    ~StartedSounds() { Log::RemoveListener(listener); }

    /// Those whose names begin so.
    int Count(std::string_view beginning) const {
        return int(std::ranges::count_if(
            names, [&](const std::string& name) { return name.starts_with(beginning); }));
    }

private:
    static constexpr std::string_view mark = "sound ";

    std::vector<std::string> names;
    int listener = Log::AddListener([this](const Log::Entry& entry) {
        if (entry.text.starts_with(mark)) names.push_back(entry.text.substr(mark.size()));
    });
};

} // namespace Engine
