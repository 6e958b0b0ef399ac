#pragma once

#include "engine/draw/Camera.h"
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

/// Starts a club: makes its panels, brings back its dolls, and shows the entrance from which the player
/// returns. Each club has an heir that adds its own, after the base.
class SceneInitializerLocationBase : public Component {
protected:
    void OnCreated() override;
    void OnStarted() override;

    Ref<Game::Characters_UI::Scripts::CharactersUI> charactersUI; ///< made here

private:
    Ref<Engine::Camera> uiCamera;
    Ref<ModifiedCharactersFactory> modifiedCharactersFactory;
    Ref<LoadDollOnSceneManager> loadDollOnSceneManager;
    Ref<DollsCreationPositionHolder> dollsCreationPositionHolder;
    Ref<CharactersCreatorOnFirstLaunch> charactersCreatorOnFirstLaunch;
    Ref<BackToLocationController> backToLocationController;
    Ref<LocationUIController> locationUIController;
    Ref<Object> charactersUIPrefab, playButtonPrefab, diamondsAccrualPrefab;
    Ref<Engine::Canvas> diamondsAccrual; ///< takes no touches while a play button is shown
    FIELDS(Engine::As(uiCamera, "_uiCamera"),
           Engine::As(modifiedCharactersFactory, "_modifiedCharactersFactory"), loadDollOnSceneManager,
           dollsCreationPositionHolder,
           Engine::As(charactersCreatorOnFirstLaunch, "_charactersCreatorOnFirstLaunch"),
           backToLocationController, locationUIController,
           Engine::As(charactersUIPrefab, "_charactersUIPrefab"),
           Engine::As(playButtonPrefab, "_playButtonPrefab"),
           Engine::As(diamondsAccrualPrefab, "_diamondsAccrualPrefab"))
};

} // namespace Location
