#pragma once

#include "engine/draw/Animator.h"
#include "engine/tween/Tween.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

/// Somebody who enjoys the music: whenever something below `stage` is played, and to the beat of a record,
/// its clip "Enjoy" starts. Its face turns to what is played. What it sits on itself makes it play "Laugh".
/// Nothing breaks off its clip "Cheer".
class Listener : public Component {
protected:
    void OnStarted() override;

private:
    void Hear(const Transform& played);
    void Dance();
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

/// Notices when a child drums wildly: so many beats on what lies below `stage`, without a pause.
class Roll : public Component {
public:
    Event<> OnRoll; ///< while she drums on and on, again every 8 s

protected:
    void OnStarted() override;

private:
    void Count();

    Ref<Transform> stage;
    int wanted = 10;
    FIELDS(stage, wanted, OnRoll)

    int beats = 0;
    double lastBeat = 0, nextRoll = 0;
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts
