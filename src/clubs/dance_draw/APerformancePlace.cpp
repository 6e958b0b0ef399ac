#include "clubs/dance_draw/APerformancePlace.h"

#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageController.h"
#include "location/core/doll/PersonageTaker.h"

namespace Location {

constexpr float usualTime = 5, wishedTime = 10; // s
constexpr float breather = 2;                   // s after a snack

void APerformancePlace::StartGame() {
    if (const auto player = GetPlayer(nullptr, true)) RunGame(PlayGame(player));
}

Steps APerformancePlace::PlayGame(Ref<PersonageController> player) {
    // Nobody takes her thing away, nor pushes it out of her hands with another one.
    ItemOf(*player)->EnableCollider(false);
    player->activityComponent->isOnExceptionTaker = true;
    Perform(*player);
    if (ConnectWishes(Duration(*player, true))) co_return;
    co_await Seconds(Duration(*player, false));
    FinalActions();
}

float APerformancePlace::Duration(const PersonageController&, bool isWished) const {
    return isWished ? wishedTime : usualTime;
}

void APerformancePlace::PersonageTaker_onBreakActivity(ActivityType kind, PersonageController& player) {
    AGamePlace::PersonageTaker_onBreakActivity(kind, player);
    if (SlotOf(player) && !IsPlayed()) Start(WaitAgain(&player));
}

/// Another thing has ended her wish; without this she would stand there for good and ask for nothing.
Steps APerformancePlace::WaitAgain(Ref<PersonageController> player) {
    co_await Seconds(breather);
    const bool isWaiting = player && SlotOf(*player) && !IsPlayed();
    if (isWaiting && !player->IsWishCloudShowed() && !player->takerComponent->IsHasActivities())
        takerComponent->SetActivity(*player->activityComponent);
}

void APerformancePlace::OnPlayerLeft(PersonageController& player) {
    if (!IsPlayed()) ClearPlayer(player); // she only waited, and keeps what she has got up for
    ReloadPlaying();
}

} // namespace Location
