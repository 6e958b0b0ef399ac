#include "location/life/wishes/FillIndicator.h"

namespace Location {

using Engine::InverseLerp;
using Engine::Mix;

COMPONENT(FillIndicator, Component, NormalizeValue, RevertValue)

void FillIndicator::NormalizeValue(float value) {
    NormalizedValue = Mix(minXNORM, maxXNORM, InverseLerp(minX, maxX, value));
    onValueChanged.Raise(NormalizedValue);
}

void FillIndicator::RevertValue() {
    onValueRevert.Raise(Mix(minX, maxX, InverseLerp(minXNORM, maxXNORM, NormalizedValue)));
}

} // namespace Location
