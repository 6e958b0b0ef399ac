#include "engine/home/PackFile.h"

#include "engine/data/Text.h"
#include "engine/home/browser/Core.h"

#include <emscripten.h>
#include <functional>
#include <stdexcept>

namespace Engine {

/// The file's end, its list, is here from the start. What stands before it comes in parcels.
struct PackFile::Access {
    std::string path;
    Core::File file;
};

PackFile::PackFile(const std::string& path) {
    const auto found = Core::Files().find(path);
    if (found == Core::Files().end()) throw std::runtime_error(Text(path, " cannot be read"));
    access.reset(new Access{path, found->second});
}

PackFile::~PackFile() = default;

uint64_t PackFile::Size() const { return access->file.before + access->file.bytes.size(); }

/// None while they are on their way.
static std::string_view Fetch(const std::string& path, uint64_t start, size_t length) {
    char* bytes = new char[length];
    const bool isHere = EM_ASM_INT(
        { return Parcels.copyPart(UTF8ToString($0), $1, $2, $3); }, path.c_str(), double(start),
        double(length), bytes);
    if (isHere) return {bytes, length};
    delete[] bytes;
    return {};
}

PackFile::Part::Part(const PackFile& file, uint64_t start, uint64_t length)
    : bytes(start >= file.access->file.before
                ? file.access->file.bytes.substr(start - file.access->file.before, length)
                : Fetch(file.access->path, start, size_t(length))) {}

PackFile::Part::~Part() {
    const bool isOfCore = std::less_equal()(Core::whole.begin(), bytes.begin()) &&
                          std::less()(bytes.begin(), Core::whole.end());
    if (!isOfCore) delete[] bytes.data();
}

} // namespace Engine
