#include "engine/objects/Class.h"

namespace Location::WaterClub {

COMPONENT_LIST(RegisterShop, BallsMover, BallsMoverButtonActivity, BallsMoverLfButtonActivity,
               BallsMoverRtButtonActivity, BallsSpawner, ShopBallController, ShopBallActivity,
               SuitableHeadSkinsData, SliderCupController, SliderCupActivity, ActivitiesShopSaver,
               ActivitiesShopLoader, CashBoxController, CashBoxActivity, CashBoxTaker, CheckController,
               CheckActivity)

} // namespace Location::WaterClub
