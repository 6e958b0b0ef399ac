#include "minigames/sport/stack_jump/game/Bow.h"

#include "minigames/sport/stack_jump/AudioMaterials.h"

namespace Game::StackJump {

COMPONENT(Bow, Component)

void Bow::Activate() {
    animator->Trigger("Unpack");
    for (const Ref<Engine::Particles>& confetti : particles) confetti->Play();
    AudioController::PlaySound(AudioMaterials::newRecord);
}

} // namespace Game::StackJump
