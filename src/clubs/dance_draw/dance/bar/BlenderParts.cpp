#include "clubs/dance_draw/dance/bar/BlenderParts.h"

#include "clubs/dance_draw/dance/bar/JuiceGlass.h"
#include "framework/services/DelayedCallHandler.h"
#include "location/sounds/LocationSounds.h"

namespace Location::RurerEdar {

COMPONENT(BlenderActivity, MovableActivity)
COMPONENT(BlenderTaker, ActivityTaker)
COMPONENT(BlenderTopActivity, StationaryActivity)
COMPONENT(BlenderDownActivity, BlenderTopActivity)

// ---- the jug ----

void BlenderActivity::OnDragStart() {
    if (blenderController->IsPrepared()) MovableActivity::OnDragStart();
}

void BlenderActivity::Action(ActivityTaker* place) {
    if (!place) return;
    if (place->takerType == TakerType::COCTAIL) return PourInto(*place);
    if (place->takerType != TakerType::FREE_TABLE) return;
    currentTaker = place;
    if (!place->activityPosition) return;
    object->SetParent(place->activityPosition->object);
    ResetRotation();
}

void BlenderActivity::PourInto(ActivityTaker& glass) {
    MovableActivity::Action(&glass);
    const float seconds = blenderController->PourOut();
    if (const auto filled = glass.Get<JuiceGlass>(); filled && seconds > 0) filled->Fill(seconds);
    const auto leave = [this, place = Ref(&glass)] {
        if (place) BreakAction(place.Get());
    };
    pouringOutRoutine = KOZ::DelayedCallHandler::DelayedCall({this, leave}, seconds, false);
}

void BlenderActivity::BreakAction(ActivityTaker* place) {
    if (!place) return;
    if (place->takerType == TakerType::FREE_TABLE) currentTaker = nullptr;
    if (place->takerType != TakerType::COCTAIL) return;
    Engine::Stop(pouringOutRoutine); // the glass may be taken from under it
    MovableActivity::BreakAction(place);
    blenderController->StopPouring();
}

void BlenderTaker::OnRefused(const Activity& target) {
    if (target.activityType == ActivityType::BLENDER_FRUITS) blenderController->RattleLid();
}

void BlenderTaker::Action(Activity& target) {
    if (target.activityType != ActivityType::BLENDER_FRUITS) return;
    blenderController->SetFruits(target.id);
    LocationSounds::PlayTakerSound(TakerType::BLENDER);
}

// ---- taps ----

/// Lid and base work one lid: each goes by how it is now, so that no tap is lost.
void BlenderTopActivity::OnTouchUp() {
    isActive = blenderController->IsOpen();
    StationaryActivity::OnTouchUp();
}

void BlenderTopActivity::Action(ActivityTaker* place) {
    StationaryActivity::Action(place);
    blenderController->Open();
}

void BlenderTopActivity::BreakAction(ActivityTaker* place) {
    StationaryActivity::BreakAction(place);
    blenderController->Close();
}

void BlenderDownActivity::BreakAction(ActivityTaker* place) {
    BlenderTopActivity::BreakAction(place);
    blenderController->StartPrepare();
}

} // namespace Location::RurerEdar
