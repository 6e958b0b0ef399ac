#include "clubs/dance_draw/APerformancePlace.h"

#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageController.h"

namespace Location {

constexpr float usualTime = 5, wishedTime = 10; // s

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

void APerformancePlace::OnPlayerLeft(PersonageController& player) {
    if (!IsPlayed()) ClearPlayer(player); // she only waited, and keeps what she has got up for
    ReloadPlaying();
}

} // namespace Location
