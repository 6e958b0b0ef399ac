#include "minigames/dance_music/dance_battle/core/GameProcess.h"

#include "foundation/sounds/VoicePlayer.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

GameProcess::GameProcess(Ref<Character> character, Ref<ActionsViewContainer> actionsViewContainer,
                         IInputSystem& inputSystem, Ref<ActionsProvider> actionsProvider, Component& runner,
                         Ref<ActionInfoProvider> actionInfoProvider, bool isNeedSpeaker)
    : character(character), actionsViewContainer(actionsViewContainer), actionsProvider(actionsProvider),
      inputsHandler(runner), actionInfoProvider(actionInfoProvider), isNeedSpeaker(isNeedSpeaker) {
    inputSystem.OnInput.Add(this, &GameProcess::InputSystem_OnInput);
    character->Enter<IdleState>();
    inputsHandler.OnSucceededInput.Add(this, &GameProcess::InputsHandler_OnSucceededInput);
    inputsHandler.OnWrongInput.Add(this, &GameProcess::InputsHandler_OnWrongInput);
}

void GameProcess::Begin() {
    for (int index = 0; index < START_NUMBER; ++index)
        actionsViewContainer->CreateAndRegisterActionView(actionsProvider->GetAction(index));
    const ActionRef first = actionsProvider->GetAction(actionIndex);
    actionsViewContainer->SetInitialPosition();
    actionsViewContainer->SnapTo(first, true);
    inputsHandler.SetAction(first);
}

void GameProcess::Stop() {
    isCompleted = true;
    inputsHandler.CancelWindow();
}

void GameProcess::InputSystem_OnInput(int actionID) {
    if (!isCompleted) inputsHandler.Handle(actionID);
}

void GameProcess::InputsHandler_OnWrongInput(ActionRef action) {
    inputsHandler.SetAction(action);
    OnWrongInput.Raise(action);
}

void GameProcess::InputsHandler_OnSucceededInput(ActionRef action) {
    for (const int id : action->IDs)
        character->GetActionState().AddActionAnimation(actionInfoProvider->GetAnimationName(id));
    if (character->CurrentState() != std::type_index(typeid(ActionState))) character->Enter<ActionState>();
    Next();
    OnSucceededInput.Raise(action);
}

void GameProcess::Next() {
    actionsViewContainer->CreateAndRegisterActionView(actionsProvider->GetAction(actionIndex + START_NUMBER));
    const ActionRef done = actionsProvider->GetAction(actionIndex);
    const ActionRef next = actionsProvider->GetAction(++actionIndex);
    actionsViewContainer->SnapTo(done, true); // the new view has shifted all others
    actionsViewContainer->SnapTo(next, false);
    inputsHandler.SetAction(next);

    if (isNeedSpeaker && next->IDs.size() == 2 && !std::exchange(isSpeakerWasUsed, true))
        ::Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo("variduv_43");
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
