#pragma once

#include "engine/Engine.h"

namespace Game::Tennis {

/// How hard a ball is hit, in units a second.
struct Serve {
    float Force = 0;    ///< towards the target
    float Duration = 0; ///< down for a serve, up for a return
    FIELDS(Force, Duration)
};

/// Draws lots for the strength of each shot. Neither list may be empty.
class HitManager : public Component {
public:
    Serve GetRandomFirstServe() const;
    Serve GetRandomHitServe() const;
    Vec3 FirstHitVelocity(Vec3 direction) const;
    Vec3 HitVelocity(Vec3 direction) const;

private:
    std::vector<Serve> firstHitServes, hitServes;
    FIELDS(firstHitServes, hitServes)
};

/// What a racket aims at.
class TargetMoving : public Component {
public:
    /// Glides to another x.
    void RandomMoving();

private:
    float minX = 0, maxX = 0;
    FIELDS(minX, maxX)
};

} // namespace Game::Tennis
