#pragma once

#include "RealClub.h"
#include "framework/audio/AudioController.h"
#include "location/life/wishes/PersonsWishesController.h"

namespace Location::RurerEdar {

/// The DJ's zone, where nobody wishes by herself.
struct DeckZone : RealClub {
    DeckZone() : RealClub(LocationType::DANCE_CLUB) {
        World::Find<PersonsWishesController>()->StopGenerate();
        LookAt(At("Table").transform->Position());
    }

    static Object& At(const std::string& path) { return *World::FindObject("/Zones/Deck/" + path); }
    static bool IsHeard(const std::string& sound) {
        return KOZ::AudioController::IsSoundPlaying(sound, KOZ::StreamGroup::FX);
    }
    static bool PlaysClubMusic() {
        return KOZ::AudioController::IsSoundPlaying("dance", KOZ::StreamGroup::MUSIC);
    }
};

} // namespace Location::RurerEdar
