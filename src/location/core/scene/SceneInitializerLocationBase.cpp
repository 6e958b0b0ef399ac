#include "location/core/scene/SceneInitializerLocationBase.h"

#include "foundation/economy/DiamondsAccrual.h"
#include "foundation/records/SaveSystem.h"
#include "location/core/entrances/PlayButtonController.h"
#include "location/core/panel/CharactersUI.h"
#include "location/core/scene/CharactersCreatorOnFirstLaunch.h"

namespace Location {

using Engine::Camera;
using Game::Characters_UI::Scripts::CharactersUI;
using Game::Scripts::SaveModule::SaveSystem;
using GameResources::Other::DiamondsAccrual;

COMPONENT(LocationUIController, Component, ShowUIElements)
COMPONENT(SceneInitializerLocationBase, Component)

void LocationUIController::ShowUIElements(bool show) {
    for (const auto& element : UIToHide)
        if (element) element->SetActive(show);
}

void SceneInitializerLocationBase::OnCreated() {
    const Ref<Camera> camera = Camera::Main();
    charactersCreatorOnFirstLaunch->Initialize(); // before the panel lists the player's dolls

    const auto diamonds = Engine::Copy(*diamondsAccrualPrefab)->Get<DiamondsAccrual>();
    diamonds->SetMainCamera();
    diamonds->SetUICamera(camera);
    diamondsAccrual = diamonds->Get<Engine::Canvas>();

    if (charactersUIPrefab) {
        charactersUI = Engine::Copy(*charactersUIPrefab)->Get<CharactersUI>();
        charactersUI->Initialize(camera, SaveSystem::OpenClub().value_or(LocationType::SPORT_CLUB));
    }
    if (playButtonPrefab) {
        const auto playButton = Engine::Copy(*playButtonPrefab)->GetBelow<PlayButtonController>(true);
        playButton->locationUIController = locationUIController;
    }
    PlayButtonController::show.Add(this, [this](Vec3) { diamondsAccrual->isTouched = false; });
    PlayButtonController::OnHide.Add(this, [this] { diamondsAccrual->isTouched = true; });
}

void SceneInitializerLocationBase::OnStarted() {
    loadDollOnSceneManager->Load();
    if (!backToLocationController) return;
    backToLocationController->FocusOnLastCabinet();
    backToLocationController->SetPersonageOnPosition();
}

} // namespace Location
