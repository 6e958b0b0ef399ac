#include "clubs/dance_draw/dance/dressing/ShoesBox.h"

#include "location/sounds/LocationSounds.h"

namespace Location::RurerEdar {

COMPONENT(ShoesBoxController, Component, ChangeOutfit)
COMPONENT(ShoesBoxActivity, StationaryActivity)

void ShoesBoxController::ChangeOutfit() {
    outfitVariantController->ResetVariantOnMannequin();
    onChanged.Raise();
}

void ShoesBoxActivity::Action(ActivityTaker* place) {
    StationaryActivity::Action(place);
    isActive = false; // or the next tap would only switch it off
    controller->ChangeOutfit();
    LocationSounds::PlayActivitySound(ActivityType::SHOES_BOX);
}

} // namespace Location::RurerEdar
