#pragma once

#include "metagame/Names.h"
#include "minigames/sport/stack_jump/bonuses/BonusActivators.h"
#include "minigames/sport/stack_jump/game/GameFactory.h"
#include "minigames/sport/stack_jump/game/Tutorial.h"
#include "minigames/sport/stack_jump/tiles/TileFactory.h"

namespace Game::StackJump {

enum class Side { Left = -1, Right = 1 };

/// The course of a game: pillows slide in one by one, and she jumps onto them until her last heart is lost.
class GameLogic : public Component,
                  public IBonusActivator,
                  public ICoroutineRunner,
                  public IMultiplierProvider {
public:
    static constexpr auto recordKey = "STACK_JUMP_RECORD";

    /// While a bonus is handled: landings neither score nor bring the next tile.
    bool isTileSpawnProhibited = false;

    /// Once; it starts the countdown.
    void Initialize(Ref<Character> doll, Ref<ScoreView> view, Countdown& countdown,
                    Ref<CollectorCounterView> counter);
    /// From the end of the countdown to the loss of the last heart.
    bool InGame() const { return inGame; }

    /// The next tile, from either side by chance, and a little faster than the one before.
    void TileSpawn();
    /// Makes it the current one and sends it to the free slot; the slot above is then the free one.
    void SendTile(Tile& tile, Side from, float unitsPerSecond);
    void MoveCameraTo(Vec3 slot);
    void IncreaseScore();
    TileFactory& GetTileFactory() const { return *tileFactory; }
    Vec3 TileTargetPosition() const { return tileTargetPosition; }
    Ref<Tile> CurrentTile() const { return currentTile; }

    bool IsCanActivate(BonusType) const override { return true; }
    void Activate(BonusType type) override;
    Running RunCoroutine(Steps routine) override { return Start(std::move(routine)); }
    float Multiplier() const override { return multiplier; }

private:
    void OnPhysicsStep() override { JumpIfTapped(); }
    void OnFrame() override { JumpIfTapped(); }
    /// In a frame's first step, else she would rise a frame later, and on slow tablets too late for the
    /// pillow. A short frame may have no step; so it is also asked after them.
    void JumpIfTapped();
    void LoadRecord();
    void Begin();
    Steps ShowFirstTap();
    Steps RemindOfTap();
    /// So far from the free slot. The tile stands still as long as the hand taps.
    void ShowHand(Vec3 offset);
    void HideHand();
    void IncreaseScoreAndSpawnTile();
    void OnLanded(Tile& tile);
    Steps PauseForBonus();
    void OnHit(Tile& tile);
    Steps Recover();
    Steps Lose();

    Ref<Health> health;
    Ref<Engine::Camera> camera;
    Vec3 cameraOffset; ///< from the free slot
    Ref<GameFactory> gameFactory;
    Ref<TileFactory> tileFactory;
    Ref<Tutorial> tutorial;
    Ref<IdleHint> hint; ///< until her first tap
    Ref<VoiceReaction> voiceReaction;
    Ref<PositionCalculation> positionCalculation;
    Ref<Engine::Particles> lostHeartParticle, heartPickUp, diamondPickUp;
    Ref<Engine::SpriteRenderer> lossFade;
    float speed = 3, maxSpeed = 8; ///< units/s of the next tile
    float speedMultiplier = 1.02f; ///< from one tile to the next
    Vec3 startPosition{0, -2.6f, 0};
    std::vector<std::string> correctSounds{"variduv_16", "variduv_17", "variduv_20"};
    FIELDS(health, camera, cameraOffset, gameFactory, tileFactory, tutorial, hint, voiceReaction,
           positionCalculation, lostHeartParticle, heartPickUp, diamondPickUp, lossFade, speed, maxSpeed,
           speedMultiplier, startPosition, correctSounds)

    Ref<Character> character;
    Ref<ScoreView> scoreView;
    Ref<Tile> currentTile;
    Ref<Bow> bow; ///< none without a record
    std::shared_ptr<DiamondBonusActivator> diamondBonusActivator;
    std::vector<std::shared_ptr<IBonusActivator>> bonusActivators;
    std::optional<FingerTutorial> fingerTutorial; ///< while a tile waits for her tap
    Running reminder;
    int reminders = 0; ///< so many of the next tiles wait, too
    Vec3 tileTargetPosition;
    float multiplier = 1;
    int prevScore = 0; ///< the record
    bool inGame = false;
};

} // namespace Game::StackJump
