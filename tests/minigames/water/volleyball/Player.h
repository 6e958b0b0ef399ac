#pragma once

#include "Hand.h"
#include "minigames/water/volleyball/match/SceneInitializer.h"

// Plays by touches alone.
namespace Game::WaterClub::Volleyball::Scripts {

using Engine::Hand, Engine::Play;

constexpr const char *leftArrow = "/UI/Canvas/Safe/Left", *rightArrow = "/UI/Canvas/Safe/Right";
constexpr float gravity = 9.81f * 0.6f, waterLine = -1.85f;
inline float X(const char* name) { return World::FindObject(name)->transform->Position().x; }
inline bool HasEnded() { return bool(World::FindObject("Treasure")); }

inline float TimeToFall(float depth, float speedUp) {
    return (speedUp + std::sqrt(speedUp * speedUp + 2 * gravity * depth)) / gravity;
}

/// Where she wants to run at this moment: below 0 to the left, above 0 to the right, at 0 nowhere.
using Way = std::function<float()>;

/// Plays by the arrows alone, with one finger that rests between them or slides onto one.
inline void RunMatch(Play& game, Hand hand, const Way& way) {
    const Vec2 left = game.InView(leftArrow).screen, right = game.InView(rightArrow).screen,
               rest = (left + right) / 2;
    hand.Press(rest);
    for (const double end = game.Played() + 600; !HasEnded() && game.Played() < end;) {
        const float wanted = way();
        hand.Steer(wanted < 0 ? left : wanted > 0 ? right : rest);
    }
    hand.Release();
}

/// She calculates where the ball will come down, and runs there, or else away from there.
inline void PlayMatch(Play& game, Hand hand, bool wantsToWin) {
    constexpr float handsHeight = 1.3f, handsAhead = 1.25f, nearEnough = 0.5f;
    RunMatch(game, std::move(hand), [&game, wantsToWin] {
        const Vec2 ball = game["/Ball"].transform->Position(), speed = game.Get<Ball>("/Ball").Velocity();
        if (speed.x >= -1 || ball.y <= handsHeight) return 0.f;
        const float goal = ball.x + speed.x * TimeToFall(ball.y - handsHeight, speed.y) - handsAhead;
        const float gap = (wantsToWin ? goal : goal < -6 ? 0 : -12) - X("/Player");
        return std::abs(gap) > nearEnough ? gap : 0;
    });
}

/// A child who runs to wherever the ball is now.
inline void Chase(Play& game) {
    RunMatch(game, Hand(game), [] {
        const float gap = X("/Ball") - X("/Player");
        return std::abs(gap) > 0.3f ? gap : 0;
    });
}

} // namespace Game::WaterClub::Volleyball::Scripts
