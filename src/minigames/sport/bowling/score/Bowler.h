#pragma once

#include "engine/Engine.h"

namespace Game::Bowling {

enum class BowlerType { Player, Opponent };

/// One frame of one bowler.
struct Set {
    int SetIndex = 0;
    std::vector<int> Points = {}; ///< pins of each ball
    int AdditionalScore = 0;
    bool Strike = false; ///< waits for its bonus
    bool Split = false;  ///< a spare that waits for its bonus

    int FirstHit() const { return Points.empty() ? 0 : Points[0]; }
    int SecondHit() const { return Points.size() < 2 ? 0 : Points[1]; }
    int Total() const;

    /// Adds to the bonus that it has.
    void SetAdditionalScore(int score) { AdditionalScore += score; }
    void SetStrike() { Strike = true; }
    void SetSplit() { Split = true; }
};

/// What a ball is called on the sheet.
enum class Mark { Number, Miss, Spare, Strike };

/// One bowler's frames, by rules that are simpler than the grown-ups': a spare earns all pins once more, a
/// strike earns the next ball, and the one after that only when the next was a strike too.
struct Bowler {
    Bowler(int id, int sets);

    /// Writes down a ball of that frame, and credits the bonuses that it brings.
    Mark Record(int set, int pins, int allPins);
    int CalculateTotal() const { return CalculateTotal(int(Sets.size()) - 1); }
    /// Up to and including that frame.
    int CalculateTotal(int lastSet) const;
    int CalculateSetScore(int set) const { return Sets.at(set).Total(); }

    int Id;
    std::vector<Set> Sets;

private:
    Mark FirstBall(Set& frame, int allPins);
    Mark SecondBall(Set& frame, int allPins);
};

} // namespace Game::Bowling
