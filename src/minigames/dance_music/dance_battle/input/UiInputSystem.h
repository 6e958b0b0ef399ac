#pragma once

#include "engine/draw/Particles.h"
#include "engine/input/Pointer.h"
#include "engine/tween/ScaleShake.h"
#include "metagame/tutorials/InputTutorial.h"
#include "minigames/dance_music/dance_battle/core/GameProcess.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// The button of one kind of move.
class InputAction : public Component,
                    public Engine::IPointerDown,
                    public Engine::IDrag,
                    public Engine::IDrop {
public:
    int actionId = 0;
    bool interactable = true;
    Event<int> OnInput;
    /// A finger that came down on the first one is lifted on the second.
    Event<InputAction&, InputAction&> OnSlide;

    void Button_OnClick();
    /// If a finger lies on it, it counts as clicked now, and not when that is lifted.
    void ClickIfHeld();
    /// Press me!
    void Beckon();

    void OnPointerDown(Engine::PointerEvent&) override { hasCounted = false; }
    void OnDrag(Engine::PointerEvent&) override {} // without it no drop would come
    void OnDrop(Engine::PointerEvent& event) override;

private:
    std::string clickSound;
    Ref<Engine::Particles> clickParticle;
    Ref<Transform> icon;
    FIELDS(clickSound, clickParticle, icon, actionId, interactable)

    bool hasCounted = false; ///< although the finger still lies there
    Engine::ScaleShake hop{{0.25f, 0.25f, 0}, 0.5f, 4};
};

/// The player's buttons. They change places, so no layout may hold them.
///
/// The two of a pair are pressed together when both are held at once, however long it takes to lift the
/// fingers. A finger that slides from one onto another presses both while a pair is asked for, so that one
/// finger or a mouse can dance it too. At other times it has slipped, and means the one on which it came
/// down.
class UiInputSystem : public Component, public IInputSystem {
public:
    /// Whose moves the buttons are for.
    void Initialize(Ref<GameProcess> process) { gameProcess = process; }
    /// Each jumps to the place of another; until they have landed they are deaf.
    void ShuffleButtons();
    /// A hand taps on each button of this move, until any is pressed.
    void ActivateTutorial(const ActionDanceBattle& action);
    /// The other way to press a pair: one hand slides from button to button.
    void ShowSlide(const ActionDanceBattle& pair);
    void StopTutorial();
    /// The buttons of this pair hop together, until any is pressed.
    void Beckon(const ActionDanceBattle& pair) { Start(beckoning, BeckonTogether(pair.IDs)); }
    /// Those of the current move hop, once.
    void PointOut();

    void OnCreated() override;

private:
    void InputAction_OnInput(int actionID);
    void InputAction_OnSlide(InputAction& from, InputAction& to);
    void SetInteractable(bool to);
    InputAction& ButtonOf(int actionID) const;
    Steps BeckonTogether(std::vector<int> ids);

    std::vector<Ref<InputAction>> inputs;
    Ref<::Game::Tutorial::InputTutorial> inputTutorial;
    FIELDS(inputs, inputTutorial)

    Ref<GameProcess> gameProcess;
    Running beckoning;
    std::optional<KOZ_Tutorials::FingerTutorial> slide;
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
