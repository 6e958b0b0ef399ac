#pragma once

#include "RealClub.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "engine/sound/SoundSource.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/games/AGamePlace.h"
#include "location/life/wishes/PersonageWishController.h"

#include <gtest/gtest.h>

namespace Location::SportClub {

/// The sport club, seen from one of the tennis zone's two game places.
struct TennisZone : ClubWithoutWishes {
    AGamePlace& game;

    explicit TennisZone(const std::string& place, int seed = 1)
        : ClubWithoutWishes(LocationType::SPORT_CLUB, {.seed = seed}), game(Get<AGamePlace>(Path(place))) {}

    static std::string Path(const std::string& name) { return "/Zones/Tennis/" + name; }
    /// A doll without a wish, some steps from the middle of the place.
    PersonageController& BringAt(float dx) {
        PersonageController& doll = Bring(game.transform->Position().x + dx);
        doll.wishController->EndWish();
        return doll;
    }
    /// Drops her on the place, so far from its middle.
    void Put(PersonageController& doll, float dx = 0) {
        CarryTo(doll, Vec2(game.transform->Position()) + Vec2{dx, 1.5f});
    }
    bool IsHeard(std::string_view sound) const {
        return std::ranges::any_of(World::FindAll<Engine::SoundSource>(), [&](const auto& source) {
            return source->IsPlaying() && source->clip && source->clip->Name().ends_with(sound);
        });
    }
    bool IsSeen(std::string_view thing) const { return Get<Engine::SpriteRenderer>(thing).IsShown(); }
    static bool IsFree(const PersonageController& doll) {
        return !doll.IsOnTaker() && !doll.takerComponent->IsHasActivities() &&
               doll.movementController->isMoving;
    }
};

} // namespace Location::SportClub
