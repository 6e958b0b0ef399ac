#include "metagame/minigame_frame/scores/ScoreService.h"

#include "foundation/records/SavedRecord.h"

namespace Game::Scripts::GameScore {

ScoreService::ScoreService(std::string key, ScoreContainerHandlers::Handler handler)
    : key(std::move(key)),
      scoreContainerHandler(handler ? std::move(handler) : ScoreContainerHandlers::SimpleAddScoreHandler()) {}

ScoreContainer ScoreService::ProvideScoreContainer() const { return SavedRecord::Load<ScoreContainer>(key); }

void ScoreService::RegisterScore(const Score& score) const {
    ScoreContainer list = ProvideScoreContainer();
    scoreContainerHandler->HandleAddition(list, score);
    SavedRecord::Save(key, list);
}

} // namespace Game::Scripts::GameScore
