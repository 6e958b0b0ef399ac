#pragma once

#include "engine/ui/Canvas.h"
#include "location/core/scene/LoadDollOnSceneManager.h"

namespace Game::Characters_UI::Scripts {
class CharactersUI;
}

namespace Location {

class BackToLocationController;
class CharactersCreatorOnFirstLaunch;
class LocationController;
class OutfitGenerator;

/// The UI that makes room while a game's play button is shown.
class LocationUIController : public Component {
public:
    void ShowUIElements(bool show);

private:
    std::vector<Ref<Object>> UIToHide;
    FIELDS(UIToHide)
};

/// Starts a club: lays out its diamonds and balls, fills its panel, brings back its dolls, and shows the
/// entrance from which the player returns. It finds the club's parts on its object or below by itself, so a
/// club that adds something of its own, after the base, just puts an heir in its place:
///
///     "SceneInitializerLocationBase": null, "SceneInitializer": { "ballScale": 1.5 }
///
/// The main camera shows the panels too, among the things of the club: so a doll can be held over them.
class SceneInitializerLocationBase : public Component {
public:
    FIELDS(ballScale)

protected:
    void OnFieldsSet() override;
    void OnCreated() override;
    void OnStarted() override;

    Ref<LocationController> locationController;
    Ref<OutfitGenerator> outfitGenerator;
    Ref<Game::Characters_UI::Scripts::CharactersUI> charactersUI;

private:
    float ballScale = 1;
    Ref<CharactersCreatorOnFirstLaunch> charactersCreatorOnFirstLaunch;
    Ref<Engine::Canvas> diamondsAccrual; ///< takes no touches while a play button is shown
};

} // namespace Location
