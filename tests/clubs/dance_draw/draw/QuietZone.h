#pragma once

#include "RealClub.h"

namespace Location::DrawClub {

/// A zone of the club, where nobody wishes by herself.
struct QuietZone : ClubWithoutWishes {
    explicit QuietZone(std::string name)
        : ClubWithoutWishes(LocationType::DRAW_CLUB), zone("/Zones/" + name + "/") {}

    Object& At(const std::string& path) const { return *World::FindObject(zone + path); }
    template <class T> T& The(const std::string& path) const { return *At(path).Get<T>(); }
    static bool IsAt(const Object& thing, Vec3 home) {
        return Distance(thing.transform->Position(), home) < 0.01f;
    }

    const std::string zone;
};

} // namespace Location::DrawClub
