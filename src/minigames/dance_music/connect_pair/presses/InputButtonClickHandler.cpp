/*
 * Runs a memory game on clicked buttons. A click that passes the two input flags goes to the
 * handler whose type matches the button, which opens it together with the object mapped to its ID.
 * The second open button costs a move and schedules Evaluate, which judges the two, closes them
 * and may end the round or the game. The progress bar must be set before UpdateState, which draws
 * the moves on it.
 */
#include "minigames/dance_music/connect_pair/presses/InputButtonClickHandler.h"

#include "foundation/patterns/EnumerableExtensions.h"
#include "foundation/sounds/VoicePlayer.h"
#include "framework/audio/AudioController.h"

namespace Game::RurerEdar::ConnectPair {

COMPONENT(InputTypeHandler, Component)
COMPONENT(PairInputTypeHandler, InputTypeHandler)
COMPONENT(InputButtonClickHandler, Component)

constexpr float evaluationDelay = 0.5f; // s in which both faces are seen
constexpr std::array correctSounds{"variduv_16", "variduv_17", "variduv_20", "variduv_21"};
constexpr std::array wrongSounds{"variduv_9", "variduv_10", "variduv_11", "variduv_12"};

void InputTypeHandler::Initialize(InputButtonClickHandler& owner) { inputButtonClickHandler = &owner; }

void PairInputTypeHandler::UpdateState(int pairs, int moves, ButtonAndPairMapping mapping) {
    currentPairs = pairs;
    currentMoves = moves;
    buttonAndPairMapping = std::move(mapping);
    UpdateMovesText();
}

void PairInputTypeHandler::IncreaseCurrentMoves() {
    ++currentMoves;
    UpdateMovesText();
}

void PairInputTypeHandler::Handle(InputButton& button) {
    // Both entries stay until Evaluate empties the list, so presses during the delay cost nothing.
    // Buttons are compared by address, which keeps one from being paired with itself.
    if (selectedInputButtons.size() == 2 ||
        std::ranges::count(selectedInputButtons, &button, &Ref<InputButton>::Get))
        return;
    button.Select();
    selectedInputButtons.emplace_back(&button);
    if (const auto pairObject = PairObjectOf(buttonAndPairMapping, button.ID)) {
        pairObject->Select();
        selectedPairObjects.push_back(pairObject);
    }
    if (selectedInputButtons.size() < 2) return;
    // Paid at the second press, before the verdict: with 5 moves left the bar shows 4 while both
    // faces are still open.
    --currentMoves;
    UpdateMovesText();
    CallAfter(evaluationDelay, &PairInputTypeHandler::Evaluate);
}

void PairInputTypeHandler::Evaluate() {
    // There are fewer than two if a button has no entry in the mapping; the move is then spent
    // without an answer or a sound.
    if (selectedPairObjects.size() == 2) {
        const bool isMatch = selectedPairObjects[0]->Identifier() == selectedPairObjects[1]->Identifier();
        // Must come before the lists are emptied below, since TakePair reads the selected buttons.
        if (isMatch) TakePair();
        for (const auto& pairObject : selectedPairObjects) pairObject->Answer(isMatch);
        KOZ::AudioController::PlaySound(isMatch ? "SFX_right_pair" : "SFX_wrong_pair");
        const char* line = EnumerableExtensions::GetRandomElement(isMatch ? correctSounds : wrongSounds);
        Scripts::Services::VoicePlayer::PlayVoiceIfSoundsNotPlaying(line);
    }
    for (const auto& button : std::exchange(selectedInputButtons, {})) button->DeSelect();
    for (const auto& pairObject : std::exchange(selectedPairObjects, {})) pairObject->DeSelect();

    if (currentPairs == 0) { // asked first: the last move may win
        // Disabled before the event is raised: a listener that begins the next round at once
        // through UpdateState would otherwise have its inputs switched off again.
        inputButtonClickHandler->DisableInputs();
        inputButtonClickHandler->NotifyRoundComplete();
    } else if (currentMoves == 0) {
        inputButtonClickHandler->DisableInputs();
        inputButtonClickHandler->NotifyGameComplete();
    }
}

void PairInputTypeHandler::TakePair() {
    for (const auto& button : selectedInputButtons) {
        button->notActiveState->Enter();
        button->PlayHighlightParticle();
    }
    --currentPairs;
}

void InputButtonClickHandler::OnCreated() {
    // The pair handler has a field of its own too, but gets its owner here only if it is also in
    // this list.
    for (const auto& handler : inputTypeHandlers) handler->Initialize(*this);
}

void InputButtonClickHandler::Initialize(const InputButtons& buttons, Ref<MovesProgressBar> bar) {
    pairInputTypeHandler->Initialize(std::move(bar));
    for (const auto& button : buttons)
        button->OnClicked.Add(this, &InputButtonClickHandler::InputButton_OnClicked);
}

void InputButtonClickHandler::UpdateState(int pairs, int moves, ButtonAndPairMapping mapping) {
    pairInputTypeHandler->UpdateState(pairs, moves, std::move(mapping));
    inputsDisabled = inputsPaused = false;
}

void InputButtonClickHandler::DisableInputsForAWhile(float seconds) {
    inputsPaused = true;
    CallAfter(seconds, {this, [this] { inputsPaused = false; }});
}

void InputButtonClickHandler::InputButton_OnClicked(InputButton& button) {
    if (inputsDisabled || inputsPaused) return;
    for (const auto& handler : inputTypeHandlers)
        if (handler->GetInputType() == button.GetInputType()) return handler->Handle(button);
    throw std::logic_error(Text("nobody handles what button ", button.ID, " hides"));
}

} // namespace Game::RurerEdar::ConnectPair
