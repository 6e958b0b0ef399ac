#include "minigames/sport/stack_jump/game/Tutorial.h"

#include "engine/device/Preferences.h"
#include "metagame/tutorials/RememberLesson.h"

namespace Game::StackJump {

COMPONENT(Tutorial, Component)

bool Tutorial::IsTutorialCompleted() const { return Engine::Preferences::Has(key); }

void Tutorial::SetTutorialCompleted() { ::Game::Tutorial::RememberLesson(key); }

} // namespace Game::StackJump
