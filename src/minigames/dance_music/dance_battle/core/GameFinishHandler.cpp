/*
 * Settles the match in one go: both sides stop, the input disappears, and the scores decide moods,
 * sounds and reward. Only the end panel comes later, through a delayed call on the runner.
 */
#include "minigames/dance_music/dance_battle/core/GameFinishHandler.h"

#include "foundation/time/CoroutineExtensions.h"
#include "metagame/Names.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

using ::Game::Scripts::Extensions::CoroutineExtensions;

constexpr int winReward = 30, loseReward = 10; // diamonds
constexpr float panelDelay = 3;                // s

namespace {

void OpenPanel(bool isWon) {
    constexpr auto club = Scenes::RurerEdarLocation;
    if (isWon)
        WinPanelFactory::CreateWinPanel(DanceBattleWinPanel, club, winReward);
    else
        WinPanelFactory::CreateWinPanel(DanceBattleLosePanel, club, loseReward);
}

} // namespace

bool GameFinishHandler::Handle(const Side& player, const Side& enemy, Component& runner, Object& inputPanel) {
    for (const Side* side : {&player, &enemy}) {
        side->gameProcess->Stop();
        side->actionsViewContainer->Hide();
    }
    inputPanel.SetActive(false);

    // This one flag steers all that follows. At 0 to 0 it is true, so that pays 30 as well.
    const bool isWon = player.score >= enemy.score;
    (isWon ? player : enemy).character->Enter<FunState>();
    (isWon ? enemy : player).character->Enter<SadState>();
    if (isWon) {
        AudioController::PlaySound("SFX_like_end");
        VoicePlayer::PlayVoiceAsSolo("variduv_24");
    } else {
        AudioController::PlaySound("SFX_dislike_end");
        VoicePlayer::PlayVoiceAsSolo(Random::Int(0, 2) == 0 ? "variduv_14" : "variduv_15");
    }

    // Paid now and not when the panel opens; OpenPanel() uses the same two constants, so both
    // amounts agree.
    PayReward(isWon ? winReward : loseReward);
    // The lambda copies isWon, because this method has returned by the time it runs.
    CoroutineExtensions::DelayedCall(runner, panelDelay, {&runner, [isWon] { OpenPanel(isWon); }});
    return isWon;
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
