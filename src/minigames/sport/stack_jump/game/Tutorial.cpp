#include "minigames/sport/stack_jump/game/Tutorial.h"

#include "engine/device/Preferences.h"

namespace Game::StackJump {

COMPONENT(Tutorial, Component)

bool Tutorial::IsTutorialCompleted() const { return Engine::Preferences::Has(key); }

void Tutorial::SetTutorialCompleted() {
    Engine::Preferences::SetInt(key, 1);
    Engine::Preferences::Flush();
}

} // namespace Game::StackJump
