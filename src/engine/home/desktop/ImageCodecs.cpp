#include "engine/home/ImageCodecs.h"

#include "engine/home/desktop/LateLibraries.h"

namespace Engine {

/// It brings a library for each kind of picture file along, while the game's own pictures need none.
const ImageCodecs& ImageCodecs::Get() {
    static const ImageCodecs loaded = [] {
        static const LateLibraries library{"libSDL2_image-2.0.so.0"};
        // Now, since afterwards several threads may decode at once.
        library.Find<decltype(::IMG_Init)>("IMG_Init")(IMG_INIT_PNG | IMG_INIT_JPG);
        return ImageCodecs{library.Find<decltype(::IMG_LoadPNG_RW)>("IMG_LoadPNG_RW"),
                           library.Find<decltype(::IMG_LoadJPG_RW)>("IMG_LoadJPG_RW"),
                           library.Find<decltype(::IMG_SavePNG_RW)>("IMG_SavePNG_RW"),
                           library.Find<decltype(::IMG_SaveJPG_RW)>("IMG_SaveJPG_RW")};
    }();
    return loaded;
}

} // namespace Engine
