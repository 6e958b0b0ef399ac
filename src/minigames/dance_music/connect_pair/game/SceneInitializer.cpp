#include "minigames/dance_music/connect_pair/game/SceneInitializer.h"

#include "engine/draw/Display.h"
#include "foundation/cameras/CameraFitSprite.h"

namespace Game::RurerEdar::ConnectPair {

using namespace Scripts::Common;

COMPONENT(SceneInitializer, Component)

constexpr int diamondBonus = 5; // diamonds

Vec3 SceneInitializer::FitView() {
    CameraFitSpriteExtension::FitInSprite(*camera, *cameraFitSprite, FitType::Horizontal);
    const Vec3 bottom = camera->ViewportToWorld({0.5f, 0, 0});
    return {bottom.x, bottom.y, 0};
}

void SceneInitializer::OnStarted() {
    const Vec3 bottom = FitView();
    const auto remote = gameFactory->CreateRemoteControl();
    activityButtonsHandler->Initialize(remote->ActivityButtons);
    remote->Initialize(std::make_shared<ScreenToWorldPositionConversion>(camera), bottom);
    Engine::Display::onResized.Add(this,
                                   [this, remote](int, int) { remote->transform->SetPosition(FitView()); });

    const auto ui = gameFactory->CreateUI();
    game->Initialize(remote, ui->movesProgressBar, ui->collectorCounterView);
    ui->Initialize(camera);
    sceneMusic->Initialize(remote->GetVolumeFader());
    diamondInputTypeHandler->Initialize(ui->collectorCounterView, diamondBonus);
}

} // namespace Game::RurerEdar::ConnectPair
