#pragma once

#include "location/life/rewards/diamonds/DiamondBonus.h"

namespace Location::DamondBonuses {

/// Strews a club with diamonds, anew at each visit: a large find on every reward point, and small ones on
/// some of the simple points. The points are the children of the two holders.
class DiamondBonusesGenerator : public Component {
public:
    /// There are none until this lesson is over. Players' devices spell it so.
    static constexpr const char* lessonKey = "SpotClubLocationTutorial";

    void Initialization();
    void DestroyAllBonuses();

private:
    void GenerateRewardDiamondBonuses();
    void GenerateSimpleDiamondBonuses();
    void GenerateDiamondBonus(const Ref<Object>& prefab, Vec3 point, float scale);

    Ref<Object> simpleDiamondPrefab, rewardDiamondPrefab;
    Ref<Transform> simpleDiamondsPositionsHolder, rewardDiamondsPositionsHolder;
    int minSimpleDiamondsCount = 0;
    int maxSimpleDiamondsCount = 0; ///< there are fewer than this, but never fewer than the least
    FIELDS(simpleDiamondPrefab, rewardDiamondPrefab, simpleDiamondsPositionsHolder,
           rewardDiamondsPositionsHolder, minSimpleDiamondsCount, maxSimpleDiamondsCount)

    std::vector<Ref<DiamondBonus>> bonusesObjectsList;
};

} // namespace Location::DamondBonuses
