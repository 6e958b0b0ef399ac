#include "minigames/dance_music/instruments/piano/PianoKeyAnimation.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

COMPONENT(PianoKeyAnimation, Component, PlayKeyDown, PlayKeyUp)

void PianoKeyAnimation::MoveTo(Vec3 position) {
    tween.Kill();
    tween = Engine::Tween::MoveLocal(keyTransform, position, duration);
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts
