#pragma once

#include "engine/tween/Tween.h"

namespace Engine {

/// Lets a thing tremble in size, less and less. Keep it and `Play` it at each knock: it starts over from the
/// size at rest, so shakes never add up.
class ScaleShake {
public:
    /// `strength`: the first swing, added to the scale. `vibrato`: swings a second.
    ScaleShake(Vec3 strength, float seconds, float vibrato)
        : strength(strength), seconds(seconds), vibrato(vibrato) {}

    void Play(Ref<Transform> what);
    bool IsPlaying() const { return tween.IsActive(); }

private:
    Vec3 strength;
    float seconds, vibrato;
    Tween tween;
};

} // namespace Engine
