#pragma once

#include <cstdlib>
#include <string>

namespace Engine {

/// One that the page has made by `allocateUTF8`; its memory is freed.
inline std::string TakeText(char* text) {
    std::string copy = text;
    std::free(text);
    return copy;
}
inline std::string TakeText(int place) { return TakeText(reinterpret_cast<char*>(place)); }

} // namespace Engine
