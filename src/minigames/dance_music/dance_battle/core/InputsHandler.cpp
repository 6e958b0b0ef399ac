#include "minigames/dance_music/dance_battle/core/InputsHandler.h"

#include "foundation/time/CoroutineExtensions.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

using ::Game::Scripts::Extensions::CoroutineExtensions;

constexpr float durationForMultiTap = 0.25f; // s from the first press of a pair to the second
constexpr float echoTime = 0.4f;             // s after a right press

void InputsHandler::SetAction(ActionRef action) {
    actionDanceBattle = std::move(action);
    actionIDs = actionDanceBattle->IDs;
    CancelWindow();
}

bool InputsHandler::IsEcho(int actionID) const {
    const auto before = doneAt.find(actionID);
    return before != doneAt.end() && Time::Now() - before->second < echoTime;
}

void InputsHandler::Handle(int actionID) {
    if (!actionDanceBattle) return;
    const bool isEcho = IsEcho(actionID);
    if (isEcho && std::ranges::count(actionIDs, actionID) == 0) return;
    if (actionDanceBattle->IDs.size() > 1 && !windowCall)
        windowCall = CoroutineExtensions::DelayedCall(
            *callRunner, durationForMultiTap,
            {this, isEcho ? &InputsHandler::GiveUpEcho : &InputsHandler::HandleAsIncorrect});

    const bool wasNeeded = std::erase(actionIDs, actionID) > 0;
    if (!wasNeeded) {
        CancelWindow();
        HandleAsIncorrect();
    } else if (actionIDs.empty()) {
        CancelWindow();
        for (const int id : actionDanceBattle->IDs) doneAt[id] = Time::Now();
        HandleAsCorrect();
    }
}

void InputsHandler::CancelWindow() { Engine::Stop(std::exchange(windowCall, {})); }

} // namespace Game::RurerEdar::DanceBattle::Scripts
