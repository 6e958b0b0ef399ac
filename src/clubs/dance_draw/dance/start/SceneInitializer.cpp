#include "clubs/dance_draw/dance/start/SceneInitializer.h"

#include "framework/audio/AudioControllerBase.h"

namespace Location::RurerEdar {

COMPONENT(SceneInitializer, SceneInitializerLocationBase)

void SceneInitializer::OnStarted() {
    SceneInitializerLocationBase::OnStarted();
    KOZ::AudioControllerBase::PlayVoice("variduv_41");
}

} // namespace Location::RurerEdar
