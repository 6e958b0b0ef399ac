#pragma once

#include "engine/ui/Canvas.h"
#include "location/core/scene/LoadDollOnSceneManager.h"

namespace Game::Characters_UI::Scripts {
class CharactersUI;
}

namespace Location {

class BackToLocationController;
class CharactersCreatorOnFirstLaunch;

/// The UI that makes room while a game's play button is shown.
class LocationUIController : public Component {
public:
    void ShowUIElements(bool show);

private:
    std::vector<Ref<Object>> UIToHide;
    FIELDS(UIToHide)
};

/// Starts a club: fills its panel, brings back its dolls, and shows the entrance from which the player
/// returns. Each club has an heir that adds its own, after the base.
///
/// The main camera shows the panels too, among the things of the club: so a doll can be held over them.
class SceneInitializerLocationBase : public Component {
protected:
    void OnCreated() override;
    void OnStarted() override;

    Ref<Game::Characters_UI::Scripts::CharactersUI> charactersUI;

private:
    Ref<LoadDollOnSceneManager> loadDollOnSceneManager;
    Ref<CharactersCreatorOnFirstLaunch> charactersCreatorOnFirstLaunch;
    Ref<BackToLocationController> backToLocationController;
    Ref<Engine::Canvas> diamondsAccrual; ///< takes no touches while a play button is shown
    FIELDS(Engine::As(charactersUI, "_charactersUI"), loadDollOnSceneManager,
           Engine::As(charactersCreatorOnFirstLaunch, "_charactersCreatorOnFirstLaunch"),
           backToLocationController, Engine::As(diamondsAccrual, "_diamondsAccrual"))
};

} // namespace Location
