#include "engine/Modules.h"

namespace Engine {

void RegisterObjects();
void RegisterTweens();
void RegisterSkeletons();

void RegisterModules() {
    static bool isDone = false;
    if (std::exchange(isDone, true)) return;
    RegisterObjects();
    RegisterTweens();
    RegisterSkeletons();
}

} // namespace Engine
