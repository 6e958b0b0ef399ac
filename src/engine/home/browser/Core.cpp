#include "engine/home/browser/Core.h"

#include "engine/Engine.h"

#include <emscripten.h>

namespace Engine {

/// A line for each file: its path, its bytes and those before them, or "late". An empty line, then all bytes.
static std::map<std::string_view, Core::File> ReadFiles(std::string_view core) {
    std::map<std::string_view, Core::File> files;
    std::string_view bytes = core.substr(core.find("\n\n") + 2);
    while (core.front() != '\n') {
        const auto take = [&](char end) {
            const std::string_view word = core.substr(0, core.find(end));
            core.remove_prefix(word.size() + 1);
            return word;
        };
        Core::File& file = files[take('\t')];
        const size_t size = size_t(std::atoll(take('\t').data()));
        const std::string_view before = take('\n');
        file.isHere = before != "late";
        file.before = uint64_t(std::atoll(before.data()));
        file.bytes = bytes.substr(0, size);
        bytes.remove_prefix(size);
    }
    return files;
}

const std::map<std::string_view, Core::File>& Core::Files() {
    static const auto files = [] {
        const size_t size = size_t(EM_ASM_INT({ return Parcels.core.length; }));
        char* bytes = new char[size]; // for as long as the game runs
        EM_ASM(
            {
                HEAPU8.set(Parcels.core, $0);
                Parcels.core = null;
            },
            bytes);
        return ReadFiles(whole = {bytes, size});
    }();
    return files;
}

} // namespace Engine
