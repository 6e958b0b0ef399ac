#include "game/showroom/ShortLesson.h"

#include "engine/device/Preferences.h"

namespace Showroom {

COMPONENT(ShortLesson, Game::Tutorial::TutorialBase, Begin, Done)

void ShortLesson::Begin() {
    Engine::Preferences::Delete(key);
    Init();
}

void ShortLesson::Done(int step) {
    if (CurrentStepIndex() == step) NextStep();
}

} // namespace Showroom
