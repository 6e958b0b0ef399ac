#pragma once

#include "clubs/sport_water/GameBallController.h"
#include "location/life/games/AGamePlace.h"

namespace Location::WaterClub {

/// Two dolls hit a ball to and fro, as soon as one of them has it. If neither has, the first one asks for it.
class ABallCourt : public AGamePlace {
public:
    void StartGame() override;

    FIELDS(ballController)

protected:
    struct Sport {
        ActivityType ball;
        WishType ballWish;
        ActionsTypes hitSound;
        bool sleepsForAnyone = false; ///< see AGamePlace::Rules
    };

    explicit ABallCourt(Sport sport);
    void OnStarted() override;
    void ResetGame() override { ballController->object->SetActive(false); }
    /// Both slots are taken, and nobody else is invited.
    virtual void OnFull() = 0;

private:
    Steps PlayDoublesGame(Ref<PersonageController> hitter, Ref<PersonageController> other);

    Sport sport;
    Ref<GameBallController> ballController;
};

/// It wakes when a doll gets a volleyball. Who leaves it takes the other one along.
class VolleyBallPlaceController : public ABallCourt {
public:
    VolleyBallPlaceController()
        : ABallCourt({ActivityType::VOLLEY_BALL, WishType::VOLLEY_BALL, ActionsTypes::HIT_BALL}) {}

protected:
    void OnFull() override;
};

/// It invites from its first frame on; WaterGamePlacesController makes and removes it. Who leaves it frees
/// only her own slot.
class WaterBallPlaceController : public ABallCourt {
public:
    static inline Event<PersonageController&, Object&> onPlayerSet; ///< she has taken a slot of that court

    WaterBallPlaceController()
        : ABallCourt({.ball = ActivityType::WATER_BALL,
                      .ballWish = WishType::WATER_BALL,
                      .hitSound = ActionsTypes::HIT_INFL_BALL,
                      .sleepsForAnyone = true}) {}

    void SetPlayer(PersonageController& player) override;
    void FinalActions() override;
    void OnPlayerLeft(PersonageController& player) override;

protected:
    void OnStarted() override;
    void PersonageTaker_onSetActivity(ActivityType, PersonageController&) override {}
    void OnFull() override {}
};

} // namespace Location::WaterClub
