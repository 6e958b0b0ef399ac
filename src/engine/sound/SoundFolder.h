#pragma once

#include "engine/sound/SoundClip.h"

namespace Engine {

/// The sounds that the game carries with it, found without regard to case.
class SoundFolder {
public:
    static Asset* Make(const std::string& path);
    static std::vector<std::string> List(const std::string& folder);
    /// As the file is written; `path` itself when there is none.
    static std::string ExactPath(const std::string& path);
};

} // namespace Engine
