#pragma once

#include "metagame/minigame_frame/frame/Contestant.h"
#include "minigames/sport/soccer/ai/AiInputSystem.h"
#include "minigames/sport/soccer/dolls/Mood.h"

namespace Game::SportClub::Soccer::Scripts {

/// What the two sides have in common.
class Footballer : public Component {
public:
    /// Before she is initialized.
    void Dress(const MiniGames::Contestant& contestant);
    void FollowScore(IGameStatusProvider& gameStatusProvider, Ref<IScore> score) {
        mood->Initialize(gameStatusProvider, score);
    }

protected:
    Ref<SoccerPlayer> soccerPlayer;
    Ref<PlayerPositionReset> playerPositionReset;
    Ref<DirectionFlipper> directionFlipper; ///< on the object of her skeleton
    Ref<Mood> mood;
    FIELDS(soccerPlayer, playerPositionReset, directionFlipper, mood)
};

/// The child's doll. She obeys while the ball is in play, and walks back by herself after a goal.
class Player : public Footballer, public IPositionGetter {
public:
    void Initialize(std::shared_ptr<InputSystems::CombinedInputSystem> input, Ref<Engine::Collider> ground,
                    Vec3 initialPosition, IGameStatusProvider& gameStatusProvider, Direction direction);
    Vec3 Position() const override { return transform->Position(); }

private:
    void Follow(GameStatus status);

    std::shared_ptr<InputSystems::CombinedInputSystem> combinedInputSystem;
};

/// The opponent.
class Enemy : public Footballer {
public:
    void Initialize(Ref<Engine::Collider> ground, const AiModule::AiTargets& aiTargets,
                    Ref<IGameStatusProvider> gameStatusProvider, Vec3 initialPosition,
                    std::shared_ptr<IDifficultyProvider> difficultyProvider, Direction direction);

private:
    Ref<InputSystems::AiInputSystem> aiInputSystem;
    FIELDS(aiInputSystem)
};

} // namespace Game::SportClub::Soccer::Scripts
