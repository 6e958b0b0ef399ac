#pragma once

#include "engine/draw/Particles.h"
#include "metagame/Names.h"
#include "minigames/sport/soccer/field/Ball.h"
#include "minigames/sport/soccer/match/GameDifficulty.h"
#include "minigames/sport/soccer/match/UI.h"

namespace Game::SportClub::Soccer::Scripts {

/// What flies about at a goal.
class GoalEffector : public Component {
public:
    void PlayBallHitParticle(Vec3 position);
    void PlayPlayerWinParticles();
    void PlayEnemyWinParticles();

private:
    std::vector<Ref<Engine::Particles>> playerWinParticles, enemyWinParticles;
    Ref<Engine::Particles> ballHitParticle;
    FIELDS(playerWinParticles, enemyWinParticles, ballHitParticle)
};

/// Leads a match: countdown, kick-off, goal, and again, until one side has enough goals or the time is up.
class GameLogic : public Component, public IGameStatusProvider {
public:
    /// Leaves the match paused.
    void Initialize(const std::vector<Ref<IGoalRegistrator>>& goalRegistrators, Ref<IScore> score,
                    Ref<FixedUpdateTimer> timer, Ref<Ball> ball, Ref<Countdown> countdown,
                    std::shared_ptr<GameDifficulty> gameDifficulty,
                    Ref<ButtonsHighlighter> buttonsHighlighter);
    void BeginGame() { countdown->Activate(); }
    GameStatus Status() const override { return gameStatus; }

private:
    void SetStatus(GameStatus to);
    void KickOff();
    void ExplainButtons();
    void CountGoal(Entities gateOwner);
    /// When the goal's voice has ended.
    void PlayOn();
    bool IsDecided() const;
    /// Pays, and opens the end panel. A draw counts as won.
    void CompleteGame();

    int targetScore = 5;
    Ref<GoalEffector> goalEffector;
    FIELDS(targetScore, goalEffector)

    Ref<IScore> score;
    Ref<FixedUpdateTimer> timer;
    Ref<Ball> ball;
    Ref<Countdown> countdown;
    std::shared_ptr<GameDifficulty> gameDifficulty;
    Ref<ButtonsHighlighter> buttonsHighlighter;
    GameStatus gameStatus = GameStatus::None;
    bool speakerWasPlayed = false;
};

} // namespace Game::SportClub::Soccer::Scripts
