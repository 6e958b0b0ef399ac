#pragma once

#include "Hand.h"
#include "engine/device/Preferences.h"
#include "minigames/sport/tennis/match/TennisController.h"

namespace Game::Tennis {

/// The real scene from the end of the countdown on, and a player who looks at it and drags.
class Court : public Engine::Play {
public:
    static constexpr auto diamondsKey = "ResourceCount-Diamonds";
    static constexpr float racketZ = 17;

    explicit Court(int seed = 7) : Play({.scene = "Tennis", .store = {{diamondsKey, 0}}, .seed = seed}) {
        AwaitPlay();
    }

    void AwaitPlay() {
        RunUntil([&] { return Get<Engine::Canvas>("/Scores").IsShown(); });
    }
    Vec3 At(const char* path) const { return (*this)[path].transform->Position(); }
    Vec3 BallVelocity() const { return Get<Engine::Body3D>("/Ball").velocity; }
    int Points(const char* side) const {
        return std::stoi(Get<Engine::Label>(Text("/Scores/", side, "/Points")).text);
    }
    int Diamonds() const { return Engine::Preferences::GetInt(diamondsKey); }
    bool IsOver() const { return Diamonds() > 0; }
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
    /// Keeps the finger over `x` until `isDone`, for five minutes at most.
    bool Steer(Engine::Hand& hand, const std::function<float()>& x, const std::function<bool()>& isDone) {
        hand.Press(Over(x()));
        for (const double end = Played() + 300; !isDone() && Played() < end;) hand.Steer(Over(x()));
        const bool cameTrue = isDone();
        hand.Release();
        return cameTrue;
    }
    bool PlayMatch(Engine::Hand hand, const std::function<float()>& x) {
        return Steer(hand, x, [&] { return IsOver(); });
    }
};

} // namespace Game::Tennis
