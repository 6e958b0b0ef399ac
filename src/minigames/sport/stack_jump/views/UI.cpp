#include "minigames/sport/stack_jump/views/UI.h"

namespace Game::StackJump {

COMPONENT(UI, Component)

void UI::Initialize(Ref<Engine::Camera> worldCamera) {
    for (const Ref<Engine::Canvas>& canvas : canvasArray) canvas->SetCamera(worldCamera);
}

} // namespace Game::StackJump
