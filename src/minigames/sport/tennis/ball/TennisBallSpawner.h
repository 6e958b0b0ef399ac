#pragma once

#include "engine/draw/Particles.h"
#include "engine/sound/SoundClip.h"
#include "minigames/sport/tennis/ball/TennisBall.h"
#include "minigames/sport/tennis/rackets/BotMoving.h"

namespace Game::Tennis {

/// Takes the ball away after a point, and brings it to the side that serves.
class TennisBallSpawner : public Component {
public:
    Event<> BallInPosition;

    void SetBallOnWaitPosition();
    /// It waits for `seconds` of real time first.
    void SetBallOnStartPosition(bool isPlayer, float seconds);
    /// The opponent serves at once.
    void SetBallOnPosition(bool isPlayer);
    void PlaySpawnSound();
    TennisBall& Ball() const { return *ball; }
    /// Between two points.
    bool IsBallAway() const { return ball->transform->Position() == waitToStartPosition->Position(); }
    /// The ball waits for it.
    bool IsPlayersServe() const { return ball->transform->Position() == playerSide->Position(); }

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    Ref<TennisBall> ball;
    Ref<Transform> playerSide, botSide, waitToStartPosition;
    Ref<BotMoving> botMoving;
    Ref<Engine::Particles> particleSystem; ///< round the ball, from its placement to its first contact
    Ref<Engine::SoundClip> resetBallSound;
    Connections links;
    FIELDS(ball, playerSide, botSide, waitToStartPosition, botMoving, particleSystem, resetBallSound)
};

} // namespace Game::Tennis
