#include "clubs/sport_water/water/bank/RideWish.h"

#include "location/core/doll/PersonageController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::WaterClub {

COMPONENT(RideWish, Component)

void RideWish::Keep(ActivityTaker& place) {
    if (Get<PersonageController>()->wishController->IsItWishedActivity(place)) ride = &place;
}

void RideWish::Renew() {
    const auto place = std::exchange(ride, nullptr);
    auto& wishes = *Get<PersonageController>()->wishController;
    if (!place || wishes.lastWishedType != place->wishType) return;
    wishes.SetWishedTaker(*place);
    wishes.ShowWishCloud(place->wishType);
}

} // namespace Location::WaterClub
