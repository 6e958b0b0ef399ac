#pragma once

#include "location/core/MovableActivity.h"
#include "location/core/Places.h"
#include "location/core/StationaryActivity.h"

namespace Location::WaterClub {

/// Prints the receipt, and hides it again. There is only one: while it is out, nothing is printed.
class CheckController : public AStartTakerInializator {
public:
    /// It can be taken once it is out in full.
    void MoveCheck();
    void HideCheck();

private:
    bool isShowed = false;
};

/// The receipt. Thrown into a bin, it goes back into the cash box unseen.
class CheckActivity : public MovableActivity {
public:
    void Action(ActivityTaker* place) override;

protected:
    void OnStarted() override;
    void PlayStartDragSound() override;
    void PlayEndDragSound() override { PlayStartDragSound(); }

private:
    Ref<CheckController> controller;
    FIELDS(controller)
};

class CashBoxController : public Component {
public:
    void MoveCheck() { checkController->MoveCheck(); }

private:
    Ref<CheckController> checkController;
    FIELDS(checkController)
};

/// A tap prints the receipt.
class CashBoxActivity : public StationaryActivity {
public:
    /// It never stays on, so every tap comes here.
    void Action(ActivityTaker*) override { controller->MoveCheck(); }

private:
    Ref<CashBoxController> controller;
    FIELDS(controller)
};

/// The slit in which the receipt stands.
class CashBoxTaker : public ActivityTaker {};

} // namespace Location::WaterClub
