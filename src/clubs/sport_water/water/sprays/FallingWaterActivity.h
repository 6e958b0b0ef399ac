#pragma once

#include "location/life/things/switches/Switches.h"
#include "location/sounds/DistanceSoundVolumeController.h"
#include "location/sounds/LoopSound.h"

namespace Location::WaterClub {

/// Water that is tapped on and off, and is heard while it runs. To turn it on or off twice does nothing.
class FallingWaterActivity : public SwitchActivity {
public:
    void OnAction() override;
    void OnBreakAction() override;

    FIELDS(distanceSoundVolumeController)

protected:
    virtual bool IsRunning() const = 0;
    virtual void Turn(bool on) = 0;

private:
    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< none: it runs silent
    LoopSound falling;
};

} // namespace Location::WaterClub
