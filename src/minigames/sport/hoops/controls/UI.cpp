#include "minigames/sport/hoops/controls/UI.h"

#include "engine/draw/Camera.h"

namespace Game::SportClub::Hoops::Scripts {

COMPONENT(UI, Component)

void UI::Initialize(const Ref<Engine::Camera>& worldCamera,
                    Ref<::Game::Scripts::Common::FixedUpdateTimer> timerInfoProvider) {
    for (const auto& canvas : canvases) canvas->SetCamera(worldCamera);
    timerView->SetTimerInfoProvider(std::move(timerInfoProvider));
}

} // namespace Game::SportClub::Hoops::Scripts
