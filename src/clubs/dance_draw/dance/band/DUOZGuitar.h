#pragma once

#include "location/life/things/held/HeldItem.h"
#include "location/sounds/MusicGroup.h"

namespace Location::RurerEdar {

/// The solo guitar as a member of the music group. Scenes bind its speakers to the two events.
class DUOZGuitarSound : public Component, public IPlayableSoundActivity {
protected:
    void GiveWay() override;

private:
    Ref<MovableActivity> activityComponent;
    FIELDS(activityComponent, soundOn, soundOff)
};

/// A guitar that is no part of the band: while a doll holds it, its tune is the club's only music.
class DUOZGuitarActiviy : public HeldItem {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

protected:
    const ItemRules& Rules() const override;

private:
    Ref<DUOZGuitarSound> speakersSound;
    Ref<PlayableSound> playableSound;
    FIELDS(speakersSound, playableSound)
};

} // namespace Location::RurerEdar
