#include "engine/video/FFmpeg.h"

#include <dlfcn.h>

namespace Engine {

namespace {

/// The versions whose headers were compiled; the other libraries come with these.
constexpr const char* libraries[] = {"libavformat.so." AV_STRINGIFY(LIBAVFORMAT_VERSION_MAJOR),
                                     "libswscale.so." AV_STRINGIFY(LIBSWSCALE_VERSION_MAJOR),
                                     "libswresample.so." AV_STRINGIFY(LIBSWRESAMPLE_VERSION_MAJOR)};

void* FindFunction(const std::vector<void*>& opened, const char* name) {
    for (void* library : opened)
        if (void* function = dlsym(library, name)) return function;
    throw std::runtime_error(Text("the video libraries have no ", name));
}

FFmpeg Load() {
    std::vector<void*> opened;
    for (const char* name : libraries) {
        opened.push_back(dlopen(name, RTLD_LAZY | RTLD_LOCAL));
        if (!opened.back()) throw std::runtime_error(dlerror());
    }
    FFmpeg all;
#define FIND(name) all.name = reinterpret_cast<decltype(all.name)>(FindFunction(opened, #name));
    FFMPEG_FUNCTIONS(FIND)
#undef FIND
    all.av_log_set_level(AV_LOG_QUIET); // what goes wrong is told by the player's event
    return all;
}

} // namespace

const FFmpeg& FFmpeg::Get() {
    static const FFmpeg loaded = Load();
    return loaded;
}

} // namespace Engine
