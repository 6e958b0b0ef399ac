#pragma once

#include "metagame/minigame_frame/panels/ScoreContainer.h"
#include "metagame/minigame_frame/panels/WinPanelBase.h"
#include "metagame/minigame_frame/scores/ScoreService.h"

namespace Game::WinPanelModule::Scripts {

/// An end panel that begins with the game's best results, the new one lit.
class LeaderboardWinPanel : public WinPanelBase, public ISequenceOperation {
public:
    using Score = ::Game::Scripts::GameScore::Score;
    using ScoreService = ::Game::Scripts::GameScore::ScoreService;

    /// Call it right after the panel is made, with the score that `service` has just registered. Without it
    /// the rows stay empty.
    void Initialize(const ScoreService& service, const Score& score);

    int Order() const override { return 0; }
    bool IsCanExecuted() const override { return true; }
    void Execute() override;

    /// "75", or for times "01:15".
    std::string HandleResult(int result) const;

protected:
    void OnCreated() override;

private:
    /// Lights a row and lets it swell.
    Engine::Tween Highlight(int position);

    Ref<Object> newRecord;                            ///< none: the one called "NewRecord" below it
    std::vector<Ref<ScoreContainer>> scoreContainers; ///< the top place first; none: all below it
    bool isTime = false;                              ///< results are seconds
    FIELDS(newRecord, scoreContainers, isTime)

    std::optional<ScoreService> scoreService;
    std::optional<Score> currentScore;
};

} // namespace Game::WinPanelModule::Scripts
