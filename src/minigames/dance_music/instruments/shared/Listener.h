#pragma once

#include "engine/draw/Animator.h"
#include "engine/tween/Tween.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

/// Somebody who enjoys the music: whenever something below `stage` is played, its clip "Enjoy" starts, and
/// its face turns there. What it sits on itself makes it play "Laugh".
class Listener : public Component {
protected:
    void OnStarted() override;

private:
    void Hear(const Transform& played);
    Steps LookAt(Vec3 place);

    Ref<Transform> stage;
    Ref<Engine::Animator> animator;
    Ref<Transform> face; ///< may be none
    float reach = 0.15f; // units that the face moves
    FIELDS(stage, animator, face, reach)

    Vec3 rest; ///< of the face
    Running looking;
    Engine::Tween turning;
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts
