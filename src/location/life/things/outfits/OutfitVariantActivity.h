#pragma once

#include "location/core/MovableActivity.h"
#include "location/life/things/outfits/OutfitVariantController.h"

namespace Location {

/// The outfit on a mannequin. Dropped on a doll it is back at once, and shows the next one.
class OutfitVariantActivity : public MovableActivity {
public:
    Ref<OutfitVariantController> controller;

    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
    void BackOnStart() override;

    FIELDS(controller)

protected:
    void OnStarted() override;
    void PlayStartDragSound() override;

private:
    Vec3 startLocalPosition;
};

} // namespace Location
