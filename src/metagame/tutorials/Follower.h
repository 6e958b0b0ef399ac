#pragma once

#include "engine/Engine.h"

namespace Game::Tutorial {

/// Whether a child does what a hand shows her, whichever hint's it is, or plays by herself.
class Follower {
public:
    /// In each frame in which a hand points there, seen by the cameras of that layer.
    static void See(const Transform& point, int layer);

    /// In each frame: counts the fingers that come down, where a hand has just pointed and elsewhere.
    void Watch();
    /// Her latest touch has led to something.
    void CountOwn();
    /// She has tried in vain.
    void ForgetOwn() { ownTouches = 0; }
    /// She began where the hand did, but went elsewhere.
    void StopFollowing() { followed = 0; }

    /// So many touches in a row where a hand pointed.
    int Followed() const { return followed; }
    /// She has done so much by herself that she may be left to think.
    bool PlaysAlone() const;

private:
    int followed = 0;
    double followedAt = 0;    ///< when the last of those hands was there
    int ownTouches = 0;       ///< that led to something where no hand pointed, less what she was shown
    bool isVainSoFar = false; ///< her latest touch where no hand pointed
};

} // namespace Game::Tutorial
