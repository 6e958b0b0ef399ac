#include "location/life/wishes/PersonageWishController.h"

#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageLooks.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageCloudController.h"
#include "location/sounds/LocationSounds.h"

namespace WishControl {

using Location::MovableActivity, Location::PersonageController;
using Wishes = PersonageWishController;

COMPONENT(PersonageWishController, Component, StartWish, ShowWishCloudAgain, HideWishCloud)

constexpr int shortestRest = 60, longestRest = 119; // s between two wishes
constexpr float longestKeeping = 90;                // s that she stands there with what she was to hold

void Wishes::OnFieldsSet() { cloudController = GetBelow<Location::PersonageCloudController>(true); }

// ---- a wish ----

void Wishes::SetWishedActivity(Activity& item) {
    wishedActivityObject = &item;
    wishedTakerObject = nullptr;
    Wish(item.wishType);
}

void Wishes::SetWishedTaker(ActivityTaker& place) {
    wishedTakerObject = &place;
    wishedActivityObject = nullptr;
    Wish(place.wishType);
}

void Wishes::Wish(WishType kind) {
    SetEnabled(true);
    isCanWish = wishCompleted = false;
    wishedType = lastWishedType = kind;
    restEnd = 0;
    openEnd = Time::Now() + wishResetDelay;
}

void Wishes::EndWish() {
    HideWishCloud();
    if (wishedActivityObject) wishedActivityFree.Raise(*wishedActivityObject);
    if (wishedTakerObject) wishedTakerFree.Raise(*wishedTakerObject);
    wishedActivityObject = nullptr;
    wishedTakerObject = nullptr;
    wishedType = WishType::NONE;
    isCanWish = false;
}

void Wishes::DropWish() {
    if (IsHasNoWish() || !MovableActivity::IsAnyHeld()) EndWish();
}

void Wishes::OnPlaceLeft() {
    if (!openEnd || IsHasNoWish()) HideWishCloud(); // it showed what she needed there
    if (IsHasNoWish() ? !isCanWish : !personageController->takerComponent->Burden()) DropWish();
}

void Wishes::StartWish() {
    OnPlaceLeft();
    isCanWish = IsHasNoWish();
}

// ---- what she does ----

bool Wishes::IsPutOff() const {
    const PersonageController& doll = *personageController;
    const auto& place = doll.activityComponent->currentTaker;
    return doll.isOnDialog || doll.completeIndicatorController->IsShown() || (place && !place->IsSeat()) ||
           doll.takerComponent->Burden();
}

void Wishes::OnFrame() {
    LookAtHerHands();
    const double now = Time::Now();
    if (IsPutOff()) {
        openEnd = 0;
        isCanWish &= personageController->isOnDialog;
    } else if (IsHasWish()) {
        if (!openEnd) ShowForAWhile(wishedType);
        if (now >= openEnd) DropWish(); // nobody cared, and she goes on
    } else {
        if (openEnd && now >= openEnd) HideWishCloud(); // it showed what she needs
        if (isCanWish || personageController->activityComponent->currentTaker) return;
        if (!restEnd) restEnd = now + Random::IntIncluding(shortestRest, longestRest);
        isCanWish = now >= restEnd;
    }
}

/// With what she was to hold she would stand there for good, and goes on without it. Her wish is over then:
/// if it opened again, a child who hands her the same thing each time would keep her in it for good. What is
/// the player's own idea she keeps, and so does whom a lesson keeps there.
void Wishes::LookAtHerHands() {
    PersonageController& doll = *personageController;
    const bool isEnjoying = doll.completeIndicatorController->IsShown();
    const Ref<Activity> thing = doll.takerComponent->Burden();
    const bool isNew = std::exchange(kept, thing) != thing;
    if (isNew) isKeptForWish = isEnjoying;
    const bool isBusy =
        isEnjoying || doll.activityComponent->currentTaker || !doll.movementController->isCanMove;
    keptFor = !thing || isNew || isBusy ? 0 : keptFor + Time::Delta();
    if (keptFor < longestKeeping || MovableActivity::IsAnyHeld()) return;
    keptFor = 0;
    if (!isKeptForWish && !IsWishedToHold(*thing)) return;
    EndWish();
    doll.OnWishFinished();
    doll.BreakAllActivitiesWithoutTyped();
}

/// She has wished for it, or for the place where it is used; or her wish would never be open again.
bool Wishes::IsWishedToHold(const Activity& thing) const {
    if (IsHasWish()) return true;
    if (lastWishedType == WishType::NONE) return false;
    return thing.wishType == lastWishedType ||
           std::ranges::any_of(World::FindAll<ActivityTaker>(), [&](const auto& place) {
               return place->wishType == lastWishedType && place->IsUsedWith(thing.activityType);
           });
}

// ---- her cloud ----

void Wishes::ShowWishCloud(WishType kind) { cloudController->ShowWish(kind); }

void Wishes::ShowForAWhile(WishType kind) {
    ShowWishCloud(kind);
    openEnd = Time::Now() + wishResetDelay;
}

void Wishes::ShowWishCloudAgain() {
    Location::LocationSounds::PlaySound("sfx_cloud_appearance", false, false, 1);
    cloudController->ShowWishCloud();
}

void Wishes::ShowEmoji(const Location::EmojiRow& row) { cloudController->ShowEmoji(row); }

void Wishes::HideWishCloud() {
    openEnd = 0;
    if (cloudController->IsShowed()) cloudController->HideWishCloud();
}

} // namespace WishControl
