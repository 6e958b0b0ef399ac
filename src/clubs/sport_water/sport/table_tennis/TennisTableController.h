#pragma once

#include "clubs/sport_water/sport/table_tennis/TennisBallGameController.h"
#include "location/life/games/AGamePlace.h"

namespace Location::SportClub {

/// Table tennis. As soon as two dolls stand at it with racquets they play a rally, which the one in the first
/// slot serves and wins.
class TennisTableController : public AGamePlace {
public:
    TennisTableController();

    void StartGame() override;
    bool IsCanStartPlay() const { return GetPreparedPlayersCount() > 1; }
    /// Each needs a racquet.
    ActivityTaker::Kinds LackedBy(const PersonageController& player) const override {
        return ItemOf(player) ? ActivityTaker::Kinds() : rules.items;
    }
    /// Frees her slot. If she was the last, the next doll who gets a racquet keeps the table awake.
    void ResetTargetPlayer(PersonageController& player);
    /// She waits for the ball, racquet up.
    static void ShowReady(PersonageController& player);

    FIELDS(fieldObjects, gameItems, ballController)

protected:
    void OnStarted() override;
    void ResetGame() override;
    /// The rally goes on to its end.
    void OnWishIndicatorCompleted() override {}

private:
    Steps Rally(Ref<PersonageController> server, Ref<PersonageController> receiver);
    void ShowRally(bool on);

    std::vector<Ref<Object>> fieldObjects; ///< seen only during a rally
    std::vector<Ref<Object>> gameItems;    ///< and only outside one
    Ref<TennisBallGameController> ballController;
};

} // namespace Location::SportClub
