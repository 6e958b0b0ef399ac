#pragma once

#include "engine/input/Pointer.h"
#include "metagame/tutorials/InputTutorial.h"
#include "minigames/dance_music/dance_battle/core/Actions.h"
#include "minigames/dance_music/dance_battle/input/IInputSystem.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// The button of one kind of move. A finger that slides from one button onto another presses both when it
/// lifts, so that a pair can be danced with one finger or a mouse too.
class InputAction : public Component, public Engine::IDrag, public Engine::IDrop {
public:
    int actionId = 0;
    bool interactable = true;
    Event<int> OnInput;

    void Button_OnClick();

    void OnDrag(Engine::PointerEvent&) override {} // without it no drop would come
    void OnDrop(Engine::PointerEvent& event) override;

private:
    std::string clickSound;
    FIELDS(clickSound, actionId, interactable)
};

/// The player's buttons. They change places, so no layout may hold them.
class UiInputSystem : public Component, public IInputSystem {
public:
    /// Each jumps to the place of another; until they have landed they are deaf.
    void ShuffleButtons();
    /// A hand taps on each button of this move, until any is pressed.
    void ActivateTutorial(const ActionDanceBattle& action);
    void StopTutorial() { inputTutorial->ClearAll(); }

    void OnCreated() override;

private:
    void InputAction_OnInput(int actionID);
    void SetInteractable(bool to);

    std::vector<Ref<InputAction>> inputs;
    Ref<::Game::Tutorial::InputTutorial> inputTutorial;
    FIELDS(inputs, inputTutorial)
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
