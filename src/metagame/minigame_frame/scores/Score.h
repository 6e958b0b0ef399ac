#pragma once

#include "engine/Engine.h"

// What score lists are made of. The names and the order of the fields are those of the saved texts.
namespace Game::Scripts::GameScore {

/// One result of one game.
struct Score {
    Score() = default;
    Score(std::string ownerName, std::int32_t result) : OwnerName(std::move(ownerName)), Result(result) {}

    std::string OwnerName;             ///< as a rule the name of the doll who played
    std::int32_t Result = 0;           ///< points, or seconds
    std::string GUID = Random::Uuid(); ///< tells it from others of the same name and result

    FIELDS(OwnerName, Result, Engine::As(GUID, "<GUID>k__BackingField"))
};

/// A game's list, as it is saved.
struct ScoreContainer {
    std::vector<Score> Scores;

    FIELDS(Scores)
};

} // namespace Game::Scripts::GameScore
