#pragma once

#include "minigames/sport/hoops/field/HoopsFactory.h"
#include "minigames/sport/hoops/match/Character.h"

namespace Game::SportClub::Hoops::Scripts {

/// Sets the opponent's pace: the further the player leads, the more she hurries.
class EnemyGameProcess : public Component {
public:
    void Initialize(Ref<Character> opponent, Ref<Transform> playersDoll);
    void Begin() { Start(coroutine, JumpRoutine()); }
    /// Jumps that she has set out for still end.
    void Stop() { Engine::Stop(coroutine); }
    void AdjustEnemyDelayForJump();

private:
    Steps JumpRoutine();

    float delayForJump = 2; ///< s; a scene says the first one
    int rowIndex = 1;
    Ref<HoopsFactory> hoopsFactory;
    Ref<Character> enemy;
    Ref<Transform> player;
    Running coroutine;
    FIELDS(delayForJump, rowIndex, hoopsFactory)
};

} // namespace Game::SportClub::Hoops::Scripts
