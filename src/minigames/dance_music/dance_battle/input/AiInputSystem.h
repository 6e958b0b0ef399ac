#pragma once

#include "minigames/dance_music/dance_battle/core/GameProcess.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// The opponent: at an even pace she presses just what her move asks for.
class AiInputSystem : public Component, public IInputSystem {
public:
    void Initialize(Ref<GameProcess> process) { gameProcess = process; }
    void Activate() { Start(InputRoutine()); }

private:
    Steps InputRoutine();

    float delayForInput = 1; ///< s for each move
    Ref<ActionsProvider> actionsProvider;
    Ref<GameProcess> gameProcess;
    FIELDS(delayForInput, actionsProvider)
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
