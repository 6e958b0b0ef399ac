#pragma once

#include "clubs/dance_draw/dance/bar/BlenderController.h"
#include "location/core/ActivityTaker.h"
#include "location/core/MovableActivity.h"
#include "location/core/StationaryActivity.h"

namespace Location::RurerEdar {

/// The jug. Full of juice it can be dragged: to a glass, where it pours and flies home, or onto a table.
class BlenderActivity : public MovableActivity {
public:
    void OnDragStart() override;
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

private:
    void PourInto(ActivityTaker& glass);

    Ref<BlenderController> blenderController;
    Running pouringOutRoutine;
    FIELDS(blenderController)
};

/// The jug's opening: it takes fruit while the lid is up.
class BlenderTaker : public ActivityTaker {
public:
    bool IsCanUsed(const Activity& target) override { return blenderController->IsOpen(); }
    void OnRefused(const Activity& target) override;
    void Action(Activity& target) override;

protected:
    /// Shut, it leaves the fruit to a doll who stands before it.
    bool Takes(ActivityType kind) const override {
        return blenderController->IsOpen() && ActivityTaker::Takes(kind);
    }

private:
    Ref<BlenderController> blenderController;
    FIELDS(blenderController)
};

/// A tap on the lid opens or closes it.
class BlenderTopActivity : public StationaryActivity {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

    FIELDS(blenderController)

protected:
    void OnTouchUp() override;

    Ref<BlenderController> blenderController;
};

/// A tap on the base does the same, and mixes once the lid is closed.
class BlenderDownActivity : public BlenderTopActivity {
public:
    void BreakAction(ActivityTaker* place) override;
};

} // namespace Location::RurerEdar
