/*
 * Gives every canvas of the battle's screen the same camera, handed in from outside.
 */
#include "minigames/dance_music/dance_battle/views/UI.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

COMPONENT(UI, Component)

void UI::Initialize(Ref<Engine::Camera> camera) {
    for (const Ref<Engine::Canvas>& canvas : canvases) canvas->SetCamera(camera);
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
