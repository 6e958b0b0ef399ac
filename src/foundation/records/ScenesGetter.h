#pragma once

#include "foundation/Kinds.h"
#include "framework/scenes/Scenes.h"

namespace Game::Scripts::Infrastructure {

/// Which scene belongs to which club, and which scene an entrance opens.
class ScenesGetter {
public:
    /// The main menu when the club has none.
    static KOZ::Scenes GetSceneByLocation(LocationType club);
    /// The sport club when the scene is no club.
    static LocationType GetLocationByScene(KOZ::Scenes scene);
    /// The main menu when the entrance leads nowhere.
    static KOZ::Scenes GetSceneByCabinet(CabinetType entrance);
    /// The entrance behind which a game lies; `NONE` for other scenes.
    static CabinetType GetCabinetByScene(KOZ::Scenes scene);
    /// Where an entrance stands; `NONE` for one that leads nowhere.
    static LocationType GetLocationByCabinet(CabinetType entrance);

    static bool IsHasSceneByLocation(LocationType club);
    static bool IsHasLocationByScene(KOZ::Scenes scene);
    static bool IsHasSceneByCabinet(CabinetType entrance);
};

} // namespace Game::Scripts::Infrastructure
