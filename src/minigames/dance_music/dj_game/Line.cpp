/*
 * Sends copies of the template down the lane. Growth and movement take the same time, so a note is
 * largest as it arrives, and one that nobody has hit is destroyed there.
 */
#include "minigames/dance_music/dj_game/Line.h"

#include "engine/tween/Tween.h"

namespace RurerEdar::DJGame {

using Engine::Ease;
using Engine::Tween;

COMPONENT(SoundItem, Component)
COMPONENT(Line, Component)

constexpr float endScale = 1.2f;

void Line::Init(float) {
    const Ref<Object> note = Engine::CopyAt(*noteTemplate->object, startPosition->Position());
    Tween::Scale(note->transform, endScale, offsetTime).Ease(Ease::InQuad);
    Tween::Move(note->transform, endPosition->Position(), offsetTime).Ease(Ease::InQuad).Then(this, [note] {
        Engine::Destroy(note);
    });
}

} // namespace RurerEdar::DJGame
