#pragma once

#include "engine/tween/Tween.h"

namespace Game::Scripts::Components {

/// A soft "no": a thing tilts to both sides, less and less. Keep it and `Play` it at each refusal: it starts
/// over from the turn at rest, so an impatient finger never leaves anything crooked.
class HeadShake {
public:
    void Play(Ref<Transform> what);
    /// At rest at once, before something else turns it.
    void Stop() { shaking.Complete(); }

private:
    Engine::Tween shaking;
};

} // namespace Game::Scripts::Components
