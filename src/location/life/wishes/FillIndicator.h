#pragma once

#include "engine/Engine.h"

namespace Location {

/// Turns a value of one range into one of another and back, as a mixer's handle turns its place into a level.
class FillIndicator : public Component {
public:
    Event<float> onValueChanged; ///< with the new normalised value
    Event<float> onValueRevert;  ///< with a value of the source range

    float NormalizedValue = 0;

    /// Takes a value of the source range; beyond its ends it counts as the end.
    void NormalizeValue(float value);
    /// Tells which value of the source range belongs to `NormalizedValue`.
    void RevertValue();

    FIELDS(minX, maxX, minXNORM, maxXNORM)

private:
    float minX = 0, maxX = 1;         ///< the source range
    float minXNORM = 0, maxXNORM = 1; ///< the normalised range
};

} // namespace Location
