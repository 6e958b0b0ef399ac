#pragma once

#include "minigames/dance_music/dance_battle/core/Actions.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// Judges presses against one move. The two of a pair may come in any order, but within a quarter second.
///
/// Small children tap everything twice. The echo of a right press may count for the next move, but it is
/// never a mistake.
class InputsHandler : public Engine::Tracked {
public:
    Event<ActionRef> OnWrongInput, OnSucceededInput;

    /// `runner` keeps the time for it.
    explicit InputsHandler(Component& runner) : callRunner(&runner) {}

    /// All its ids are needed anew. While there is none, nothing is judged.
    void SetAction(ActionRef action);
    const ActionRef& CurrentActionDanceBattle() const { return actionDanceBattle; }
    void Handle(int actionID);
    void HandleAsCorrect() { OnSucceededInput.Raise(ActionRef(actionDanceBattle)); }
    void HandleAsIncorrect() { OnWrongInput.Raise(ActionRef(actionDanceBattle)); }
    /// Stops waiting for the second press of a pair.
    void CancelWindow();

private:
    bool IsEcho(int actionID) const;
    void GiveUpEcho() { SetAction(ActionRef(actionDanceBattle)); }

    std::vector<int> actionIDs; ///< not pressed yet
    Ref<Component> callRunner;
    Running windowCall;
    ActionRef actionDanceBattle;
    std::map<int, double> doneAt; ///< when each id last was part of a right move
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
