#include "minigames/dance_music/dance_battle/input/AiInputSystem.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

COMPONENT(AiInputSystem, Component)

Steps AiInputSystem::InputRoutine() {
    while (true) {
        co_await Seconds(delayForInput);
        const ActionRef action = actionsProvider->GetAction(gameProcess->ActionIndex());
        for (const int id : action->IDs) OnInput.Raise(id);
    }
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
