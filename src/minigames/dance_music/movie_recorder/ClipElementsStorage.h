#pragma once

#include "engine/Engine.h"

namespace Game::MusicVideo::Runtime {

/// Tells which object an id of a clip means.
class ClipElementsStorage : public Component {
public:
    struct ElementEntry {
        int Id = 0;
        Ref<Object> Element; ///< for flips, orders and moves: the one that has the sprite or the skeleton

        FIELDS(Id, Element)
    };

    /// None for an unknown id.
    Ref<Object> GetElementById(int id) const;

private:
    std::vector<ElementEntry> elementEntries;
    FIELDS(elementEntries)
};

} // namespace Game::MusicVideo::Runtime
