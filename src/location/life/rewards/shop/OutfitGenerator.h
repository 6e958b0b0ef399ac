#pragma once

#include "foundation/records/Saves.h"
#include "location/life/rewards/shop/OutfitShopItem.h"

namespace Location {

/// Makes shop items of the things in the club's list: by itself of those that come out of balls. These are
/// there at each visit until a doll has put them on or they hang in a shop. Of many only the latest are, and
/// the others come once there are fewer.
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

    /// A thing's template in the club's list; none when it is not there.
    static Ref<Object> FindInCatalogue(ItemType type, const std::string& skin);

    /// A free one if the player may use it already, else one with its price.
    Ref<OutfitShopItemActivity> CreateOutfit(Object& entry, const Placing& placing);
    Ref<OutfitShopItemActivity> CreateFreeOutfit(Object& entry, const Placing& placing);
    Ref<OutfitShopItemActivity> CreatePayedOutfit(Object& entry, const Placing& placing);

protected:
    void OnStarted() override;
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    struct Won {
        ::Game::Scripts::SaveModule::FloatingOutfit data;
        Ref<Object> item; ///< none while its ball is closed, nor in a visit in which others float
    };

    void Save() const;
    void Float(Won& one);
    /// Beside balls, diamonds, entrances and what floats already, or it would hide them.
    Vec2 FreePlaceNear(Vec2 wish) const;

    Ref<Object> freeItemTemplate, payedItemTemplate;
    Ref<Transform> ballPoints; ///< holds them; may be none
    std::vector<Ref<Transform>> diamondPoints;
    FIELDS(freeItemTemplate, payedItemTemplate, ballPoints, diamondPoints)

    std::vector<Won> won;
    Connections links;
};

} // namespace Location
