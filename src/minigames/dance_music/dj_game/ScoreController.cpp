/*
 * Links the buttons to the multiplier and adds up what it earns. Points arrive only when the
 * slider reaches its mark, and a failure resets the multiplier but takes no points.
 */
#include "minigames/dance_music/dj_game/ScoreController.h"

#include "minigames/dance_music/dj_game/Restart.h"

namespace RurerEdar::DJGame {

COMPONENT(ScoreController, Component)

void ScoreController::OnCreated() {
    doubledSlider->ScoreCost(hitCost);
    // Adds nothing, but writes the starting 0 into the label.
    SetScore(0);
}

void ScoreController::OnShown() {
    for (const auto& button : notes) {
        button->Success.Add(&links, [this] { SuccessClick(); });
        button->Failure.Add(&links, [this] { ResetDouble(); });
    }
    doubledSlider->Score.Add(&links, [this](int points) { SetScore(points); });
}

void ScoreController::SetScore(int points) {
    Restart(countTextParticle);
    score += points;
    countText->text = Text(score);
}

} // namespace RurerEdar::DJGame
