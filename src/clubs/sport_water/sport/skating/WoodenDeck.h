#pragma once

#include "location/life/games/AGamePlace.h"
#include "location/life/things/held/HeldItem.h"
#include "location/sounds/LoopSound.h"

namespace Location::SportClub {

/// The skateboard and the scooter. With a doll they are not seen: she shows them as her prop.
class WoodenSportInventarActivity : public HeldItem {
protected:
    const ItemRules& Rules() const override;
};

/// The half-pipe, on which one doll rides a board to and fro. It wakes when a doll gets a board. Her
/// movements carry her body up the ramps; her place stays in the middle.
class WoodenDeckPlaceController : public AGamePlace {
public:
    WoodenDeckPlaceController()
        : AGamePlace({.items = {ActivityType::SCOOTER, ActivityType::SKATE_BOARD}, .sleepsForAnyone = true}) {
    }

    /// If she has a board. On another one she rides on.
    void StartGame() override;

protected:
    void OnLateFrame() override;
    void PersonageTaker_onBreakActivity(ActivityType kind, PersonageController& player) override;
    void ResetGame() override;

private:
    Steps PlayGame();
    /// Fingers find the rider so far beside her place.
    void ShiftTouchArea(float x);

    Ref<PersonageController> rider;
    LoopSound rolling;
};

/// A board that lies ready as a place of its own.
class ScateWoodController : public Component {
public:
    Ref<ActivityTaker> takerComponent;

    void EnableScateWood(bool on) { scateWood->SetActive(on); }

    FIELDS(takerComponent, scateWood)

private:
    Ref<Object> scateWood;
};

} // namespace Location::SportClub
