#pragma once

#include "minigames/sport/bowling/lane/BallPower.h"
#include "minigames/sport/bowling/lane/BowlingBall.h"
#include "minigames/sport/bowling/lane/SkittleSpawnController.h"

namespace Game::Bowling {

/// Bowls for the other doll: picks a standing pin, and throws when the arrow comes near it.
class Opponent : public Component {
public:
    void SetToPosition();
    void ThrowBall();
    /// For good.
    void StopPlay() { isStopped = true; }

protected:
    void OnFrame() override;

private:
    Ref<SkittleSpawnController> spawnController;
    Ref<BowlingBall> bowlingBall;
    Ref<BallPower> ballPower;
    Ref<Arrow> arrow;
    float precision = 0.1f; ///< how near is near enough: the larger, the worse she plays
    std::optional<float> positionX;
    bool isStopped = false;
    FIELDS(spawnController, bowlingBall, ballPower, arrow, precision)
};

} // namespace Game::Bowling
