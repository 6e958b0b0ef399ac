#pragma once

#include "engine/draw/Animator.h"
#include "engine/draw/Particles.h"
#include "location/life/things/switches/Switches.h"
#include "location/sounds/MusicGroup.h"

namespace Location {

/// The member of the music group for what is tapped on and off.
class SpeakersSound : public Component, public IPlayableSoundActivity {
protected:
    void GiveWay() override { activityComponent->BreakAction(nullptr); }

private:
    Ref<StationaryActivity> activityComponent;
    FIELDS(activityComponent)
};

/// A speaker. While it is on, its tune is the club's only music.
class SpeakerActivity : public SwitchActivity {
public:
    void OnAction() override;
    void OnBreakAction() override;

    FIELDS(playableSound, speakersSound, animators, particles, idSoundType)

protected:
    int idSoundType = 0; ///< which tune, 0 to 3

private:
    void AnimationsOn(bool on);
    void ParticlesOn(bool on);

    Ref<PlayableSound> playableSound;
    Ref<SpeakersSound> speakersSound;
    std::vector<Ref<Engine::Animator>> animators;  ///< run only while it is on
    std::vector<Ref<Engine::Particles>> particles; ///< likewise
};

/// A stage: a speaker with rays of light, and boxes that have the clips "Play" and "Idle".
class StageActivity : public SpeakerActivity {
public:
    StageActivity() { idSoundType = 1; }

    void OnAction() override;
    void OnBreakAction() override;

private:
    void LightUp(bool on);

    std::vector<Ref<Engine::Animator>> speakers;
    Ref<Object> rays;
    FIELDS(speakers, rays)
};

} // namespace Location
