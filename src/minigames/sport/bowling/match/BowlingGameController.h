#pragma once

#include "metagame/Names.h"
#include "minigames/sport/bowling/match/BowlingManager.h"
#include "minigames/sport/bowling/show/CutScene.h"

namespace Game::Bowling {

/// The whole visit: preview, cut scene, match, cut scene, reward.
class BowlingGameController : public Component {
protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }
    void OnStarted() override;

private:
    void ShowCutScene(Contestant::Character opponent);
    /// Saves her score and pays at once, since she may leave during the last cut scene.
    void Reward(bool isWin);
    void Finish(bool isWin);

    Ref<CharactersPreview> charactersPreview;
    Ref<BowlingManager> bowlingManager;
    Ref<CutScene> cutScene;
    Ref<Object> playerAtLane, opponentAtLane; ///< they stand by their sheets, which tells whose is whose
    std::optional<LeaderboardEntry> entry;    ///< since the match has ended
    Connections links;
    FIELDS(charactersPreview, bowlingManager, cutScene, playerAtLane, opponentAtLane)
};

} // namespace Game::Bowling
