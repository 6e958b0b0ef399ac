#include "clubs/sport_water/water/bank/Ashore.h"

#include "clubs/sport_water/water/bank/APushedObjectController.h"
#include "location/core/ActivityTaker.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::WaterClub {

void PutAshore(PersonageController& doll, const ActivityTaker& place) {
    const auto bank = place.Get<APushedObjectController>();
    doll.movementController->SetOnFreeGround(bank ? bank->GetNearestColliderPoint(*doll.transform) : Vec3());
}

void SendOff(PersonageController& doll, ActivityTaker& place) {
    doll.activityComponent->BreakAction(&place);
    place.BreakAction(doll.activityComponent.Get());
}

void SendForLifeBuoy(PersonageController& doll, ActivityTaker& place) {
    SendOff(doll, place);
    if (!doll.goOnTakerFromRaycast) PutAshore(doll, place); // else she stands there already
    doll.OnWishFinished();
    doll.wishController->EndWish();
    doll.wishController->ShowWishCloud(WishType::LIFE_BUOY);
    doll.activityComponent->AfterMoveFromTaker();
}

} // namespace Location::WaterClub
