#include "minigames/water/volleyball/match/GameFactory.h"

#include "engine/draw/Camera.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(Environment, Component)
COMPONENT(UI, Component)
COMPONENT(GameFactory, Component)

void UI::Initialize(Ref<Engine::Camera> worldCamera) {
    for (const auto& canvas : canvases) canvas->SetCamera(worldCamera);
}

} // namespace Game::WaterClub::Volleyball::Scripts
