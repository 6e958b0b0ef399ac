#pragma once

#include "engine/Engine.h"

namespace SportClub::Gymnastics {

/// What an element tells, each with its place in the world.
class IParticleSetter {
public:
    virtual ~IParticleSetter() = default;

    Event<Vec3> CanClick;             ///< from now on it can be caught
    Event<Vec3, int> SuccessfulClick; ///< with its worth in hearts
    Event<Vec3> FailClick;
    Event<Vec3> Hide; ///< gone without a successor
};

} // namespace SportClub::Gymnastics
