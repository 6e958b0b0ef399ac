#pragma once

#include "engine/draw/Sprite.h"

namespace Engine {

/// The baked pictures: every "*.pack" in the content's folder art.
class Pictures {
public:
    /// `Resources::Load<Sprite>` always gives something to see; this tells whether it was ever drawn.
    static bool Has(std::string_view name);
    static std::vector<std::string> Names(std::string_view folder = "");
    /// Decodes these ahead, from any thread; names that are no pictures are passed over.
    static void Prepare(const std::vector<std::string>& names);
    /// Closes the packs, for tests with packs of their own. Sprites that are loaded keep working.
    static void Reopen();

private:
    friend void RegisterDrawing();
    static Asset* Make(const std::string& name);
};

} // namespace Engine
