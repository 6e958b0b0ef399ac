#pragma once

#include "RealClub.h"
#include "framework/audio/AudioController.h"
#include "location/life/wishes/PersonsWishesController.h"

namespace Location::RurerEdar {

/// The club's first zone, where nobody wishes by herself.
struct StageZone : RealClub {
    StageZone() : RealClub(LocationType::DANCE_CLUB) {
        World::Find<PersonsWishesController>()->StopGenerate();
    }

    static Object& At(const std::string& path) { return *World::FindObject("/Zones/Stage/" + path); }
    template <class T> static T& The(const std::string& path) { return *At(path).Get<T>(); }
    static bool IsHeard(const char* sound) {
        return KOZ::AudioController::IsSoundPlaying(sound, KOZ::StreamGroup::FX);
    }
};

} // namespace Location::RurerEdar
