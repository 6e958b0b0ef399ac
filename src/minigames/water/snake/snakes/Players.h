#pragma once

#include "engine/draw/Particles.h"
#include "location/life/things/water/LegOpacity.h"
#include "minigames/water/snake/snakes/BasePlayer.h"
#include "minigames/water/snake/snakes/PlayerAnimation.h"

namespace ZudoZizo::Snake {

/// The child's snake.
class Player : public BasePlayer {
public:
    Event<> InPool; ///< she has landed

    /// She leaps from the `board`; her snake begins at `position`. In the lesson she then waits for
    /// `ActivateMoving`.
    void InitCutScene(Character who, Vec2 board, Vec2 position, bool isInTutorial);
    void AddObjectToTail(Ref<Lifebuoy> lifebuoy) override;
    void Stop() override;
    /// Her snake goes; she herself stays there.
    void GameOver() override;
    void Rejoice() { playerAnimation->Rejoice(); }
    /// Dazed, with stars round her head, if she is out.
    void BeSad();

private:
    /// `inRing` is where the doll belongs in her snake.
    Steps Jump(Vec3 inRing);
    void PlayerInPool();

    Ref<PlayerAnimation> playerAnimation;
    Ref<Location::LegOpacity> legsOpacity;
    Ref<Engine::Particles> waterCircles, splash, sparks;
    Ref<Object> edgeWarning; ///< once she is in the water
    Ref<Object> dizziness;   ///< over her head
    bool inTutorial = false;
    FIELDS(playerAnimation, legsOpacity, waterCircles, splash, sparks, edgeWarning, dizziness)
};

/// A bot's snake. It is in the water from the start.
class Opponent : public BasePlayer {
public:
    void Initialize(Character who) override;

private:
    Ref<PlayerAnimation> playerAnimation;
    Ref<Location::LegOpacity> legsOpacity;
    FIELDS(playerAnimation, legsOpacity)
};

} // namespace ZudoZizo::Snake
