#include "clubs/sport_water/sport/bowling/LaneSigns.h"

#include "engine/tween/Tween.h"

namespace Location::SportClub {

using Engine::Tween;

COMPONENT(ActivityGameButtonStartController, Component, Show, Action)
COMPONENT(BowlingScoreController, Component)

constexpr float shownScale = 2;
constexpr float popTime = 0.2f; // s

void ActivityGameButtonStartController::Show(bool show) {
    Tween::KillAll(transform);
    Tween::Scale(transform, show ? shownScale : 0.f, popTime);
}

void ActivityGameButtonStartController::Action() {
    OnTapEvent.Raise();
    Show(false);
}

void BowlingScoreController::SetScore(int indexPlayer, int score) {
    const size_t index = size_t(indexPlayer);
    if (index >= std::min(players.size(), scores.size())) return;
    scores[index] += score;
    players[index]->SetText(std::to_string(scores[index]));
}

int BowlingScoreController::GetWinnerIndex() const {
    if (scores[0] == scores[1]) return -1;
    return scores[0] > scores[1] ? 0 : 1;
}

} // namespace Location::SportClub
