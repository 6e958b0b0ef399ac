#include "minigames/sport/tennis/match/TennisScoreManager.h"

#include "framework/audio/AudioController.h"
#include "minigames/sport/tennis/rackets/RacketBase.h"

namespace Game::Tennis {

COMPONENT(TennisScoreManager, Component)
COMPONENT(Effects, Component)

void TennisScoreManager::OnCreated() { youText->text = opponentText->text = "0"; }

void TennisScoreManager::SetScore(int score, bool isPlayer) {
    (isPlayer ? youText : opponentText)->text = Text(score);
    (isPlayer ? opponentScoreParticle : youScoreParticle)->Play();
    KOZ::AudioController::PlaySound(isPlayer ? goalSound : lossSound);
    if (isPlayer) onPlayersPoint.Raise();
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
