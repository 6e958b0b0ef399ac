#include "game/Modules.h"

#include "engine/Modules.h"

#include <utility>

void RegisterFramework();
void RegisterFoundation();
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
    RegisterMetagame();
    Showroom::RegisterShowroom();
}
