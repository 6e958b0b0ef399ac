#pragma once

#include "minigames/dance_music/dance_battle/core/InputsHandler.h"
#include "minigames/dance_music/dance_battle/dolls/Character.h"
#include "minigames/dance_music/dance_battle/input/IInputSystem.h"
#include "minigames/dance_music/dance_battle/views/ActionsViewContainer.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// One side's way through the dance: it judges her presses, lets her doll dance and moves her strip on.
class GameProcess : public Engine::Tracked {
public:
    /// Moves in the strip: the current one and those to come.
    static constexpr int START_NUMBER = 5;

    Event<ActionRef> OnWrongInput;     ///< the same move is then asked for again
    Event<ActionRef> OnSucceededInput; ///< once the strip has gone on to the next

    /// The doll idles from here on. With `isNeedSpeaker` a voice explains the first pair.
    GameProcess(Ref<Character> character, Ref<ActionsViewContainer> actionsViewContainer,
                IInputSystem& inputSystem, Ref<ActionsProvider> actionsProvider, Component& runner,
                Ref<ActionInfoProvider> actionInfoProvider, bool isNeedSpeaker);

    /// Presses before this are ignored.
    void Begin();
    /// For good: nothing is reported any more, not even a pair that was half pressed.
    void Stop();

    int ActionIndex() const { return actionIndex; }
    const ActionRef& CurrentActionDanceBattle() const { return inputsHandler.CurrentActionDanceBattle(); }

private:
    void InputSystem_OnInput(int actionID);
    void InputsHandler_OnWrongInput(ActionRef action);
    void InputsHandler_OnSucceededInput(ActionRef action);
    void Next();

    Ref<Character> character;
    Ref<ActionsViewContainer> actionsViewContainer;
    Ref<ActionsProvider> actionsProvider;
    InputsHandler inputsHandler;
    Ref<ActionInfoProvider> actionInfoProvider;
    int actionIndex = 0;
    bool isCompleted = false;
    bool isNeedSpeaker, isSpeakerWasUsed = false;
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
