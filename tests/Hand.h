#pragma once

#include "Play.h"

#include <deque>
#include <random>

namespace Engine {

/// The hand of a player in a game's tests. Write the player once: with an exact hand it reaches each ending,
/// with a clumsy one it tells whether the game is fair to a child of five.
///
///     Hand hand = Hand::Clumsy(game, seed);     // or Hand(game)
///     hand.Tap("Ball");                         // half a second passes; it lands beside where the ball was
class Hand {
public:
    explicit Hand(Play& game) : game(game) {}
    /// Half a second late, and 40 pixels off in a direction that is new with each touch. It has its own
    /// source of chance.
    static Hand Clumsy(Play& game, int seed);

    void Tap(Spot at);
    void Drag(Spot from, Spot to);
    void Press(Spot at);
    void Release();
    /// Between `Press` and `Release`, once for each frame, which it runs: the finger goes where it was told
    /// to go half a second ago.
    void Steer(Spot to);

private:
    /// Waits, and chooses how the next touch goes wrong.
    void Hesitate();
    void ChooseSlip();
    Vec2 Beside(Spot meant) const;

    Play& game;
    double late = 0; ///< s
    float off = 0;   ///< pixels
    std::mt19937 chance;
    Vec2 slip;
    std::deque<Vec2> toSteer;
};

} // namespace Engine
