#include "clubs/sport_water/water/river/WaterLongPool.h"

#include "location/life/sounds/LocationSounds.h"

namespace Location::WaterClub {

COMPONENT(WaterLongPoolTaker, ActivityTaker)
COMPONENT(WaterLongPoolController, APushedObjectController)

constexpr int pathPoints = 200; // the stretches of a doll's ride are counted in them

void WaterLongPoolTaker::Action(Activity&) { LocationSounds::PlayTakerSound(TakerType::WATER_POOL); }

void WaterLongPoolController::OnCreated() { path = cubicBezierSpline->GetWorldPoints(pathPoints); }

std::vector<Vec3> WaterLongPoolController::GetTargetPath(Vec3 objectPosition) {
    const auto nearest =
        std::ranges::min_element(path, {}, [&](Vec3 point) { return Distance(point, objectPosition); });
    nearestPoint = *nearest;
    startIndex = std::min(int(nearest - path.begin()) + 1, int(path.size()) - 1);
    return {path.begin() + startIndex, path.end()};
}

} // namespace Location::WaterClub
