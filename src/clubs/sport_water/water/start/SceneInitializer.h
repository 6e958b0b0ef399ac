#pragma once

#include "clubs/sport_water/SportClubTutorial.h"
#include "location/core/scene/SceneInitializerLocationBase.h"

namespace Location::WaterClub {

/// Starts the water club: greets the player, and begins the lesson at her first visit.
class SceneInitializer : public SceneInitializerLocationBase {
protected:
    void OnStarted() override;

private:
    Ref<SportClubTutorial> clubTutorial;
    FIELDS(clubTutorial)
};

} // namespace Location::WaterClub
