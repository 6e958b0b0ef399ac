/*
 * Hands the finger hint components to registration, then books the hand pool's preparation to run
 * before the first scene.
 */
#include "engine/scene/StartUp.h"
#include "metagame/finger_hints/FingerManager.h"

namespace KOZ_Tutorials {

COMPONENT_LIST(RegisterFingerParts, Finger, HandSide, Test)

} // namespace KOZ_Tutorials

void RegisterFingerHints() {
    KOZ_Tutorials::RegisterFingerParts();
    Engine::StartUp::BeforeFirstScene("finger hints", &KOZ_Tutorials::FingerManager::Init);
}
