#pragma once

#include "location/core/MovableActivity.h"

namespace Location {

/// Base of volleyball and football, which sound alike. A doll keeps it in her hand; from wherever none takes
/// it, it flies home.
class HandBallActivity : public MovableActivity {
public:
    void Action(ActivityTaker* place) override;

protected:
    void PlayStartDragSound() override;
};

} // namespace Location
