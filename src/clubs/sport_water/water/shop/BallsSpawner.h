#pragma once

#include "clubs/sport_water/water/shop/ActivitiesShop.h"
#include "clubs/sport_water/water/shop/BallsMover.h"

namespace Location::WaterClub {

/// Keeps three capsules on the carousel, new at each visit. Only the one in the middle can be touched.
class BallsSpawner : public Component {
public:
    Event<> onBallSpawn, onBallDestroy;

    void Initialize(Ref<LocationController> limitter) { locationPositionsLimitter = limitter; }

    /// `enable`: fingers find it.
    void SpawnBall(Vec3 position, bool enable);
    void SpawnBallStart() { SpawnBall(Vec2(spawnPosCenter->Position()), true); }
    void SpawnBallLeft() { SpawnBall(spawnPosLeft->Position(), false); }
    void SpawnBallRight() { SpawnBall(spawnPosRight->Position(), false); }
    void DestroyBall(Object& ball);
    void DestroyBall(const std::vector<Ref<Object>>& balls);
    /// Prices and shine of all capsules.
    void HideEffects();
    bool IsCanSpawn() const { return true; }

protected:
    void OnStarted() override;
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    /// `side`: -1 after a step to the left, 1 to the right.
    void EndStep(float side);

    Ref<BallsMover> ballsMover;
    Ref<Transform> spawnPosLeft, spawnPosRight, spawnPosCenter;
    Ref<Object> holder, ballTemplate;
    Ref<SuitableHeadSkinsData> suitableHeadSkinsData;
    Ref<ActivitiesShopSaver> shelves; ///< may be none
    FIELDS(ballsMover, spawnPosLeft, spawnPosRight, spawnPosCenter, holder, ballTemplate,
           suitableHeadSkinsData, shelves)

    std::vector<Ref<Object>> spawnList;
    Ref<LocationController> locationPositionsLimitter;
    Connections links;
};

} // namespace Location::WaterClub
