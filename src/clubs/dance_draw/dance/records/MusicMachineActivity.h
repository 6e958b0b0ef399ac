#pragma once

#include "location/life/things/switches/Speakers.h"

namespace Location::RurerEdar {

/// The jukebox: a speaker with the last of the four tunes, and lights that dance.
class MusicMachineActivity : public SpeakerActivity {
public:
    MusicMachineActivity() { idSoundType = 3; }

    void OnAction() override;
    void OnBreakAction() override;

private:
    Ref<Engine::Animator> anim; ///< with the clips "Play" and "Stop"
    FIELDS(anim)
};

} // namespace Location::RurerEdar
