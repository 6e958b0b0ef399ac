#pragma once

#include <cstdint>
#include <map>
#include <string_view>

namespace Engine {

/// What the page has fetched before the game begins: the texts, and the names of all other files of the
/// content. It stays in memory in one piece, where a name is found a hundred times as fast as in emscripten's
/// file system.
struct Core {
    struct File {
        std::string_view bytes;
        std::uint64_t before = 0; ///< bytes of the file that come in parcels; `bytes` follow them
        bool isHere = true;       ///< else all of it comes in one, and then lies in emscripten's file system
    };
    static const std::map<std::string_view, File>& Files();
    /// All of it.
    static inline std::string_view whole;
};

} // namespace Engine
