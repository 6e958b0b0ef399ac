#pragma once

#include "game/ClubErrands.h"

#include <random>
#include <vector>

/// Taps and drags at random, as a child does that cannot read: mostly things that are on the screen, but also
/// between them, with one finger or two, twice on the same spot, off the edge. In a club it runs errands in
/// between. Most of the time a thumb lies somewhere on the picture, as when a child holds a tablet with both
/// hands. It has its own source of chance, so that the game's own stays as it is.
class AutoPlayer {
public:
    explicit AutoPlayer(std::uint64_t seed) : chance(seed) {}
    /// Once before each frame.
    void Play();

private:
    struct Hand {
        int finger;
        bool isDown = false;
        int frames = 0; ///< until something changes
        Engine::Vec2 at, step;
    };
    void Play(Hand& hand);
    /// The thumb lies still for seconds, whatever the other fingers do, then comes down elsewhere.
    void HoldTablet();
    int Between(int low, int high) { return std::uniform_int_distribution<int>(low, high)(chance); }
    /// A thing that can be touched, or else anywhere.
    Engine::Vec2 SomePlace();

    std::mt19937_64 chance;
    ClubErrands errands{chance};
    std::vector<Hand> hands{{1}, {2}};
    Hand thumb{3};
};
