#pragma once

#include "location/core/ActivityTaker.h"
#include "location/life/states/StateComponents.h"

namespace Location::WaterClub {

/// The trampoline on the water. It rocks while a doll bounces on it.
class TrampolineWaterTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;

private:
    Ref<WaterTrampolineController> controller;
    Ref<Engine::SpriteRenderer> trampolineImage;
    FIELDS(controller, trampolineImage)
};

} // namespace Location::WaterClub
