#pragma once

#include "engine/Engine.h"

namespace ZudoZizo::Snake {

enum class GameType {
    ScoreByTime = 0,      ///< all lifebuoys within a minute
    PlayWithComputer = 1, ///< against one bot, until one of the two is out
    DeadMatch = 2,        ///< against four, until one is left
    ScoreGame = 3,        ///< as many as she can in two minutes
};

struct Result {
    std::string name;
    int score = 0;
    int time = 0; ///< s
};

/// The end of a game that was won: the mode's score list, the reward and the panel.
class SaveResult : public Component {
public:
    /// List and reward at once, the panel after `panelDelay` s of real time.
    Steps Save(GameType gameType, Result result, float panelDelay);
};

} // namespace ZudoZizo::Snake
