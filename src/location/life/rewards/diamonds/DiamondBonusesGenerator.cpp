#include "location/life/rewards/diamonds/DiamondBonusesGenerator.h"

#include "engine/device/Preferences.h"
#include "framework/Utils.h"
#include "location/life/rewards/Points.h"

namespace Location::DamondBonuses {

COMPONENT(DiamondBonusesGenerator, Component, DestroyAllBonuses)

constexpr float smallest = 0.8f, largest = 1.1f; // scale of a simple one

void DiamondBonusesGenerator::Initialization() {
    if (!Engine::Preferences::Has(lessonKey)) return;
    GenerateRewardDiamondBonuses();
    GenerateSimpleDiamondBonuses();
}

void DiamondBonusesGenerator::GenerateRewardDiamondBonuses() {
    for (Vec3 point : KOZ::Utils::Shuffle(PointsOf(rewardDiamondsPositionsHolder)))
        GenerateDiamondBonus(rewardDiamondPrefab, point, 1);
}

void DiamondBonusesGenerator::GenerateSimpleDiamondBonuses() {
    auto points = KOZ::Utils::Shuffle(PointsOf(simpleDiamondsPositionsHolder));
    const int least = std::clamp(minSimpleDiamondsCount, 0, int(points.size()));
    const int below = std::clamp(maxSimpleDiamondsCount, least, int(points.size()));
    points.resize(size_t(Random::Int(least, below)));
    for (Vec3 point : points)
        GenerateDiamondBonus(simpleDiamondPrefab, point, Random::Float(smallest, largest));
}

void DiamondBonusesGenerator::GenerateDiamondBonus(const Ref<Object>& prefab, Vec3 point, float scale) {
    if (!prefab) return Log::Warning(Text(Describe(), ": a template for diamonds is missing"));
    if (const auto bonus = PlaceCopy(*prefab, point, {scale, scale, 1})->Get<DiamondBonus>())
        bonusesObjectsList.push_back(bonus);
}

void DiamondBonusesGenerator::DestroyAllBonuses() {
    for (const auto& bonus : bonusesObjectsList)
        if (bonus) bonus->Destruction();
}

} // namespace Location::DamondBonuses
