#pragma once

#include "clubs/sport_water/SportClubTutorial.h"
#include "clubs/sport_water/water/balloons/BaloonsCreator.h"
#include "clubs/sport_water/water/shop/ActivitiesShop.h"
#include "clubs/sport_water/water/shop/BallsSpawner.h"
#include "location/core/scene/SceneInitializerLocationBase.h"

namespace Location::WaterClub {

/// Starts the water club: greets the player, and begins the lesson at her first visit.
class SceneInitializer : public SceneInitializerLocationBase {
protected:
    void OnCreated() override;
    void OnStarted() override;

private:
    Ref<SportClubTutorial> clubTutorial;
    Ref<BaloonsCreator> baloonCreator;              ///< may be none
    Ref<BallsSpawner> shopBallsSpawner;             ///< may be none
    Ref<ActivitiesShopLoader> activitiesShopLoader; ///< may be none
    FIELDS(clubTutorial, baloonCreator, shopBallsSpawner, activitiesShopLoader)
};

} // namespace Location::WaterClub
