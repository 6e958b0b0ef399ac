#pragma once

#include "RealClub.h"
#include "framework/audio/AudioController.h"
#include "location/life/wishes/PersonsWishesController.h"

namespace Location::DrawClub {

/// A zone of the club, where nobody wishes by herself.
struct QuietZone : RealClub {
    explicit QuietZone(std::string name) : RealClub(LocationType::DRAW_CLUB), zone("/Zones/" + name + "/") {
        World::Find<PersonsWishesController>()->StopGenerate();
    }

    Object& At(const std::string& path) const { return *World::FindObject(zone + path); }
    template <class T> T& The(const std::string& path) const { return *At(path).Get<T>(); }
    static bool IsHeard(const char* sound) {
        return KOZ::AudioController::IsSoundPlaying(sound, KOZ::StreamGroup::FX);
    }
    static bool IsAt(const Object& thing, Vec3 home) {
        return Distance(thing.transform->Position(), home) < 0.01f;
    }

    const std::string zone;
};

} // namespace Location::DrawClub
