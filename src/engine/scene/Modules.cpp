#include "engine/Modules.h"

namespace Engine {

void RegisterObjects();
void RegisterSkeletons();

void RegisterModules() {
    static bool isDone = false;
    if (std::exchange(isDone, true)) return;
    RegisterObjects();
    RegisterSkeletons();
}

} // namespace Engine
