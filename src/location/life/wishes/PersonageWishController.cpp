#include "location/life/wishes/PersonageWishController.h"

#include "location/core/MovableActivity.h"
#include "location/core/doll/PersonageController.h"
#include "location/life/sounds/LocationSounds.h"
#include "location/life/wishes/PersonageCloudController.h"

namespace WishControl {

using Wishes = PersonageWishController;

COMPONENT(PersonageWishController, Component, StartWish, ShowWishCloudAgain, HideWishCloud)

constexpr int shortestRest = 60, longestRest = 119; // s between two wishes

void Wishes::OnFieldsSet() { cloudController = GetBelow<Location::PersonageCloudController>(true); }

void Wishes::Stop(Running& waiting) { Engine::Stop(std::exchange(waiting, nullptr)); }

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
    isCanWish = false;
    wishedType = lastWishedType = kind;
    restEnd = 0;
    StartResetWish();
}

void Wishes::ResetWishValues() {
    if (wishedActivityObject) wishedActivityFree.Raise(*wishedActivityObject);
    if (wishedTakerObject) wishedTakerFree.Raise(*wishedTakerObject);
    wishedType = WishType::NONE;
    wishedActivityObject = nullptr;
    wishedTakerObject = nullptr;
}

void Wishes::StartWish() {
    StartRestartWish(false);
    isCanWish = true;
}

void Wishes::StartRestartWish(bool needToRestart) {
    StopRestartWish();
    StopResetWish();
    HideWishCloud();
    ResetWishValues();
    if (needToRestart && object->IsShown()) Start(restarting, RestartWishRoutine());
}

void Wishes::Resume() {
    if (personageController->IsOnTaker()) return;
    if (IsHasWish() && !resetting) StartResetWish();
    if (IsHasNoWish() && !isCanWish && !restarting) StartRestartWish(true);
}

Steps Wishes::RestartWishRoutine() {
    if (!restEnd) restEnd = Time::Now() + Random::IntIncluding(shortestRest, longestRest);
    co_await Seconds(float(restEnd - Time::Now()));
    isCanWish = true;
}

void Wishes::StartResetWish() { Start(resetting, ResetWishRoutine()); }

Steps Wishes::ResetWishRoutine() {
    co_await Seconds(wishResetDelay);
    while (Location::MovableActivity::IsAnyHeld()) co_await NextFrame(); // it may be about to come true
    StartRestartWish(true);
}

void Wishes::ShowWishCloud(WishType kind) { cloudController->ShowWish(kind); }

void Wishes::ShowWishCloudAgain() {
    Location::LocationSounds::PlaySound("sfx_cloud_appearance", false, false, 1);
    cloudController->ShowWishCloud();
}

void Wishes::ShowEmoji(const Location::EmojiRow& row) { cloudController->ShowEmoji(row); }

void Wishes::HideWishCloud() {
    if (cloudController->IsShowed()) cloudController->HideWishCloud();
}

} // namespace WishControl
