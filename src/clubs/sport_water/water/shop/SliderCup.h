#pragma once

#include "engine/tween/Tween.h"
#include "location/core/StationaryActivity.h"

namespace Location::WaterClub {

/// The glass dome over the castle's window. It sounds at each call, also when it stays where it is.
class SliderCupController : public Component {
public:
    /// Not while it is still coming down.
    void Up();
    void Down();
    bool IsOpened() const { return isOpened; }

private:
    void SlideTo(float height);

    Ref<Transform> cup;
    FIELDS(cup)

    bool isOpened = false;
    Engine::Tween sliding;
};

/// A tap lifts the dome, or lowers it, whoever has lifted it.
class SliderCupActivity : public StationaryActivity {
public:
    /// It never stays on, so every tap comes here.
    void Action(ActivityTaker*) override;

private:
    Ref<SliderCupController> controller;
    FIELDS(controller)
};

} // namespace Location::WaterClub
