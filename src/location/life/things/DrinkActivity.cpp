#include "location/life/things/DrinkActivity.h"

#include "location/core/ActivityTaker.h"
#include "location/core/TouchChecker.h"
#include "location/life/sounds/DistanceSoundVolumeController.h"
#include "location/life/sounds/LocationSounds.h"

namespace Location {

COMPONENT(DrinkActivity, MovableActivity)

void DrinkActivity::Action(ActivityTaker* place) {
    isStandedOnTaker = true;
    const TakerType kind = place ? place->takerType : TakerType::NONE;
    if (kind == TakerType::PERSONAGE) {
        MovableActivity::Action(place);
        Show(false);
        Sound(true);
    } else if (kind == TakerType::TRASH) {
        MovableActivity::Action(place);
        Show(false);
        BreakAction(place);
    } else if (kind == TakerType::FREE_TABLE) {
        currentTaker = place;
        if (place->activityPosition) object->SetParent(place->activityPosition->object);
        ResetRotation();
    } else
        EnableCollider(true);
}

void DrinkActivity::BreakAction(ActivityTaker* place) {
    MovableActivity::BreakAction(place);
    if (!place || place->takerType == TakerType::TRASH) return;
    if (place->takerType == TakerType::PERSONAGE) Sound(false);
    isStandedOnTaker = false;
    Show(true);
}

void DrinkActivity::Show(bool show) {
    ShowImages(*object, show);
    EnableCollider(show);
}

void DrinkActivity::Sound(bool on) {
    if (on) {
        const auto sound = LocationSounds::PlayActivitySound(activityType, 0, true);
        if (distanceSoundVolumeController) distanceSoundVolumeController->AddSound(sound);
        return;
    }
    if (distanceSoundVolumeController)
        distanceSoundVolumeController->RemoveSound(LocationSounds::GetActivitySound(activityType));
    LocationSounds::StopActivitySound(activityType);
}

void DrinkActivity::OnDragStart() {
    MovableActivity::OnDragStart();
    if (isThisObject) TryToBreakActivity();
}

bool DrinkActivity::IsGlass() const {
    return activityType != ActivityType::DRINK_SODA && activityType != ActivityType::DRINK_PACKS;
}

void DrinkActivity::PlayStartDragSound() {
    if (IsGlass())
        LocationSounds::PlayActionSound(ActionsTypes::GLASS_START_DRAG);
    else
        MovableActivity::PlayStartDragSound();
}

void DrinkActivity::PlayEndDragSound() {
    if (IsGlass())
        LocationSounds::PlayActionSound(ActionsTypes::GLASS_PUT_ON);
    else
        MovableActivity::PlayEndDragSound();
}

} // namespace Location
