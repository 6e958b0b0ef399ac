#include "clubs/sport_water/sport/lesson/SceneInitializer.h"

#include "engine/device/Preferences.h"
#include "foundation/sounds/VoicePlayer.h"
#include "location/core/panel/CharactersUI.h"
#include "location/life/rewards/balls/CharacterBallsGenerator.h"

namespace Location::SportClub {

COMPONENT(SceneInitializer, SceneInitializerLocationBase)

constexpr float beforeSecondLesson = 0.25f; // s

void SceneInitializer::OnStarted() {
    SceneInitializerLocationBase::OnStarted();
    clubTutorial->Begin(*charactersUI);
    secondTutorial->SetPanelParent(*charactersUI->object, locationController);

    if (clubTutorial->IsComplete() && !secondTutorial->IsComplete()) {
        const bool knowsWaterClub = Engine::Preferences::Has(CharacterBallsGenerator::lessonKey);
        if (knowsWaterClub)
            secondTutorial->Finish();
        else
            Start(OnTutorial());
    }
    Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo("variduv_25");
}

Steps SceneInitializer::OnTutorial() {
    co_await Seconds(beforeSecondLesson);
    secondTutorial->OnTutorial();
}

} // namespace Location::SportClub
