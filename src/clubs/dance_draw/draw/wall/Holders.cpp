#include "clubs/dance_draw/draw/wall/Holders.h"

#include "location/sounds/LocationSounds.h"

namespace Location::DrawClub {

COMPONENT(WallHolderTaker, FreeTableTaker)
COMPONENT(BacketHolderTaker, FreeTableTaker)
COMPONENT(WallCustomFrameHolderTaker, ActivityTaker)

/// Once, however many are hung up together.
static void PlayRustle(const Component& holder) {
    LocationSounds::PlayAt(holder, ActionsTypes::POSTER_PUT_ON, 0, /*allowDuplicate*/ false);
}

void WallHolderTaker::Action(Activity& target) {
    FreeTableTaker::Action(target);
    PlayRustle(*this);
}

Vec3 WallHolderTaker::RandomPointInWorldBounds() const {
    return activityPosition->ToWorld(RandomPointInBounds());
}

void BacketHolderTaker::Action(Activity& target) {
    FreeTableTaker::Action(target);
    if (target.activityType == ActivityType::STICKER) return PlayRustle(*this);
    LocationSounds::PlayTakerSound(TakerType::BACKET_HOLDER);
}

void WallCustomFrameHolderTaker::Action(Activity&) { PlayRustle(*this); }

} // namespace Location::DrawClub
