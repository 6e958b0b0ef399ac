#include "minigames/drawing_art/find_the_doll/doll/StayPoints.h"

#include "framework/Utils.h"

namespace ArtClub::FindTheDoll {

COMPONENT(StayPoints, Component)

void StayPoints::OnCreated() {
    if (points.empty()) CollectPoint();
}

StayPoint& StayPoints::GetFreePosition() {
    const auto free = std::ranges::find(points, false, &StayPoint::Reserved);
    return free != points.end() ? *free : KOZ::Utils::GetRandomElement(points);
}

Steps StayPoints::Hold(StayPoint* point, float seconds) {
    point->Reserved = true;
    co_await RealSeconds(seconds);
    point->Reserved = false;
}

void StayPoints::CollectPoint() {
    for (const Object* child : parent->Children()) points.push_back({child->transform});
    ShuffleArray();
}

void StayPoints::ShuffleArray() { KOZ::Utils::ShuffleThis(points); }

} // namespace ArtClub::FindTheDoll
