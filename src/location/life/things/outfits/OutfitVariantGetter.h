#pragma once

#include "location/life/things/outfits/OutfitVariant.h"

namespace Location {

/// Hands the mannequins of a club what the player owns or has for free. A club has one; a second removes
/// itself.
class OutfitVariantGetter : public Component {
public:
    static Ref<OutfitVariantGetter> Instance() { return instance; }

    /// The next in the club's list; each comes once before any comes again. None when the player has nothing
    /// of that kind, and for kinds that mannequins don't wear.
    std::optional<OutfitVariant> GetRandomOutfit(ItemType typeItem);

protected:
    void OnCreated() override;

private:
    static inline Ref<OutfitVariantGetter> instance;

    /// The skins that were handed out in this round.
    std::map<ItemType, std::vector<std::string>> variants = {{ItemType::Dress, {}},
                                                             {ItemType::Shoes, {}},
                                                             {ItemType::Earring, {}},
                                                             {ItemType::Glasses, {}},
                                                             {ItemType::Hat, {}}};
};

} // namespace Location
