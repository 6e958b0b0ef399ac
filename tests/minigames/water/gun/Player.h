#pragma once

#include "Hand.h"
#include "minigames/water/gun/SceneInitializer.h"

// Plays by touches alone.
namespace Game::WaterClub::WaterGun::Scripts {

using Engine::Hand, Engine::Play, Engine::Spot;

constexpr float rangeEdge = 7.5f; // units; beyond it targets are behind the prizes
inline Game& Rules() { return *World::Find<Game>(); }
inline Spot At(Vec2 point) { return Vec2(Engine::Camera::Main()->WorldToScreen(point)); }
inline Vec2 HeadOf(const Target& target) { return target.object->Find("Head")->transform->Position(); }

/// Holds a finger down from the start to the end, and moves it to the nearest target that is no bomb.
inline void Spray(Play& game, Hand hand, double seconds = 600) {
    ASSERT_TRUE(game.RunUntil([] { return Rules().IsEnabled(); }));
    const double end = game.Played() + seconds;
    Vec2 finger{0, -4};
    hand.Press(At(finger));
    while (Rules().IsEnabled() && game.Played() < end) {
        std::optional<Vec2> nearest;
        for (const auto& target : World::FindAll<Target>()) {
            const Vec2 head = HeadOf(*target);
            if (!target->isCanHit || target->targetType == TargetType::Bomb || std::abs(head.x) > rangeEdge)
                continue;
            if (!nearest || Distance(head, finger) < Distance(*nearest, finger)) nearest = head;
        }
        finger = nearest.value_or(finger);
        hand.Steer(At(finger));
    }
    hand.Release();
}

} // namespace Game::WaterClub::WaterGun::Scripts
