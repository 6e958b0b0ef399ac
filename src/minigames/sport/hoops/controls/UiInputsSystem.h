#pragma once

#include "metagame/tutorials/IdleHint.h"
#include "metagame/tutorials/InputTutorial.h"
#include "minigames/sport/hoops/controls/InputButton.h"
#include "minigames/sport/hoops/field/ColorData.h"

namespace Game::SportClub::Hoops::Scripts {

class IInputSystem {
public:
    virtual ~IInputSystem() = default;
    Event<int> OnPressed; ///< with the id of the colour
};

/// Knows which colour must be pressed next.
class ICurrentID {
public:
    virtual ~ICurrentID() = default;
    virtual int CurrentID() const = 0;
};

/// The colour buttons. At first there is one, and each right press brings another; later each press makes
/// them swap their colours. A hand shows each new one, and the right one to who does nothing or goes wrong.
class UiInputsSystem : public Component, public IInputSystem {
public:
    /// `current` must last as long as the buttons can be pressed.
    void Initialize(ColorData colors, const ICurrentID& current);
    void ActivateFirstTutorial();
    /// The race is over.
    void StopHint() { idleHint->SetEnabled(false); }
    void ShuffleColors();

private:
    void Press(int id);
    void TakeRight();
    void RefuseWrong(int id);
    /// The hand comes soon, and stays until the right press.
    Steps Help();
    void RevealNextButton();
    void PointAt(const InputButton& button) {
        inputTutorial->ActivateNewTutorial(button.transform, button.transform);
    }
    Ref<InputButton> FindButton(int id) const;

    std::vector<Ref<InputButton>> inputButtons; ///< in the order of the colours
    int countForShuffle = 5;                    ///< right presses before the swapping begins
    Ref<Tutorial::InputTutorial> inputTutorial;
    Ref<Tutorial::IdleHint> idleHint;
    ColorData colorData;
    const ICurrentID* currentID = nullptr;
    int counterForShuffle = 0;
    Running helping;
    FIELDS(inputButtons, countForShuffle, inputTutorial, idleHint)
};

} // namespace Game::SportClub::Hoops::Scripts
