#include "clubs/sport_water/water/river/WaterLongPool.h"

#include "location/sounds/LocationSounds.h"

namespace Location::WaterClub {

COMPONENT(WaterLongPoolTaker, ActivityTaker)
COMPONENT(WaterLongPoolController, APushedObjectController)

constexpr int pathPoints = 200;    // the stretches of a doll's ride are counted in them
constexpr float roomForOne = 2.5f; // units; a finger finds each of two neighbours

void WaterLongPoolTaker::Action(Activity& target) { LocationSounds::PlayAt(target, TakerType::WATER_POOL); }

void WaterLongPoolController::OnCreated() {
    path = cubicBezierSpline->GetWorldPoints(pathPoints);
    float length = 0;
    for (size_t i = 0; i < path.size(); ++i)
        lengths.push_back(length += i ? Distance(path[i - 1], path[i]) : 0);
}

size_t WaterLongPoolController::Nearest(Vec3 position) const {
    return size_t(std::ranges::min_element(path, {}, [&](Vec3 point) { return Distance(point, position); }) -
                  path.begin());
}

std::vector<Vec3> WaterLongPoolController::GetTargetPath(Vec3 objectPosition) {
    const size_t nearest = Nearest(objectPosition);
    nearestPoint = path[nearest];
    startIndex = int(std::min(nearest + 1, path.size() - 1));
    return {path.begin() + startIndex, path.end()};
}

/// Along the way, whose end leads to its beginning.
float WaterLongPoolController::Apart(size_t one, size_t other) const {
    const float apart = std::abs(lengths[one] - lengths[other]);
    return std::min(apart, lengths.back() - apart);
}

Vec3 WaterLongPoolController::PointWithRoom(Vec3 wanted, const std::vector<Vec3>& others) const {
    std::vector<size_t> taken;
    for (const Vec3 other : others) taken.push_back(Nearest(other));
    const size_t first = Nearest(wanted);
    for (size_t step = 0; step < path.size(); ++step) {
        const size_t point = (first + step) % path.size();
        if (std::ranges::all_of(taken, [&](size_t other) { return Apart(point, other) >= roomForOne; }))
            return step ? path[point] : wanted;
    }
    return wanted;
}

} // namespace Location::WaterClub
