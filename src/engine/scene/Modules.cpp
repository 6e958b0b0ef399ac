#include "engine/Modules.h"

namespace Engine {

void RegisterObjects();
void RegisterTweens();
void RegisterPhysics();
void RegisterDrawing();
void RegisterUi();
void RegisterInput();
void RegisterSkeletons();
void RegisterSounds();
void RegisterVideos();

void RegisterModules() {
    static bool isDone = false;
    if (std::exchange(isDone, true)) return;
    RegisterObjects();
    RegisterTweens(); // before physics: some move just before its steps
    RegisterPhysics();
    RegisterDrawing();
    RegisterUi();
    RegisterInput(); // after the UI, which first takes the places that fingers then find
    RegisterSkeletons();
    RegisterSounds();
    RegisterVideos();
}

} // namespace Engine
