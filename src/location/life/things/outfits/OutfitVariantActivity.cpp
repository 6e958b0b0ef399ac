#include "location/life/things/outfits/OutfitVariantActivity.h"

#include "location/core/ActivityTaker.h"
#include "location/core/doll/IsDoll.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

COMPONENT(OutfitVariantActivity, MovableActivity)

void OutfitVariantActivity::OnStarted() {
    MovableActivity::OnStarted();
    startLocalPosition = transform->LocalPosition();
}

void OutfitVariantActivity::Action(ActivityTaker* place) {
    MovableActivity::Action(place);
    if (!IsDoll(place)) return;
    BreakAction(place);
    LocationSounds::PlayActivitySound(ActivityType::OUTFIT);
}

void OutfitVariantActivity::BreakAction(ActivityTaker* place) {
    MovableActivity::BreakAction(place);
    if (!IsDoll(place)) return;
    controller->GenerateRandomOutfit();
    controller->SetVariantOnMannequin();
    transform->SetLocalPosition(startLocalPosition);
}

void OutfitVariantActivity::BackOnStart() {
    MovableActivity::BackOnStart();
    MoveOnLocalPosition(startLocalPosition);
}

void OutfitVariantActivity::PlayStartDragSound() {
    LocationSounds::PlayActionSound(ActionsTypes::CLOTH_START_DRAG);
}

} // namespace Location
