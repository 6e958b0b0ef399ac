#pragma once

#include "RealClub.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::SportClub {

/// The sport club's yard, with a doll beside the kiosk.
class Yard : public testing::Test {
protected:
    static Object& At(std::string_view path) {
        return *Engine::World::FindObject("/Zones/Hoops")->Find(path);
    }
    static bool HoldsAnything(const PersonageController& doll) {
        return doll.takerComponent->IsHasActivities();
    }
    static void Wish(PersonageController& doll, Object& place) {
        doll.wishController->SetWishedTaker(*place.Get<ActivityTaker>());
    }
    /// Until her hands are empty.
    float SecondsOfPlay(const PersonageController& doll) {
        const double start = Engine::Time::Now();
        club.RunUntil([&] { return !HoldsAnything(doll); }, 20);
        return float(Engine::Time::Now() - start);
    }
    void TakeOff(PersonageController& doll) {
        club.CarryTo(doll, Vec2(At("Scooter").transform->Position()) + Vec2{3, 0.8f});
        club.Run(0.5);
    }

    RealClub club{LocationType::SPORT_CLUB};
    PersonageController& ana = club.Bring(At("Kiosk"));
};

} // namespace Location::SportClub
