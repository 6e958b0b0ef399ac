#pragma once

#include "clubs/dance_draw/dance/sound_wall/Mixer.h"
#include "engine/draw/Animator.h"
#include "location/life/things/switches/Speakers.h"

namespace Location::RurerEdar {

/// The wall as a member of the music group.
class SubWallController : public SpeakersSound {};

/// The wall of speakers. While it is on, its tracks are the club's only music.
class SubWallActivity : public SwitchActivity {
public:
    void OnAction() override;
    void OnBreakAction() override;
    void OnAnimators(bool on);

private:
    Ref<AudioMixerController> audioMixerController;
    Ref<PlayableSound> playableSound;
    Ref<SubWallController> subWallController;
    std::vector<Ref<Engine::Animator>> animatorsList; ///< run only while it is on
    FIELDS(audioMixerController, playableSound, subWallController, animatorsList)
};

} // namespace Location::RurerEdar
