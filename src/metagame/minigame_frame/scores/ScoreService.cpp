#include "metagame/minigame_frame/scores/ScoreService.h"

#include "foundation/records/SavedRecord.h"

namespace Game::Scripts::GameScore {

constexpr int highestResult = 10'000'000; // beyond what any game gives; it would hold its place for ever

static bool DropAbsurdScores(ScoreContainer& list) {
    return std::erase_if(list.Scores, [](const Score& score) {
               return std::abs(double(score.Result)) > highestResult;
           }) > 0;
}

ScoreService::ScoreService(std::string key, ScoreContainerHandlers::Handler handler)
    : key(std::move(key)),
      scoreContainerHandler(handler ? std::move(handler) : ScoreContainerHandlers::SimpleAddScoreHandler()) {}

ScoreContainer ScoreService::ProvideScoreContainer() const {
    return SavedRecord::Load<ScoreContainer>(key, DropAbsurdScores);
}

void ScoreService::RegisterScore(const Score& score) const {
    ScoreContainer list = ProvideScoreContainer();
    scoreContainerHandler->HandleAddition(list, score);
    SavedRecord::Save(key, list);
}

} // namespace Game::Scripts::GameScore
