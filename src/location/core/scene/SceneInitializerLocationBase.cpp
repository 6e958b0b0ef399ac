#include "location/core/scene/SceneInitializerLocationBase.h"

#include "foundation/economy/DiamondsAccrual.h"
#include "foundation/records/SaveSystem.h"
#include "location/core/entrances/PlayButtonController.h"
#include "location/core/panel/CharactersUI.h"
#include "location/core/scene/CharactersCreatorOnFirstLaunch.h"
#include "location/life/rewards/balls/CharacterBallsGenerator.h"
#include "location/life/rewards/balls/MastersSetter.h"
#include "location/life/rewards/diamonds/DiamondBonusesGenerator.h"
#include "location/life/rewards/shop/OutfitGenerator.h"

namespace Location {

using Game::Scripts::SaveModule::SaveSystem;
using ::GameResources::Other::DiamondsAccrual;

COMPONENT(LocationUIController, Component, ShowUIElements)
COMPONENT(SceneInitializerLocationBase, Component)

void LocationUIController::ShowUIElements(bool show) {
    for (const auto& element : UIToHide) element->SetActive(show);
}

void SceneInitializerLocationBase::OnFieldsSet() {
    locationController = GetBelow<LocationController>(true);
    outfitGenerator = GetBelow<OutfitGenerator>(true);
    charactersUI = GetBelow<Game::Characters_UI::Scripts::CharactersUI>(true);
    charactersCreatorOnFirstLaunch = GetBelow<CharactersCreatorOnFirstLaunch>(true);
    diamondsAccrual = GetBelow<DiamondsAccrual>(true)->Get<Engine::Canvas>();
}

void SceneInitializerLocationBase::OnCreated() {
    GetBelow<MastersSetter>(true)->Initialize(*GetBelow<ModifiedCharactersFactory>(true));
    GetBelow<DamondBonuses::DiamondBonusesGenerator>(true)->Initialization();
    charactersCreatorOnFirstLaunch->Initialize(); // before the panel lists the player's dolls
    charactersUI->Initialize(SaveSystem::OpenClub().value_or(LocationType::SPORT_CLUB));
    PlayButtonController::show.Add(this, [this](Vec3) { diamondsAccrual->isTouched = false; });
    PlayButtonController::OnHide.Add(this, [this] { diamondsAccrual->isTouched = true; });
    GetBelow<CharacterBallsGenerator>(true)->Initialization({ballScale, ballScale, ballScale});
}

void SceneInitializerLocationBase::OnStarted() {
    const auto backToLocationController = GetBelow<BackToLocationController>(true);
    GetBelow<LoadDollOnSceneManager>(true)->Load();
    charactersCreatorOnFirstLaunch->CreateCharacters();
    backToLocationController->FocusOnLastCabinet();
    backToLocationController->SetPersonageOnPosition();
}

} // namespace Location
