#pragma once

#include "engine/physics/Body.h"
#include "location/core/MovableActivity.h"

namespace Location::SportClub {

/// A balloon that floats where it is let go, and that no place takes. A mere tap sends it home.
class BalloonActivity : public MovableActivity {
public:
    void OnDragStart() override;
    void OnDragEnd() override;

    FIELDS(overrideMINx, overrideMAXx, overrideMAXy)

protected:
    void OnStarted() override;
    /// A finger that stays holds it back from its way home.
    void OnLateFrame() override { OnDrag(); }
    void PlayStartDragSound() override;
    void PlayEndDragSound() override {}

private:
    Steps TakeOwnBounds();

    float overrideMINx = 0, overrideMAXx = 0, overrideMAXy = 0; ///< how far it can be dragged, in the world
};

class BalloonController : public Component {
public:
    Ref<Engine::Body> rb;
    FIELDS(rb)
};

} // namespace Location::SportClub
