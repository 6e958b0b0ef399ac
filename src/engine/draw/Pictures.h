#pragma once

#include "engine/draw/Sprite.h"

namespace Engine {

/// The baked pictures: every "*.pack" in the content's folder art. Each holds the pictures of the folder that
/// it is named after.
class Pictures {
public:
    static std::vector<std::string> Names(std::string_view folder = "");
    /// Decodes these ahead, from any thread; names that are no pictures are passed over.
    static void Prepare(const std::vector<std::string>& names);
    /// Of all that anybody holds, in view or not.
    static int64_t LoadedPixels();

private:
    friend void RegisterDrawing();
    static Asset* Make(const std::string& name);
};

} // namespace Engine
