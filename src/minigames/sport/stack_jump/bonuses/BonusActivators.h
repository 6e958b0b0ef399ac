#pragma once

#include "engine/draw/Camera.h"
#include "foundation/economy/CollectorCounterView.h"
#include "foundation/time/CoroutineExtensions.h"
#include "minigames/sport/stack_jump/bonuses/Bonus.h"
#include "minigames/sport/stack_jump/bonuses/Health.h"
#include "minigames/sport/stack_jump/doll/Character.h"
#include "minigames/sport/stack_jump/views/ScoreView.h"

namespace Game::StackJump {

using Scripts::AnimatedObjectsFlightModule::CollectorCounterView;
using Scripts::Common::PositionCalculation;
using Scripts::Interfaces::ICoroutineRunner;

class GameLogic;

/// An activator for one type of bonus.
template <BonusType own> class BonusActivator : public Engine::Tracked, public IBonusActivator {
public:
    bool IsCanActivate(BonusType type) const override { return type == own; }
    void Activate(BonusType type) override {
        if (IsCanActivate(type)) Give();
    }

protected:
    virtual void Give() = 0;
};

/// She shoots up, and eight pillows pile up below her.
class MegaJumpBonusActivator : public BonusActivator<BonusType::MegaJump> {
public:
    MegaJumpBonusActivator(Ref<Character> character, Ref<Engine::Camera> camera, ICoroutineRunner& runner,
                           GameLogic& game, Ref<ScoreView> scoreView)
        : character(character), camera(camera), runner(runner), game(game), scoreView(scoreView) {}

private:
    void Give() override;
    Steps TileSpawnRoutine();

    Ref<Character> character;
    Ref<Engine::Camera> camera;
    ICoroutineRunner& runner;
    GameLogic& game;
    Ref<ScoreView> scoreView;
};

class DiamondBonusActivator : public BonusActivator<BonusType::Diamond> {
public:
    DiamondBonusActivator(Ref<CollectorCounterView> counter, Ref<Transform> doll,
                          Ref<PositionCalculation> positionCalculation, Ref<Engine::Particles> particles,
                          ICoroutineRunner& runner, int count)
        : counter(counter), doll(doll), positionCalculation(positionCalculation), particles(particles),
          runner(runner), count(count) {}

    /// The game's reward.
    int TotalCountCollected() const { return totalCountCollected; }

private:
    void Give() override;
    Steps FlyToCounter();

    Ref<CollectorCounterView> counter;
    Ref<Transform> doll;
    Ref<PositionCalculation> positionCalculation;
    Ref<Engine::Particles> particles;
    ICoroutineRunner& runner;
    int count;
    int totalCountCollected = 0;
};

/// Is seen and heard also when all hearts are full.
class HeartBonusActivator : public BonusActivator<BonusType::Heart> {
public:
    HeartBonusActivator(Ref<Health> health, Ref<Transform> doll, Ref<Engine::Particles> particles)
        : health(health), doll(doll), particles(particles) {}

private:
    void Give() override;

    Ref<Health> health;
    Ref<Transform> doll;
    Ref<Engine::Particles> particles;
};

} // namespace Game::StackJump
