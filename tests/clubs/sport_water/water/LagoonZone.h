#pragma once

#include "SplashZone.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::WaterClub {

/// The lagoon, where nobody wishes by herself.
struct LagoonZone : SplashZone {
    static Object& At(const std::string& path) { return *World::FindObject("/Zones/Lagoon/" + path); }
    static Vec2 Where(const std::string& path) { return At(path).transform->Position(); }
};

} // namespace Location::WaterClub
