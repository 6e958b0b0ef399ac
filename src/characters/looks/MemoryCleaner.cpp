/*
 * Puts off the unloading of unused resources and starts the wait anew with each call, so quick
 * changes end in one unload.
 */
#include "characters/looks/MemoryCleaner.h"

namespace Game::Scripts::CharactersModule {

COMPONENT(MemoryCleaner, Component)

MemoryCleaner& MemoryCleaner::Instance() {
    if (!instance) {
        instance = Object::New<MemoryCleaner>("MemoryCleaner");
        instance->object->KeepAcrossScenes();
    }
    return *instance;
}

void MemoryCleaner::Clear() {
    MemoryCleaner& cleaner = Instance();
    // Without this each change would bring an unload of its own.
    cleaner.CancelCalls();
    cleaner.CallAfter(DELAY_FOR_MEMORY_CLEAN, {&cleaner, [] { Resources::UnloadUnused(); }});
}

} // namespace Game::Scripts::CharactersModule
