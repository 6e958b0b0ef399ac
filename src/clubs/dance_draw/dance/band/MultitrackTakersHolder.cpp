#include "clubs/dance_draw/dance/band/MultitrackTakersHolder.h"

#include "clubs/dance_draw/dance/band/MultitrackController.h"
#include "location/core/doll/PersonageAnimationController.h"

namespace Location::RurerEdar {

COMPONENT(MultitrackTakersHolder, Component)

constexpr float joyTime = 2; // s; the song's last chord lasts as long
constexpr int joys = 3;      // moves in the row of HAPPY

static Ref<PersonageController> PlayerAt(const ActivityTaker& place) {
    const auto held = place.TryToFindActivity(ActivityType::PERSONAGE);
    return held && place.isOccuped ? held->Get<PersonageController>() : nullptr;
}

static void Rejoice(PersonageController& doll) {
    doll.animationController->PropsOneAnimation(ActionsTypes::HAPPY, Random::IntIncluding(0, joys - 1), true,
                                                doll.currentPosition);
}

void MultitrackTakersHolder::OnShown() {
    MultitrackController::playingFinished.Add(this, &MultitrackTakersHolder::FreeAllWin);
    MultitrackController::playingStopped.Add(this, &MultitrackTakersHolder::FreeAll);
}

void MultitrackTakersHolder::OnHidden() {
    MultitrackController::playingFinished.Remove(this, &MultitrackTakersHolder::FreeAllWin);
    MultitrackController::playingStopped.Remove(this, &MultitrackTakersHolder::FreeAll);
}

/// The last one who leaves stops the band, which calls this again.
void MultitrackTakersHolder::FreeAll() {
    for (const auto& place : takersList)
        if (const auto doll = PlayerAt(*place)) doll->LeaveTaker();
    for (const auto& item : activitiesList)
        if (const Ref<ActivityTaker> hands = item->currentTaker) hands->Release(*item);
}

void MultitrackTakersHolder::FreeAllWin() {
    for (const auto& place : takersList)
        if (const auto doll = PlayerAt(*place)) Start(FreeTakerWin(doll, place));
    for (const auto& item : activitiesList)
        if (item->currentTaker) Start(FreeActivityWin(item, item->currentTaker));
}

// In both, a finger may have taken her away meanwhile, and another doll may play in her stead.

Steps MultitrackTakersHolder::FreeTakerWin(Ref<PersonageController> doll, Ref<ActivityTaker> place) {
    Rejoice(*doll);
    co_await Seconds(joyTime);
    if (doll && PlayerAt(*place) == doll) doll->LeaveTaker();
}

Steps MultitrackTakersHolder::FreeActivityWin(Ref<MovableActivity> item, Ref<ActivityTaker> hands) {
    if (const auto doll = hands->Get<PersonageController>()) {
        Rejoice(*doll);
        co_await Seconds(joyTime);
    }
    if (hands && item->currentTaker == hands) hands->Release(*item);
}

} // namespace Location::RurerEdar
