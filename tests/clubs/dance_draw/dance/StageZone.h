#pragma once

#include "RealClub.h"

namespace Location::RurerEdar {

/// The club's first zone, where nobody wishes by herself.
struct StageZone : ClubWithoutWishes {
    StageZone() : ClubWithoutWishes(LocationType::DANCE_CLUB) {}

    static Object& At(const std::string& path) { return *World::FindObject("/Zones/Stage/" + path); }
    template <class T> static T& The(const std::string& path) { return *At(path).Get<T>(); }
};

} // namespace Location::RurerEdar
