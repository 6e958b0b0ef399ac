#pragma once

#include "clubs/sport_water/sport/ball_machine/BallsMachineController.h"
#include "framework/audio/AudioHandler.h"
#include "location/life/games/AGamePlace.h"

namespace Location::SportClub {

/// Where one doll hits what the machine shoots: shuttlecocks with a racquet, baseballs with a bat. Doll,
/// racquet and ball may come in any order.
class BadmintonPlaceController : public AGamePlace {
public:
    BadmintonPlaceController();

    /// Only if the machine holds the ball for her racquet.
    void StartGame() override;
    /// She plays if she can, and else shows what is missing.
    void PlayOrAsk(PersonageController& player);
    /// What her cloud shows: the racquet for the machine's ball, or the ball for her racquet, which goes into
    /// it.
    ActivityTaker::Kinds LackedBy(const PersonageController& player) const override;
    Ref<ActivityTaker> GoalOfLacked(const PersonageController& player) const override;
    /// The ball in the machine; may be none.
    Ref<Activity> GetTargetBallsMachineActivity() const { return ballsMachineController->TryToGetActivity(); }

    FIELDS(ballsMachineController)

protected:
    void OnCreated() override;
    void ResetGame() override;

private:
    Steps PlayGame(Ref<PersonageController> player);

    Ref<BallsMachineController> ballsMachineController;
    KOZ::AudioHandler hitSound;
};

} // namespace Location::SportClub
