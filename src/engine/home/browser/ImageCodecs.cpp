#include "engine/home/ImageCodecs.h"

namespace Engine {

const ImageCodecs& ImageCodecs::Get() {
    static const ImageCodecs linked{IMG_LoadPNG_RW, IMG_LoadJPG_RW, IMG_SavePNG_RW, IMG_SaveJPG_RW};
    return linked;
}

} // namespace Engine
