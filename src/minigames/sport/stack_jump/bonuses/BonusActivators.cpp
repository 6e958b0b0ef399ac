#include "minigames/sport/stack_jump/bonuses/BonusActivators.h"

#include "framework/screen/SmartAspectRatio.h"
#include "minigames/sport/stack_jump/AudioMaterials.h"
#include "minigames/sport/stack_jump/game/GameLogic.h"

namespace Game::StackJump {

constexpr int megaTiles = 8;
constexpr float megaTileSpeed = 12; // units/s
constexpr float megaTileGap = 0.1f; // s between two of them
constexpr float megaRest = 2;       // s after the last one, in which she lands
constexpr float megaZoom = 2;       // units more of the camera's half height
constexpr float megaZoomTime = 1;   // s each way
constexpr float diamondsDelay = 1;  // s until they fly to the counter
constexpr Vec3 sparksOffset{0, 1, 0}, diamondsOffset{2.5f, 1.2f, 0}; // from her feet

static void Celebrate(const char* sound, Engine::Particles& particles, const Transform& doll) {
    AudioController::PlaySound(sound);
    particles.transform->SetPosition(doll.Position() + sparksOffset);
    particles.Play();
}

void MegaJumpBonusActivator::Give() {
    AudioController::PlaySound(AudioMaterials::jet);
    character->Enter<MegaJumpState>();
    runner.RunCoroutine(TileSpawnRoutine());
}

Steps MegaJumpBonusActivator::TileSpawnRoutine() {
    scoreView->powerMode = game.isTileSpawnProhibited = true;
    game.MoveCameraTo(game.TileTargetPosition() + Vec3{0, megaTiles * TileFactory::tileHeight, 0});
    KOZ::SmartAspectRatio::Zoom(camera, KOZ::SmartAspectRatio::PlainSize(*camera) + megaZoom, megaZoomTime)
        .BackAndForth(2);

    for (int number = 1; number <= megaTiles; ++number) {
        const Side from = number % 2 == 0 ? Side::Right : Side::Left;
        game.SendTile(game.GetTileFactory().CreateTile(false), from, megaTileSpeed);
        game.IncreaseScore();
        co_await Engine::PhysicsSeconds(megaTileGap);
    }
    scoreView->powerMode = false;
    co_await Engine::PhysicsSeconds(megaRest);
    game.isTileSpawnProhibited = false;
    game.TileSpawn();
}

void DiamondBonusActivator::Give() {
    Celebrate(AudioMaterials::takeDiamond, *particles, *doll);
    totalCountCollected += count;
    runner.RunCoroutine(FlyToCounter());
}

Steps DiamondBonusActivator::FlyToCounter() {
    co_await Seconds(diamondsDelay);
    counter->PlayCollectAnimation(count, doll->Position() + diamondsOffset, positionCalculation);
}

void HeartBonusActivator::Give() {
    health->AddHealth();
    Celebrate(AudioMaterials::takeHeart, *particles, *doll);
}

} // namespace Game::StackJump
