#pragma once

#include "clubs/sport_water/GameBallController.h"
#include "framework/audio/AudioHandler.h"
#include "location/life/games/AGamePlace.h"

namespace Location::SportClub {

/// Two dolls throw a rugby ball to and fro, as soon as one of them has it. If neither has, the first one asks
/// for it.
class RugbyPlaceController : public AGamePlace {
public:
    RugbyPlaceController() : AGamePlace({.items = {ActivityType::OVOID_BALL}}) {}

    void StartGame() override;
    /// She has come, or has been handed a ball here: she is ready to catch, and the game starts if it can.
    void GetReady(PersonageController& player);

    FIELDS(gameBallController)

protected:
    void OnStarted() override;
    void ResetGame() override;

private:
    Steps Passes(Ref<PersonageController> thrower, Ref<PersonageController> catcher);
    void Release(PersonageController& thrower);
    void Catch(PersonageController& catcher);

    Ref<GameBallController> gameBallController;
    KOZ::AudioHandler throwSound, catchSound;
};

} // namespace Location::SportClub
