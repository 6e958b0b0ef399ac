#pragma once

#include "engine/Engine.h"

namespace Game::MiniGames {

/// Praises and comforts a child for her moves, without chattering.
class VoiceReaction : public Component {
public:
    /// One of these lines, by chance, but not what it has said last if there is another, unless somebody
    /// speaks. Either way it then keeps quiet for a while.
    void Say(const std::vector<std::string>& lines);

private:
    float delayForReaction = 5; ///< s of game time
    bool isResting = false;
    std::string last;
    FIELDS(delayForReaction)
};

} // namespace Game::MiniGames
