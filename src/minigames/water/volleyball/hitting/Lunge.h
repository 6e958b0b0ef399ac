#pragma once

#include "engine/skeleton/SkeletonPlayer.h"
#include "minigames/water/volleyball/ball/Ball.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// A hit counts wherever the ball is in a doll's wide hit zone. So that her hand is seen to meet it, she
/// lunges or leaps there and comes back. Only the picture moves: she herself and her zones stay in their
/// place.
class Lunge : public Component {
public:
    /// Towards the ball, which `hit` will strike when it has played for `strikeTime`.
    void Reach(Ref<Ball> ball, Ref<Engine::TrackEntry> hit, float strikeTime) {
        Start(reaching, ReachAndReturn(ball, hit, strikeTime));
    }

private:
    Steps ReachAndReturn(Ref<Ball> ball, Ref<Engine::TrackEntry> hit, float strikeTime);
    /// What her hand still lacks, from where she really stands.
    Vec2 WayTo(const Ball& ball) const;
    void Set(Vec2 to);

    Ref<Engine::SkeletonPlayer> skeletonAnimation;
    Ref<Transform> figure;
    std::vector<Ref<Transform>> wake; ///< rings and foam about her legs, which stay on the water
    std::string hand = "hand_r";
    Vec2 farthest{3.4f, 1.2f}; ///< a ball that is missed stays out of reach
    /// Where the hand touches it, counted from its middle for a doll who faces right.
    Vec2 behindBall{-0.65f, -0.45f};
    Vec2 gone;
    Running reaching;
    FIELDS(skeletonAnimation, figure, wake, hand, farthest, behindBall)
};

} // namespace Game::WaterClub::Volleyball::Scripts
