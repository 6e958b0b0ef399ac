#include "location/life/things/water/LegOpacity.h"

namespace Location {

COMPONENT(LegOpacity, Component, Init, Show)

void LegOpacity::SetAlphas(float upper, float lower) {
    Engine::Skeleton& body = animation->GetSkeleton();
    for (const std::string& slot : upLegPart) body.SetSlotAlpha(slot, upper);
    for (const std::string& slot : legPart) body.SetSlotAlpha(slot, lower);
}

} // namespace Location
