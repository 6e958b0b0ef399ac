#include "minigames/sport/tennis/match/TennisScoreManager.h"

#include "engine/draw/Camera.h"
#include "framework/audio/AudioController.h"
#include "minigames/sport/tennis/rackets/RacketBase.h"

namespace Game::Tennis {

COMPONENT(TennisScoreManager, Component)
COMPONENT(Effects, Component)

constexpr float nearEnd = 19, overFloor = 1; // units; nearer and lower a cloud is out of view

void TennisScoreManager::OnCreated() { youText->text = opponentText->text = "0"; }

void TennisScoreManager::SetScore(int score, bool isPlayer) {
    (isPlayer ? youText : opponentText)->text = Text(score);
    if (!isPlayer) ShowWhereItFell();
    (isPlayer ? opponentScoreParticle : youScoreParticle)->Play();
    KOZ::AudioController::PlaySound(isPlayer ? goalSound : lossSound);
    if (isPlayer) onPlayersPoint.Raise();
}

void TennisScoreManager::ShowWhereItFell() {
    const Vec3 eye = Engine::Camera::Main()->transform->Position();
    Vec3 at = ball->Position();
    at.z = std::max(at.z, nearEnd);
    // On her line of sight, but as near as her own end, so that it is as large for a far ball.
    at = eye + (at - eye) * ((nearEnd - eye.z) / (at.z - eye.z));
    at.y = std::max(at.y, overFloor);
    youScoreParticle->transform->SetPosition(at);
}

void Effects::OnCreated() {
    yourLight->SetEnabled(false);
    opponentLight->SetEnabled(false);
}

void Effects::OnShown() { RacketBase::BallHit.Add(this, &Effects::SetEffect); }
void Effects::OnHidden() { RacketBase::BallHit.Remove(this, &Effects::SetEffect); }

void Effects::SetEffect(bool isPlayer) {
    yourLight->SetEnabled(isPlayer);
    opponentLight->SetEnabled(!isPlayer);
}

} // namespace Game::Tennis
