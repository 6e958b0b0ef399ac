#include "clubs/sport_water/water/bank/RideWish.h"

#include "location/core/doll/PersonageController.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/life/wishes/PersonsWishesController.h"

namespace Location::WaterClub {

COMPONENT(RideWish, Component)

void RideWish::Keep(const ActivityTaker& place) {
    if (Get<PersonageController>()->wishController->IsItWishedActivity(place)) ride = &place;
}

void RideWish::Renew() {
    const auto place = std::exchange(ride, nullptr);
    PersonageController& doll = *Get<PersonageController>();
    if (!place || doll.wishController->lastWishedType != place->wishType) return;
    World::Find<PersonsWishesController>()->GenerateWishForCurrentDoll(
        doll, EmojiDialogue::WishesTypes::Taker, place->wishType, 0);
}

} // namespace Location::WaterClub
