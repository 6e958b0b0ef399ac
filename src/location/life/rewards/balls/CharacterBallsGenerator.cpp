#include "location/life/rewards/balls/CharacterBallsGenerator.h"

#include "engine/device/Preferences.h"
#include "foundation/economy/PurchasedItemsGetter.h"
#include "foundation/patterns/EnumerableExtensions.h"
#include "location/life/rewards/Points.h"

namespace Location {

using Common::PurchasedItemsGetter;

COMPONENT(CharacterBallsGenerator, Component)

void CharacterBallsGenerator::Initialization(Vec3 ballScale) {
    if (Engine::Preferences::Has(lessonKey)) GenerateBalls(PointsOf(positionsHolder), ballScale);
}

void CharacterBallsGenerator::GenerateBalls(std::vector<Vec3> points, Vec3 ballScale) {
    const int all = PurchasedItemsGetter::GetAllLocationContentCount();
    const int missing = PurchasedItemsGetter::IsThereAnyNotPurchasedContent();
    const int ownedPercent = all ? (all - missing) * 100 / all : 0;
    if (ownedPercent >= maxPyedAndFreeContentPercent) return;
    if (points.empty() || ballsPrefabs.empty())
        return Log::Warning(Text(Describe(), ": no points or no templates for balls"));

    points.resize(std::clamp<size_t>(size_t(missing), 1, points.size()));
    bool isAnyPlaced = false;
    for (Vec3 point : points) {
        if (Random::Float(0, 100) > float(percentGenerationBallInPosition)) continue;
        GenerateBall(point, ballScale);
        isAnyPlaced = true;
    }
    if (!isAnyPlaced) GenerateBall(EnumerableExtensions::GetRandomElement(points), ballScale);
}

void CharacterBallsGenerator::GenerateBall(Vec3 point, Vec3 ballScale) {
    if (const auto prefab = EnumerableExtensions::GetRandomElement(ballsPrefabs))
        PlaceCopy(*prefab, point, ballScale);
}

} // namespace Location
