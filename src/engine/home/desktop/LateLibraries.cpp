#include "engine/home/desktop/LateLibraries.h"

#include "engine/data/Text.h"

#include <dlfcn.h>
#include <stdexcept>

namespace Engine {

LateLibraries::LateLibraries(std::initializer_list<const char*> files) {
    for (const char* file : files) {
        opened.push_back(dlopen(file, RTLD_LAZY | RTLD_LOCAL));
        if (!opened.back()) throw std::runtime_error(dlerror());
    }
}

void* LateLibraries::AddressOf(const char* name) const {
    for (void* library : opened)
        if (void* function = dlsym(library, name)) return function;
    throw std::runtime_error(Text("no library has the function ", name));
}

} // namespace Engine
