#pragma once

#include "foundation/spare/debug/Readout.h"

namespace Game::Scripts::DebugScripts {

/// Shows the frames for each second, in green, yellow or red; none while the game is paused. A finger
/// anywhere on the screen pushes it about.
class FpsCounter : public Readout {
public:
    void OnFrame() override;
    FIELDS(rect, frequency)

private:
    void Measure();
    void FollowFinger();

    Rect rect{512, 10, 75, 50}; ///< pixels from the upper left corner
    float frequency = 1;        ///< s between two measurements
    float accum = 0;            ///< the rates of the frames since the last one
    int framesCounter = 0;
    float waited = 0; ///< s of real time since then
    int fps = 0;
};

} // namespace Game::Scripts::DebugScripts
