#pragma once

#include "engine/draw/TextRenderer.h"

namespace Location::SportClub {

/// The button that pops up over a game place.
class ActivityGameButtonStartController : public Component {
public:
    Event<> OnTapEvent;

    void Show(bool show);
    /// A tap: tells of it, and goes.
    void Action();

    FIELDS(OnTapEvent)
};

/// The screen with the pins that each player has knocked down.
class BowlingScoreController : public Component {
public:
    /// Adds to her total. Unknown players are passed over.
    void SetScore(int indexPlayer, int score);
    /// -1 for a draw.
    int GetWinnerIndex() const;
    /// The screen shows a player's old total until she scores.
    void ClearScore() { scores = {}; }

    FIELDS(players)

private:
    std::vector<Ref<Engine::TextRenderer>> players;
    std::array<int, 2> scores{};
};

} // namespace Location::SportClub
