#include "location/core/scene/SceneInitializerLocationBase.h"

#include "foundation/records/SaveSystem.h"
#include "location/core/entrances/PlayButtonController.h"
#include "location/core/panel/CharactersUI.h"
#include "location/core/scene/CharactersCreatorOnFirstLaunch.h"

namespace Location {

using Game::Scripts::SaveModule::SaveSystem;

COMPONENT(LocationUIController, Component, ShowUIElements)
COMPONENT(SceneInitializerLocationBase, Component)

void LocationUIController::ShowUIElements(bool show) {
    for (const auto& element : UIToHide) element->SetActive(show);
}

void SceneInitializerLocationBase::OnCreated() {
    charactersCreatorOnFirstLaunch->Initialize(); // before the panel lists the player's dolls
    charactersUI->Initialize(SaveSystem::OpenClub().value_or(LocationType::SPORT_CLUB));
    PlayButtonController::show.Add(this, [this](Vec3) { diamondsAccrual->isTouched = false; });
    PlayButtonController::OnHide.Add(this, [this] { diamondsAccrual->isTouched = true; });
}

void SceneInitializerLocationBase::OnStarted() {
    loadDollOnSceneManager->Load();
    charactersCreatorOnFirstLaunch->CreateCharacters();
    backToLocationController->FocusOnLastCabinet();
    backToLocationController->SetPersonageOnPosition();
}

} // namespace Location
