#include "clubs/sport_water/water/shop/BallsSpawner.h"

namespace Location::WaterClub {

COMPONENT(BallsSpawner, Component)

constexpr float centreTolerance = 0.1f; // units

void BallsSpawner::OnStarted() {
    SpawnBallStart();
    SpawnBallRight();
    SpawnBallLeft();
}

void BallsSpawner::OnShown() {
    ballsMover->startMove.Add(&links, [this] { HideEffects(); });
    ballsMover->moveToLeft.Add(&links, [this] { EndStep(-1); });
    ballsMover->moveToRight.Add(&links, [this] { EndStep(1); });
    ShopBallController::ballOpened.Add(&links, [this](Object& ball) { DestroyBall(ball); });
}

void BallsSpawner::SpawnBall(Vec3 position, bool enable) {
    const Ref<Object> ball = Engine::CopyAt(*ballTemplate, position, holder.Get());
    ball->Get<ShopBallController>()->Initialize(locationPositionsLimitter, suitableHeadSkinsData);
    Activity::EnableAllColliders(*ball, enable);
    spawnList.push_back(ball);
    onBallSpawn.Raise();
}

void BallsSpawner::DestroyBall(Object& ball) {
    if (shelves) shelves->HangUpFrom(*ball.Get<ShopBallController>());
    std::erase(spawnList, Ref<Object>(&ball));
    Engine::Destroy(&ball);
    onBallDestroy.Raise();
}

void BallsSpawner::DestroyBall(const std::vector<Ref<Object>>& balls) {
    for (const auto& ball : balls) DestroyBall(*ball);
}

void BallsSpawner::HideEffects() {
    for (const auto& ball : spawnList) {
        const auto capsule = ball->Get<ShopBallController>();
        capsule->ShowPrice(false);
        capsule->ShowParticle(false);
    }
}

void BallsSpawner::EndStep(float side) {
    const float lastPlace = (side < 0 ? spawnPosLeft : spawnPosRight)->Position().x;
    std::vector<Ref<Object>> ballsToDestroy;
    for (const auto& ball : spawnList) {
        const float x = ball->transform->Position().x;
        const bool isInCentre = std::abs(x - spawnPosCenter->Position().x) <= centreTolerance;
        Activity::EnableAllColliders(*ball, isInCentre);
        ball->Get<ShopBallController>()->ShowPrice(isInCentre);
        if ((x - lastPlace) * side >= ballsMover->MoveStep() / 2) ballsToDestroy.push_back(ball);
    }
    DestroyBall(ballsToDestroy);
    if (side < 0)
        SpawnBallRight();
    else
        SpawnBallLeft();
}

} // namespace Location::WaterClub
