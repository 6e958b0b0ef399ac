#include "clubs/dance_draw/dance/lounge/DVDDisc.h"

#include "location/core/ActivityTaker.h"
#include "location/sounds/LocationSounds.h"

namespace Location::RurerEdar {

COMPONENT(DVDDiscActivity, MovableActivity)
COMPONENT(DVDDiscController, Component, EnableCollider, EnableSpriteRenderer)

void DVDDiscActivity::Action(ActivityTaker* place) {
    MovableActivity::Action(place);
    if (!place || place->takerType != TakerType::DVD) return;
    LocationSounds::PlayActivitySound(ActivityType::DVD_DISC);
    ShowImages(*object, false);
}

void DVDDiscActivity::BreakAction(ActivityTaker* place) {
    MovableActivity::BreakAction(place);
    if (place && place->takerType == TakerType::DVD) ShowImages(*object, true);
}

} // namespace Location::RurerEdar
