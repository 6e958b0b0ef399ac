#pragma once

#include "location/core/ActivityTaker.h"

namespace Location {

/// Whether the place that a thing is put on, or taken from, is a doll. False for none.
inline bool IsDoll(const ActivityTaker* place) { return place && place->takerType == TakerType::PERSONAGE; }

} // namespace Location
