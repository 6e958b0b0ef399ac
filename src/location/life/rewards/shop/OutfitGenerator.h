#pragma once

#include "location/life/rewards/shop/OutfitShopItem.h"

namespace Location {

/// Makes shop items of the things in the club's list: by itself of those that come out of balls.
class OutfitGenerator : public Component {
public:
    /// Where a new item hangs, and who hears when a finger takes it.
    struct Placing {
        Transform& holder;
        Vec3 scale{1, 1, 1};
        Vec3 position{};
        Callback<> onStartDrag{};
    };

    /// A copy of the template that shows the entry, and its price if the template has a price tag.
    static Ref<OutfitShopItemActivity> CreateFrom(const Object& itemTemplate, Object& entry,
                                                  const Placing& placing);

    /// A free one if the player may use it already, else one with its price.
    Ref<OutfitShopItemActivity> CreateOutfit(Object& entry, const Placing& placing);
    Ref<OutfitShopItemActivity> CreateFreeOutfit(Object& entry, const Placing& placing);
    Ref<OutfitShopItemActivity> CreatePayedOutfit(Object& entry, const Placing& placing);

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    Ref<Object> freeItemTemplate, payedItemTemplate;
    FIELDS(freeItemTemplate, payedItemTemplate)

    Connections links;
};

} // namespace Location
