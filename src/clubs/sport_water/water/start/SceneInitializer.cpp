#include "clubs/sport_water/water/start/SceneInitializer.h"

#include "foundation/sounds/VoicePlayer.h"

namespace Location::WaterClub {

COMPONENT(SceneInitializer, SceneInitializerLocationBase)

void SceneInitializer::OnCreated() {
    SceneInitializerLocationBase::OnCreated();
    if (baloonCreator) baloonCreator->locationPositionsLimitter = locationController;
    if (shopBallsSpawner) shopBallsSpawner->Initialize(locationController);
    if (activitiesShopLoader) activitiesShopLoader->Initialize(locationController);
}

void SceneInitializer::OnStarted() {
    SceneInitializerLocationBase::OnStarted();
    clubTutorial->Begin(*charactersUI);
    Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo("variduv_72");
}

} // namespace Location::WaterClub
