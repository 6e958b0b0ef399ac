/*
 * Opens the dance club with the deck's table in view, and gives tests short ways to its objects
 * and to the state of the background music.
 */
#pragma once

#include "RealClub.h"
#include "framework/audio/AudioController.h"

namespace Location::RurerEdar {

/// The DJ's zone, where nobody wishes by herself.
struct DeckZone : ClubWithoutWishes {
    DeckZone() : ClubWithoutWishes(LocationType::DANCE_CLUB) { LookAt(At("Table").transform->Position()); }

    // The path starts below the deck and must exist, as the result is dereferenced at once.
    static Object& At(const std::string& path) { return *World::FindObject("/Zones/Deck/" + path); }
    static bool PlaysClubMusic() {
        return KOZ::AudioController::IsSoundPlaying("dance", KOZ::StreamGroup::MUSIC);
    }
};

} // namespace Location::RurerEdar
