#pragma once

#include "RealClub.h"
#include "engine/draw/Particles.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/sounds/LocationSounds.h"

namespace Location::WaterClub {

/// The club's first zone, where nobody wishes by herself.
struct SplashZone : ClubWithoutWishes {
    SplashZone() : ClubWithoutWishes(LocationType::WATER_CLUB) {
        LocationSounds::StopActionSound(ActionsTypes::WATER_FALL); // at the slides; it sounds like the shower
    }

    static Object& At(const std::string& path) { return *World::FindObject("/Zones/Splash/" + path); }
    static bool Sprays(const std::string& path) { return At(path).Get<Engine::Particles>()->IsPlaying(); }
    bool WalksOn(const PersonageController& doll) {
        return RunUntil([&] { return doll.movementController->isMoving; }, 5);
    }
};

} // namespace Location::WaterClub
