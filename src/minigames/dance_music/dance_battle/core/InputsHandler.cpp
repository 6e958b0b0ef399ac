#include "minigames/dance_music/dance_battle/core/InputsHandler.h"

#include "foundation/time/CoroutineExtensions.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

using ::Game::Scripts::Extensions::CoroutineExtensions;

constexpr float durationForMultiTap = 0.25f; // s from the first press of a pair to the second

void InputsHandler::SetAction(ActionRef action) {
    actionDanceBattle = std::move(action);
    actionIDs = actionDanceBattle->IDs;
    CancelWindow();
}

void InputsHandler::Handle(int actionID) {
    if (!actionDanceBattle) return;
    if (actionDanceBattle->IDs.size() > 1 && !windowCall)
        windowCall = CoroutineExtensions::DelayedCall(*callRunner, durationForMultiTap,
                                                      {this, &InputsHandler::HandleAsIncorrect});

    const bool wasNeeded = std::erase(actionIDs, actionID) > 0;
    if (!wasNeeded) {
        CancelWindow();
        HandleAsIncorrect();
    } else if (actionIDs.empty()) {
        CancelWindow();
        HandleAsCorrect();
    }
}

void InputsHandler::CancelWindow() { Engine::Stop(std::exchange(windowCall, {})); }

} // namespace Game::RurerEdar::DanceBattle::Scripts
