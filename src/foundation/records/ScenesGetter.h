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

    static bool IsHasSceneByLocation(LocationType club);
    static bool IsHasLocationByScene(KOZ::Scenes scene);
    static bool IsHasSceneByCabinet(CabinetType entrance);
};

} // namespace Game::Scripts::Infrastructure
