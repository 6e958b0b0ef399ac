#pragma once

#include "Diamonds.h"
#include "EndPanel.h"
#include "Hand.h"
#include "minigames/sport/tennis/match/TennisController.h"

namespace Game::Tennis {

using Engine::Diamonds, Engine::diamondsKey;

/// Looks at the table and drags.
class CourtPlayer {
public:
    static constexpr float racketZ = 17;

    explicit CourtPlayer(Engine::Play& game) : game(game) {}

    void AwaitPlay() {
        game.RunUntil([&] { return game.Get<Engine::Canvas>("/Scores").IsShown(); });
    }
    Vec3 At(const char* path) const { return game[path].transform->Position(); }
    Vec3 BallVelocity() const { return game.Get<Engine::Body3D>("/Ball").velocity; }
    int Points(const char* side) const {
        return std::stoi(game.Get<Engine::Label>(Text("/Scores/", side, "/Points")).text);
    }
    static bool IsOver() { return Engine::HasEndPanel(); }
    bool IsBallAway() const { return At("/Ball") == At("/Waiting"); }
    bool IsHerServe() const { return At("/Ball") == At("/PlayersServe"); }

    /// Where on the screen her racket would be seen at this x.
    static Vec2 Over(float x) { return Engine::Camera::Main()->WorldToScreen({x, 5, racketZ}); }
    /// The x at which the ball will pass her; the middle while it does not come.
    float Arrival() const {
        const Vec3 ball = At("/Ball"), velocity = BallVelocity();
        if (IsHerServe()) return ball.x;
        return velocity.z < 0 ? ball.x + velocity.x * (racketZ + 3 - ball.z) / velocity.z : 0;
    }
    /// She waits outside the ball's way, and sweeps towards the middle as it comes.
    float Swing() const {
        const float x = Arrival(), toCome = At("/Ball").z - racketZ;
        return BallVelocity().z < 0 ? x + std::copysign(std::min(toCome * 0.25f, 4.f), x) : x;
    }
    /// Keeps the finger over `x` until `isDone`, for five minutes at most.
    bool Steer(Engine::Hand& hand, const std::function<float()>& x, const std::function<bool()>& isDone) {
        hand.Press(Over(x()));
        for (const double end = game.Played() + 300; !isDone() && game.Played() < end;) hand.Steer(Over(x()));
        const bool cameTrue = isDone();
        hand.Release();
        return cameTrue;
    }
    bool PlayMatch(Engine::Hand hand, const std::function<float()>& x) {
        return Steer(hand, x, [&] { return IsOver(); });
    }

private:
    Engine::Play& game;
};

/// The real scene from the end of the countdown on, with its player.
class Court : public Engine::Play, public CourtPlayer {
public:
    explicit Court(int seed = 7)
        : Play({.scene = "Tennis", .store = {{diamondsKey, 0}}, .seed = seed}),
          CourtPlayer(static_cast<Play&>(*this)) {
        AwaitPlay();
    }
};

} // namespace Game::Tennis
