#include "engine/home/desktop/FFmpeg.h"

#include "engine/home/desktop/LateLibraries.h"

namespace Engine {

namespace {

FFmpeg Load() {
    // The versions whose headers were compiled; the other libraries come with these.
    const LateLibraries libraries{"libavformat.so." AV_STRINGIFY(LIBAVFORMAT_VERSION_MAJOR),
                                  "libswscale.so." AV_STRINGIFY(LIBSWSCALE_VERSION_MAJOR),
                                  "libswresample.so." AV_STRINGIFY(LIBSWRESAMPLE_VERSION_MAJOR)};
    FFmpeg all;
#define FIND(name) all.name = libraries.Find<decltype(::name)>(#name);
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
