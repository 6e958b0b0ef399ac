#pragma once

#include "minigames/sport/tennis/ball/TennisBallSpawner.h"
#include "minigames/sport/tennis/rackets/Moving.h"
#include "minigames/sport/tennis/rackets/RacketBase.h"

namespace Game::Tennis {

/// Who serves, and when. A set is one point.
class TennisSetManager : public Component {
public:
    void StartGame(bool playerServes);
    /// The ball comes to the server after a while.
    void SetBall(bool playerServes);
    void NextSet();
    void BallInWait() { tennisBallSpawner->SetBallOnWaitPosition(); }

    TennisBallSpawner& Spawner() const { return *tennisBallSpawner; }
    TennisBall& Ball() const { return tennisBallSpawner->Ball(); }
    int SetCountToWin() const { return setCountToWin; }

private:
    void CheckBallSideStart();

    Ref<RacketBase> player, bot;
    Ref<TennisBallSpawner> tennisBallSpawner;
    Ref<Moving> moving;
    int setCountToWin = 5;
    int countToChangeSide = 2; ///< points after which the other side serves
    int currentSet = 0;
    bool isPlayer = false; ///< she serves
    bool firstSet = true;
    FIELDS(player, bot, tennisBallSpawner, moving, setCountToWin, countToChangeSide)
};

} // namespace Game::Tennis
