#pragma once

#include "clubs/dance_draw/dance/sound_wall/MixButtons.h"
#include "location/sounds/IPlayableSoundActivity.h"
#include "location/sounds/MusicGroup.h"

namespace Location::RurerEdar {

class AudioMixCenterPlayableController;

/// Counts the parts that play. From the first to the last one, the mix is the club's only music.
class AudioMixCenterController : public Component {
public:
    void OnButtonOn(ButtonMixType kind);
    void OnButtonOff(ButtonMixType kind);
    /// How many.
    int IsSomePartPlayed() const;
    /// Switches all pads off.
    void StopPlay();

protected:
    void OnCreated() override;

private:
    Ref<AudioMixCenterPlayableController> audioMixCenterPlayableController;
    Ref<PlayableSound> playableSound;
    std::vector<Ref<AudioMixButton>> buttonsMix;
    std::vector<Ref<SubWallButtonActivity>> buttonsList;
    std::map<ButtonMixType, int> counters;
    FIELDS(audioMixCenterPlayableController, playableSound, buttonsMix, buttonsList)
};

/// The mix as a member of the music group.
class AudioMixCenterPlayableController : public Component, public IPlayableSoundActivity {
protected:
    void GiveWay() override { audioMixCenterController->StopPlay(); }

private:
    Ref<AudioMixCenterController> audioMixCenterController;
    FIELDS(audioMixCenterController)
};

} // namespace Location::RurerEdar
