#include "engine/objects/Class.h"

namespace Location {

namespace DamondBonuses {
COMPONENT_LIST(RegisterDiamonds, DiamondBonusesGenerator, DiamondBonus, DiamondBonusActivity)
}
COMPONENT_LIST(RegisterBalls, CharacterBallsGenerator, CharacterBallActivity, BallController,
               BuyingMasterBall, CharacterChosingController, MastersSetter)
COMPONENT_LIST(RegisterShopItems, OutfitGenerator, OutfitShopController, OutfitShopItemActivity,
               OutfitShopItemStaticActivity, OutfitShopPurchaseController, ShopShelfTaker, ShopManequinTaker)

void RegisterRewards() {
    DamondBonuses::RegisterDiamonds();
    RegisterBalls();
    RegisterShopItems();
}

} // namespace Location
