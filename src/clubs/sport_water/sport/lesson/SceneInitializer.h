#pragma once

#include "clubs/sport_water/SportClubTutorial.h"
#include "clubs/sport_water/sport/lesson/SetDollInLocation.h"
#include "location/core/scene/SceneInitializerLocationBase.h"

namespace Location::SportClub {

/// Starts the sport club: greets the player, and begins the lesson that she has not had yet.
class SceneInitializer : public SceneInitializerLocationBase {
public:
    FIELDS(clubTutorial, secondTutorial)

protected:
    void OnStarted() override;

private:
    Steps OnTutorial();

    Ref<SportClubTutorial> clubTutorial;
    Ref<SetDollInLocation> secondTutorial;
};

} // namespace Location::SportClub
