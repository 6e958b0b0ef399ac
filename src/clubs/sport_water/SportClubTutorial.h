#pragma once

#include "characters/creator/CreatePersonController.h"
#include "engine/ui/Control.h"
#include "foundation/economy/ResourceBilling.h"
#include "location/core/camera/CameraFollow.h"
#include "location/core/camera/CameraMoving.h"
#include "location/core/panel/CharactersUI.h"
#include "metagame/tutorials/ButtonLock.h"
#include "metagame/tutorials/FadeTutorial.h"
#include "metagame/tutorials/TutorialBase.h"

namespace Location {

/// The first lesson of the sport club and of the water club: from button to button to a new doll. In a dark
/// step only the button that it waits for works. A bright one leaves the child all that is there, as in the
/// creator, where she dresses her doll for as long as she likes; but nothing is for sale. It stands below the
/// club's object: the template "Location/FirstLesson".
class SportClubTutorial : public Game::Tutorial::TutorialBase {
public:
    Ref<Location::CreatePersonController> CreatePersonController;

    /// Appends the panel's steps to its own, and starts unless it is over, as it is for who has a doll.
    void Begin(const Game::Characters_UI::Scripts::CharactersUI& panel);
    void Init() override;
    /// The button that it waited for has done its own work.
    void ButtonClickNext();
    /// The doll is made, and can be seen in the panel. The back key leads here from any step in the creator.
    void OnFinish();

    FIELDS(secondTutorial, fadeTutorial, cameraFollow, cameraMover)

protected:
    void StartStepAction(Ref<Transform> point) override { fadeTutorial->Show(point); }
    void EndStepAction() override { fadeTutorial->Hide(); }

private:
    void AwaitButton();
    void PointAtFirstDress();

    Event<> secondTutorial; ///< starts the lesson that follows, where there is one
    Ref<Game::Tutorial::FadeTutorial> fadeTutorial;
    Ref<CameraFollow> cameraFollow;
    Ref<CameraMoving> cameraMover;

    std::vector<Ref<Engine::Button>> buttonClicks; ///< one for each step
    size_t currentButtonIndex = 0;
    Game::Tutorial::ButtonLock buttons;
    std::optional<GameResources::NothingForSale> shop;
    Connections awaited; ///< the next button
    Connections end;     ///< the doll is made
};

} // namespace Location
