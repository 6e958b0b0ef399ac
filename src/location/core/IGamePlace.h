#pragma once

#include "location/core/Activity.h"

namespace Location {

class PersonageController;

/// A place where dolls play a little game of their own: the bowling lane, a court, the DJ's table.
class IGamePlace {
public:
    virtual ~IGamePlace() = default;
    virtual void SetPlayer(PersonageController& player) = 0;
    virtual void StartGame() = 0;
    virtual int GetPlayersCount() const = 0; ///< places for one doll answer 0
    /// Where she stands to play.
    virtual Ref<Transform> GetPlayablePosition(const PersonageController& player) const = 0;
    /// Lets all go: they leave the place and their things.
    virtual void ClearPlayers() = 0;
    virtual void ClearPlayer(PersonageController& player) = 0;
    /// Stops the game and lets all go.
    virtual void ReloadPlaying() = 0;
};

/// One player's part of a game place.
struct PlayersPair {
    Ref<Object> fieldPlayer; ///< where she stands, and how she is turned
    Ref<Object> playerHint;  ///< shown while it is free
    int index = 0;
    Ref<PersonageController> gamePlayer;

    FIELDS(fieldPlayer, playerHint, index)
};

/// Base of what follows the dolls of a club: which things they take and leave, and which places.
class APersonageActivitiesChecker : public Component {
protected:
    void OnShown() override;
    void OnHidden() override;

    virtual void PersonageTaker_onSetActivity(ActivityType kind, PersonageController& player) {}
    virtual void PersonageTaker_onBreakActivity(ActivityType kind, PersonageController& player) {}
    virtual void PersonageActivity_onSetTaker(TakerType kind, PersonageController& player) {}
    virtual void PersonageActivity_onBreakTaker(TakerType kind, PersonageController& player) {}
};

} // namespace Location
