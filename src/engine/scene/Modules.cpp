#include "engine/Modules.h"

namespace Engine {

void RegisterObjects();
void RegisterPhysics();
void RegisterDrawing();
void RegisterUi();
void RegisterTweens();
void RegisterSkeletons();

void RegisterModules() {
    static bool isDone = false;
    if (std::exchange(isDone, true)) return;
    RegisterObjects();
    RegisterPhysics();
    RegisterDrawing();
    RegisterUi();
    RegisterTweens();
    RegisterSkeletons();
}

} // namespace Engine
