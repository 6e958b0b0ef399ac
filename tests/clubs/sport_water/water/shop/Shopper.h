#pragma once

#include "RealClub.h"
#include "clubs/sport_water/water/shop/BallsSpawner.h"
#include "location/life/rewards/shop/OutfitGenerator.h"

namespace Location::WaterClub {

using Item = Ref<OutfitShopItemActivity>;

/// Looks through the shop's carousel by touches alone.
class Shopper {
public:
    explicit Shopper(RealClub& club) : club(club) {}

    static Object& At(const std::string& path) { return *World::FindObject("/Zones/Shop/" + path); }
    /// From the left.
    static std::vector<Ref<ShopBallController>> Capsules() {
        auto all = At("Carousel").GetAllBelow<ShopBallController>();
        std::ranges::sort(all, {}, [](const auto& capsule) { return capsule->transform->Position().x; });
        return all;
    }
    void Turn(const std::string& side) {
        club.Touch(At("Carousel/" + side + "Arrow"));
        club.Run(1);
    }
    /// Opens one capsule after the other until it finds such a thing.
    Item Find(bool priced) {
        for (int tries = 0; tries < 40; ++tries) {
            Turn("Left");
            club.Touch(Capsules()[1]);
            club.Run(1);
            const Item item = Capsules()[1]->GetBelow<OutfitShopItemActivity>(true);
            if (bool(item->Get<OutfitShopPurchaseController>()) == priced) return item;
        }
        throw std::runtime_error("no such thing in the capsules");
    }

private:
    RealClub& club;
};

} // namespace Location::WaterClub
