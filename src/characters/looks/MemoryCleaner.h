#pragma once

#include "engine/Engine.h"

namespace Game::Scripts::CharactersModule {

/// Frees what nobody uses any more, once a row of changes is over. There is one, through all scenes.
class MemoryCleaner : public Component {
public:
    static constexpr float DELAY_FOR_MEMORY_CLEAN = 1; ///< s

    /// Made when it is needed first.
    static MemoryCleaner& Instance();
    /// Cleans that long after the last call.
    static void Clear();

private:
    static inline Ref<MemoryCleaner> instance;
};

} // namespace Game::Scripts::CharactersModule
