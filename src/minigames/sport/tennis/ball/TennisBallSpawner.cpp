#include "minigames/sport/tennis/ball/TennisBallSpawner.h"

#include "framework/audio/AudioController.h"
#include "framework/services/DelayedCallHandler.h"

namespace Game::Tennis {

COMPONENT(TennisBallSpawner, Component)

void TennisBallSpawner::OnShown() {
    ball->CollisionEnter.Add(&links, [this](const Engine::Contact3D&) { particleSystem->Stop(); });
}

void TennisBallSpawner::SetBallOnWaitPosition() { ball->SetPosition(waitToStartPosition->Position()); }

void TennisBallSpawner::SetBallOnStartPosition(bool isPlayer, float seconds) {
    SetBallOnWaitPosition();
    KOZ::DelayedCallHandler::DelayedCall({this, [this, isPlayer] { SetBallOnPosition(isPlayer); }}, seconds,
                                         false);
}

void TennisBallSpawner::SetBallOnPosition(bool isPlayer) {
    ball->SetPosition((isPlayer ? playerSide : botSide)->Position());
    if (!isPlayer) botMoving->FirstHit();
    PlaySpawnSound();
    particleSystem->Play();
    BallInPosition.Raise();
}

void TennisBallSpawner::PlaySpawnSound() { KOZ::AudioController::PlaySound(resetBallSound); }

} // namespace Game::Tennis
