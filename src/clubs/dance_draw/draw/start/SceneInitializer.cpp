#include "clubs/dance_draw/draw/start/SceneInitializer.h"

#include "foundation/sounds/VoicePlayer.h"

namespace Location::DrawClub {

COMPONENT(SceneInitializer, SceneInitializerLocationBase)

void SceneInitializer::OnCreated() {
    SceneInitializerLocationBase::OnCreated();
    if (printerMachineController) printerMachineController->Initialize(locationController);
}

void SceneInitializer::OnStarted() {
    SceneInitializerLocationBase::OnStarted();
    Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo("variduv_55");
}

} // namespace Location::DrawClub
