#include "metagame/minigame_frame/scores/ScoreService.h"

#include "engine/device/Preferences.h"

namespace Game::Scripts::GameScore {

namespace Preferences = Engine::Preferences;

namespace {

/// Notices values of the wrong kind, which would else be read as nameless scores of 0.
struct StrictReading : Engine::Reading {
    bool isSound = true;
    void Problem(const Engine::Value&, const std::string&) override { isSound = false; }
    bool IsSave() const override { return true; }
};

std::optional<ScoreContainer> Parse(std::string_view text) {
    ScoreContainer list;
    StrictReading reading;
    const bool isJson = Engine::ReadSaved(text, [&](const Engine::Value& value, Engine::Reading&) {
        Engine::FieldTraits<ScoreContainer>::Read(list, value, reading);
    });
    if (!isJson || !reading.isSound) return std::nullopt;
    return list;
}

} // namespace

ScoreService::ScoreService(std::string key, ScoreContainerHandlers::Handler handler)
    : key(std::move(key)),
      scoreContainerHandler(handler ? std::move(handler) : ScoreContainerHandlers::SimpleAddScoreHandler()) {}

ScoreContainer ScoreService::ProvideScoreContainer() const {
    if (!Preferences::Has(key)) return {};
    const std::string text = Preferences::GetString(key);
    if (std::optional<ScoreContainer> list = Parse(text)) return *list;
    const std::string keptUnder = key + ".damaged";
    Log::Warning(Text("the scores \"", key, "\" are damaged; their text is kept as \"", keptUnder, "\""));
    Preferences::SetString(keptUnder, text);
    return {};
}

void ScoreService::RegisterScore(const Score& score) const {
    ScoreContainer list = ProvideScoreContainer();
    scoreContainerHandler->HandleAddition(list, score);
    Preferences::SetString(key, Engine::ToJson(list));
    Preferences::Flush();
}

} // namespace Game::Scripts::GameScore
