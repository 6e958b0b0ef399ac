#pragma once

#include "SplashZone.h"
#include "engine/draw/Camera.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::WaterClub {

/// The lazy river, with a doll beside its bridge.
struct RiverZone : SplashZone {
    static Object& At(const std::string& path) { return *World::FindObject("/Zones/River/" + path); }
    static Vec2 Where(const Object& thing) { return thing.transform->Position(); }
    static bool IsSeen(const Object& thing) { return thing.GetBelow<Engine::SpriteRenderer>()->IsEnabled(); }

    bool Give(const std::string& thing) { return Carry(At(thing), ana); }
    bool Holds(ActivityType kind) const { return bool(ana.takerComponent->TryToFindActivity(kind)); }
    bool Rides() const { return ana.IsOnTaker() && ana.activityComponent->currentTaker == &river; }
    std::string Playing() const { return ana.GetBelow<Engine::SkeletonPlayer>()->Playing(); }
    /// A finger takes it while it moves, and lets go over the promenade.
    void Snatch(Object& thing, float height) {
        LookAt(Where(thing));
        const auto finger = [&] {
            return Engine::Camera::Main()->WorldToScreen(Where(thing) + Vec2(0, height));
        };
        Drag(Vec2(finger()), Vec2(Engine::Camera::Main()->WorldToScreen(Vec2(Where(thing).x, -3))));
    }

    ActivityTaker& river = *At("Stream").Get<ActivityTaker>();
    PersonageController& ana = Bring(-49.f);
};

} // namespace Location::WaterClub
