/*
 * Unlocks the counter's tools step by step, driven by events of the assembly, the game and the
 * client's wish. Before the finish, a new step speaks its line, joins `memoriedStateList` and gets
 * its tools switched on. That list is what lets the tools come back after the large cloud has
 * taken them away. Use and hints are switched apart, so opening the cloud leaves the hints as they
 * were.
 */
#include "minigames/water/ice_cream/steps/GamePartsActivator.h"

#include "foundation/sounds/VoicePlayer.h"
#include "minigames/water/ice_cream/steps/FingerHelper.h"

namespace IceCream {

using enum AssemblyState;
using Game::Scripts::Services::VoicePlayer;

COMPONENT(GamePartsActivator, Component, PartsChangingFinish)

constexpr float tapHintDelay = 0.2f; // s; the last drag ends meanwhile, which would stop the hand

const char* GamePartsActivator::LineOf(AssemblyState step) {
    // Indexed by the value of the step; `at` throws for one beyond the four lines, so
    // `EnableGamePart` returns early at the finish.
    static constexpr std::array lines{"variduv_82", "variduv_83", "variduv_84", "variduv_85"};
    return lines.at(size_t(step));
}

void GamePartsActivator::OnCreated() {
    // Gathered once: a tool created later would be neither switched nor marked.
    gamePartsList = World::FindAll<AGamePartController>(true);
    DisableAllGameParts();
    DisableAllPartHints();
}

void GamePartsActivator::Initialize(IAssemblyAnnonciator& assembly, IGameStateAnnonciator& gameState,
                                    IClientWishAnnonciator& clientWish) {
    assembly.stateChanged.Add(this, [this](AssemblyState step) {
        EnableGamePart(step);
        EnableHint(step);
    });
    gameState.gameFinished.Add(this, &GamePartsActivator::DisableAllGameParts);
    gameState.gameFinished.Add(this, &GamePartsActivator::DisableAllPartHints);
    clientWish.largeModeOn.Add(this, [this] {
        DisableAllGameParts();
        FingerHelper::Instance()->Wait(true);
    });
    clientWish.largeModeOff.Add(this, [this] {
        FingerHelper::Instance()->Wait(false);
        EnableGamePart();
    });
}

void GamePartsActivator::EnableGamePart(AssemblyState step) {
    state = step;
    FingerHelper& finger = *FingerHelper::Instance();
    if (step == FINISH_STATE) {
        finishButton->Show();
        finger.StartTapFinger(tapHintDelay);
        return;
    }
    VoicePlayer::PlayVoiceAsSolo(LineOf(step));
    if (step == CORN_STATE)
        finger.StartDragNDropFinger(finger.startPointCorn->Position(), finger.endPointCorn->Position(), 0);
    if (step == BALLS_STATE) ballShadow->OnShadows();
    // The finish never gets here, which is why the overload below asks for it separately.
    memoriedStateList.push_back(step);
    EnablePartsOf(step);
}

void GamePartsActivator::EnableGamePart() {
    // FINISH_STATE serves here as the mark that the first step has begun. With cone and balls
    // reached, a later closing of the cloud skips this block and gives back the tools of both.
    if (firstState == CORN_STATE) {
        EnableGamePart(CORN_STATE);
        EnableHint(CORN_STATE);
        firstState = FINISH_STATE;
    }
    if (state == FINISH_STATE) return EnableAllGameParts();
    for (const AssemblyState step : memoriedStateList) EnablePartsOf(step);
}

void GamePartsActivator::EnablePartsOf(AssemblyState step) {
    for (const auto& part : gamePartsList)
        if (part->PartType() == step) part->EnablePart();
}

void GamePartsActivator::EnableHint(AssemblyState step) {
    // Old marks go first, so `needHint` stays true for this step's tools alone; the drag
    // controllers read it to decide whether a hint returns.
    DisableAllPartHints();
    if (step == FINISH_STATE) return;
    for (const auto& part : gamePartsList) {
        if (part->PartType() != step) continue;
        part->EnableHint();
        part->needHint = true;
    }
}

void GamePartsActivator::EnableAllGameParts() {
    for (const auto& part : gamePartsList) part->EnablePart();
}

void GamePartsActivator::DisableAllGameParts() {
    for (const auto& part : gamePartsList) part->DisablePart();
}

void GamePartsActivator::DisableAllPartHints() {
    for (const auto& part : gamePartsList) {
        part->needHint = false;
        part->DisableHint();
    }
}

void GamePartsActivator::PartsChangingFinish() {
    DisableAllGameParts();
    standCollider->SetEnabled(false);
    iceCreamCollider->SetEnabled(true);
    FingerHelper& finger = *FingerHelper::Instance();
    // A request made since the last stop would be ignored, so the hand must stop before it gets
    // its new path.
    finger.StopFinger();
    finger.StartDragNDropFinger(finger.startPointFinal->Position(), finger.endPointFinal->Position(), 0);
    finishButton->Hide();
}

} // namespace IceCream
