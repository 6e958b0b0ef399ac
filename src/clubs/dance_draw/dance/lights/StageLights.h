#pragma once

#include "clubs/dance_draw/dance/lights/Spotlight.h"
#include "location/life/things/switches/Speakers.h"

namespace Location::RurerEdar {

/// The mirror ball. Its animator has the clips "Play" and "Idle"; the scene binds the two operations.
class LightBallController : public Component {
public:
    void Play() { anim->Trigger("Play"); }
    void Stop() { anim->Trigger("Idle"); }

private:
    Ref<Engine::Animator> anim;
    FIELDS(anim)
};

/// The stage's speakers: while they play, their spotlights change colour.
class DanceBattleSpeakersSoundActivity : public SpeakerActivity {
public:
    DanceBattleSpeakersSoundActivity() { idSoundType = 1; }

    void OnAction() override;
    void OnBreakAction() override;

private:
    std::vector<Ref<SpotlightAnimation>> lightAnimations;
    FIELDS(lightAnimations)
};

} // namespace Location::RurerEdar
