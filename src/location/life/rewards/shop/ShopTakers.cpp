#include "location/life/rewards/shop/ShopTakers.h"

namespace Location {

COMPONENT(ShopShelfTaker, ActivityTaker)
COMPONENT(ShopManequinTaker, ActivityTaker)

static void Replace(ActivityTaker& place, Activity& target, Event<Object&>& onRemove) {
    if (const auto old = place.TryToFindActivity(); old && old != &target) {
        onRemove.Raise(*old->object);
        place.BreakAction(old.Get());
        Engine::DestroyNow(old->object);
    }
    place.ActivityTaker::SetActivity(target);
}

void ShopShelfTaker::SetActivity(Activity& target) { Replace(*this, target, onRemove); }
void ShopManequinTaker::SetActivity(Activity& target) { Replace(*this, target, onRemove); }

} // namespace Location
