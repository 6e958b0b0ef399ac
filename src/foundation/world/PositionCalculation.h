#pragma once

#include "engine/draw/Camera.h"

namespace Game::Scripts::Common {

/// Turns a place into the place where others show it.
class PositionCalculation : public Component {
public:
    virtual Vec3 CalculatePosition(Vec3 position) const = 0;
};

class NoPositionCalculation : public PositionCalculation {
public:
    Vec3 CalculatePosition(Vec3 position) const override { return position; }
};

/// From the world that one camera shows to the same point of the screen in the world of another, as from the
/// club to the counter in its corner. `From` is the main camera if not said; `To` the one that shows its own
/// canvas. For a canvas over all cameras it gives the point of the screen.
class BetweenCamerasPositionCalculation : public PositionCalculation {
public:
    Ref<Engine::Camera> From, To;

    Vec3 CalculatePosition(Vec3 position) const override;
    FIELDS(From, To)
};

/// Where the main camera shows a thing that may also lie on a canvas over all cameras.
Vec3 PlaceInWorld(const Transform& thing);

} // namespace Game::Scripts::Common
