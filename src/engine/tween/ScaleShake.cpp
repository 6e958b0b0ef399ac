/*
 * Plays a fading sine on a scale; `Play` first completes the shake still running, so that the
 * scale it then reads is the one at rest.
 */
#include "engine/tween/ScaleShake.h"

namespace Engine {

void ScaleShake::Play(Ref<Transform> what) {
    tween.Complete();
    const float swings = std::max(std::round(vibrato * seconds), 2.f);
    auto show = [rest = what->Scale(), by = strength, swings](Transform& it, float part) {
        // With 4 swings the first peak, at part 0.125, gets 0.875 * 4 / 3.5 = 1, the full
        // strength.
        const float fading = std::min((1 - part) * swings / (swings - 0.5f), 1.f);
        it.SetScale(rest + by * (fading * std::sin(part * swings * pi)));
    };
    tween = Tween::Count(what, 0, 1, seconds, show).Ease(Ease::Linear);
}

} // namespace Engine
