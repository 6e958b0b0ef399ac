#include "metagame/tutorials/TutorialStep.h"

namespace Game::Tutorial {

COMPONENT(TutorialStep, Component, DOAction)

} // namespace Game::Tutorial
