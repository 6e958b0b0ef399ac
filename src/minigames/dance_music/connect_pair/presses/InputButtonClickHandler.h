#pragma once

#include "minigames/dance_music/connect_pair/game/UI.h"
#include "minigames/dance_music/connect_pair/presses/PairObject.h"
#include "minigames/dance_music/connect_pair/remote/InputButton.h"

namespace Game::RurerEdar::ConnectPair {

class InputButtonClickHandler;

/// Knows what the press of one type of button does.
class InputTypeHandler : public Component {
public:
    void Initialize(InputButtonClickHandler& owner);
    virtual InputType GetInputType() const = 0;
    virtual void Handle(InputButton& button) = 0;

protected:
    Ref<InputButtonClickHandler> inputButtonClickHandler;
};

/// The memory game itself: two presses are a move, and are compared a moment later.
class PairInputTypeHandler : public InputTypeHandler {
public:
    using InputTypeHandler::Initialize;
    void Initialize(Ref<MovesProgressBar> bar) { movesProgressBar = std::move(bar); }
    void UpdateState(int pairs, int moves, ButtonAndPairMapping mapping);
    void IncreaseCurrentMoves();
    InputType GetInputType() const override { return InputType::Pair; }
    /// Ignores a button that is open already, and a third one.
    void Handle(InputButton& button) override;
    /// The first of a move, while the second is awaited.
    Ref<InputButton> OpenButton() const {
        return selectedInputButtons.empty() ? nullptr : selectedInputButtons[0];
    }

private:
    void UpdateMovesText() { movesProgressBar->UpdateProgressBar(currentMoves); }
    void Evaluate();
    void TakePair();

    InputButtons selectedInputButtons;
    std::vector<Ref<IPairObject>> selectedPairObjects;
    ButtonAndPairMapping buttonAndPairMapping;
    int currentPairs = 0; ///< still to be found
    int currentMoves = 0; ///< left
    Ref<MovesProgressBar> movesProgressBar;
};

/// Hears of every press on the remote's main buttons, and passes it to the handler of the button's type.
class InputButtonClickHandler : public Component {
public:
    Event<> OnRoundComplete; ///< all pairs are found
    Event<> OnGameComplete;  ///< no move is left

    void Initialize(const InputButtons& buttons, Ref<MovesProgressBar> bar);
    /// Begins a round: presses count again.
    void UpdateState(int pairs, int moves, ButtonAndPairMapping mapping);
    /// Its end does not undo `DisableInputs`.
    void DisableInputsForAWhile(float seconds);
    /// Until the next round.
    void DisableInputs() { inputsDisabled = true; }
    Ref<InputButton> OpenButton() const { return pairInputTypeHandler->OpenButton(); }
    void NotifyRoundComplete() { OnRoundComplete.Raise(); }
    void NotifyGameComplete() { OnGameComplete.Raise(); }

protected:
    void OnCreated() override;

private:
    void InputButton_OnClicked(InputButton& button);

    std::vector<Ref<InputTypeHandler>> inputTypeHandlers;
    Ref<PairInputTypeHandler> pairInputTypeHandler;
    bool inputsDisabled = false, inputsPaused = false;
    FIELDS(inputTypeHandlers, pairInputTypeHandler)
};

} // namespace Game::RurerEdar::ConnectPair
