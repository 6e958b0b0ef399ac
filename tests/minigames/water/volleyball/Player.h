#pragma once

#include "Hand.h"
#include "minigames/water/volleyball/match/SceneInitializer.h"

// Plays by touches alone.
namespace Game::WaterClub::Volleyball::Scripts {

using Engine::Hand, Engine::Play;

constexpr const char *leftArrow = "/UI/Canvas/Safe/Left", *rightArrow = "/UI/Canvas/Safe/Right";
constexpr float gravity = 9.81f, waterLine = -1.85f;
inline float X(const char* name) { return World::FindObject(name)->transform->Position().x; }
inline bool HasEnded() { return bool(World::FindObject("Treasure")); }

inline float TimeToFall(float depth, float speedUp) {
    return (speedUp + std::sqrt(speedUp * speedUp + 2 * gravity * depth)) / gravity;
}

/// Plays by the arrows alone, with one finger that rests between them or slides onto one.
inline void PlayMatch(Play& game, Hand hand, bool wantsToWin) {
    constexpr float handsHeight = 1.3f, handsAhead = 1.25f, nearEnough = 0.5f;
    const Vec2 left = game.InView(leftArrow).screen, right = game.InView(rightArrow).screen,
               rest = (left + right) / 2;
    hand.Press(rest);
    for (const double end = game.Played() + 600; !HasEnded() && game.Played() < end;) {
        const Vec2 ball = game["/Ball"].transform->Position(), speed = game.Get<Ball>("/Ball").Velocity();
        float way = 0;
        if (speed.x < -1 && ball.y > handsHeight) {
            const float goal = ball.x + speed.x * TimeToFall(ball.y - handsHeight, speed.y) - handsAhead;
            const float gap = (wantsToWin ? goal : goal < -6 ? 0 : -12) - X("/Player");
            if (std::abs(gap) > nearEnough) way = SignOf(gap);
        }
        hand.Steer(way < 0 ? left : way > 0 ? right : rest);
    }
    hand.Release();
}

} // namespace Game::WaterClub::Volleyball::Scripts
