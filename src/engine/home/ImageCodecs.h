#pragma once

#include <SDL_image.h>

namespace Engine {

/// SDL_image's functions for PNG and JPEG files.
struct ImageCodecs {
    decltype(::IMG_LoadPNG_RW)* loadPng;
    decltype(::IMG_LoadJPG_RW)* loadJpeg;
    decltype(::IMG_SavePNG_RW)* savePng;
    decltype(::IMG_SaveJPG_RW)* saveJpeg;

    /// From any thread.
    static const ImageCodecs& Get();
};

} // namespace Engine
