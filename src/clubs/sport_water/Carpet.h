#pragma once

#include "location/core/LocationController.h"
#include "location/core/Places.h"

namespace Location {

/// Where on a carpet things may lie, counted from its `activityPosition`.
class CarpetController : public Component {
public:
    float MINx = 0, MAXx = 0, MINy = 0, MAXy = 0;

    Vec3 RandomPointInBounds() const { return Area{MINx, MAXx, MINy, MAXy}.RandomPoint(); }

    FIELDS(MINx, MAXx, MINy, MAXy)
};

/// Has room for any number of things, such as shoes.
class CarpetTaker : public SurfaceTaker {
public:
    Ref<CarpetController> carpetController;

    FIELDS(carpetController)
};

} // namespace Location
