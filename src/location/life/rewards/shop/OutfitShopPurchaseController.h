#pragma once

#include "engine/draw/TextRenderer.h"
#include "foundation/economy/ContentItem.h"
#include "location/core/MovableActivity.h"
#include "location/core/StationaryActivity.h"

namespace Location {

/// The price on a shop item. Until a tap has bought it, it can't be dragged.
class OutfitShopPurchaseController : public Component {
public:
    static inline Event<> onBought; ///< any of them has become the player's

    /// `entry`: the thing's template in the club's list; may be none.
    void Initialize(Ref<Object> entry);
    /// The whole tag, since an empty one would say nothing. What is bought shows none.
    void ShowPrice(bool show) { pricePanel->SetActive(show && !isBought); }
    bool IsBought() const { return isBought; }
    /// Too few diamonds buy nothing.
    void TryToBuy();

private:
    Ref<StationaryActivity> staticActivity;
    Ref<MovableActivity> movableActivity;
    Ref<Engine::TextRenderer> priceText;
    Ref<Object> pricePanel;
    FIELDS(staticActivity, movableActivity, priceText, pricePanel)

    Ref<GameResources::ResourceBilling> resourceBilling;
    Ref<Common::ContentItem> contentItemController;
    bool isBought = false;
};

class OutfitShopItemStaticActivity : public StationaryActivity {
public:
    /// It never stays on, so every tap comes here.
    void Action(ActivityTaker*) override { outfitShopPurchaseController->TryToBuy(); }

private:
    Ref<OutfitShopPurchaseController> outfitShopPurchaseController;
    FIELDS(outfitShopPurchaseController)
};

} // namespace Location
