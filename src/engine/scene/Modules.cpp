#include "engine/Modules.h"

namespace Engine {

void RegisterObjects();

void RegisterModules() {
    static bool isDone = false;
    if (std::exchange(isDone, true)) return;
    RegisterObjects();
}

} // namespace Engine
