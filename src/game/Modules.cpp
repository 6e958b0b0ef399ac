#include "game/Modules.h"

#include "engine/Modules.h"

#include <utility>

void RegisterFramework();
void RegisterFoundation();
void RegisterCharacters();
void RegisterLocation();
void RegisterMetagame();
namespace Showroom {
void RegisterShowroom();
}

void RegisterGame() {
    static bool isDone = false;
    if (std::exchange(isDone, true)) return;
    Engine::RegisterModules();
    RegisterFramework();
    RegisterFoundation();
    RegisterCharacters();
    RegisterLocation();
    RegisterMetagame();
    Showroom::RegisterShowroom();
}
