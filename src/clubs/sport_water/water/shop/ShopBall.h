#pragma once

#include "engine/draw/Animator.h"
#include "engine/draw/Particles.h"
#include "location/life/rewards/shop/OutfitShopItem.h"
#include "location/life/rewards/shop/OutfitShopPurchaseController.h"

namespace Location::WaterClub {

/// The hats that may come out of a capsule, by their skins.
class SuitableHeadSkinsData : public SettingsAsset {
public:
    const std::vector<std::string>& Skins() const { return suitableSkins; }

private:
    std::vector<std::string> suitableSkins;
    FIELDS(suitableSkins)
};

/// A capsule of the carousel. What is in it is drawn when it opens, and goes with it until a finger takes it.
class ShopBallController : public Component {
public:
    /// Takes that capsule off the carousel. Opening doesn't raise it: the thing still needs its capsule.
    static inline Event<Object&> ballOpened;

    void Initialize(Ref<LocationController> limitter, Ref<SuitableHeadSkinsData> hats);
    void Open();
    /// Anything of the club's list but a hat.
    void SetRandomItem();
    void ShowParticle(bool show);
    void ShowPrice(bool show);
    /// Any of these entries, which are all of one kind; of hats only a suitable one. May be none.
    Ref<Object> TryGetContentObjectFromList(std::vector<Ref<Object>> list) const;

    bool IsOpened() const { return isOpened; }
    Ref<Activity> ActivityComponent() const { return activityComponent; }
    /// What was bought in it and is still here, or under a finger; may be none.
    Ref<OutfitShopItemActivity> LeftPurchase() const;

private:
    Ref<Activity> activityComponent;
    Ref<Engine::Animator> anim;
    Ref<Transform> itemsHolder;
    Ref<Object> freeItemTemplate, payedItemTemplate;
    Ref<Engine::Particles> shineParticle;
    Ref<Object> halo; ///< behind its thing; it comes and goes with the shine
    FIELDS(activityComponent, anim, itemsHolder, freeItemTemplate, payedItemTemplate, shineParticle, halo)

    Ref<OutfitShopPurchaseController> targetOutfitPurchaseController;
    Ref<SuitableHeadSkinsData> suitableHeadSkinsData;
    Ref<LocationController> locationPositionsLimitter;
    bool isOpened = false;
};

/// One tap opens the capsule.
class ShopBallActivity : public StationaryActivity {
public:
    bool IsCanUsed() const override { return !shopBallController->IsOpened(); }
    void Action(ActivityTaker* place) override;

private:
    Ref<ShopBallController> shopBallController;
    FIELDS(shopBallController)
};

} // namespace Location::WaterClub
