#pragma once

#include "engine/Engine.h"

namespace Game::Scripts::Common {

/// Lets an event of the scene make the Animator beside it glide into a clip.
class PlayAnimatorState : public Component {
public:
    std::string StateName;
    /// How long the glide takes, as a share of the clip that is left; of the new one when it is the first.
    float NormalizedTransitionDuration = 0;
    int Layer = 0; ///< which of the object's animators; below 0: the first

    void Play();

    FIELDS(StateName, NormalizedTransitionDuration, Layer)
};

} // namespace Game::Scripts::Common
