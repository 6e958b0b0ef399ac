/*
 * Turns runtime type information into readable class names through the C++ ABI's demangler, or
 * gives the raw name when that fails.
 */
#include "engine/device/ClassName.h"

#include <cstdlib>
#include <cxxabi.h>

namespace Engine {

std::string FullClassName(const std::type_info& type) {
    int status = 0;
    char* readable = abi::__cxa_demangle(type.name(), nullptr, nullptr, &status);
    std::string name = status == 0 ? readable : type.name();
    std::free(readable);
    return name;
}

std::string ClassName(const std::type_info& type) {
    const std::string full = FullClassName(type);
    // Searches backwards from the first '<', so colons inside template arguments don't count:
    // "A::B<C::D>" gives "B<C::D>".
    const size_t colons = full.rfind("::", full.find('<'));
    return colons == full.npos ? full : full.substr(colons + 2);
}

} // namespace Engine
