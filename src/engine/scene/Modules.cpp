#include "engine/Modules.h"

namespace Engine {

void RegisterObjects();
void RegisterPhysics();
void RegisterDrawing();
void RegisterTweens();
void RegisterSkeletons();

void RegisterModules() {
    static bool isDone = false;
    if (std::exchange(isDone, true)) return;
    RegisterObjects();
    RegisterPhysics();
    RegisterDrawing();
    RegisterTweens();
    RegisterSkeletons();
}

} // namespace Engine
