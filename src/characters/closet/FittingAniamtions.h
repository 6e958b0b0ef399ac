#pragma once

#include "engine/draw/Particles.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "engine/tween/Tween.h"

namespace FittingScene {

/// What a doll who is being dressed thinks of it. Each call makes her hop at once; while she still shows what
/// she thought of the last thing, that is all.
class FittingAniamtions : public Component {
public:
    /// She rests.
    void Init();
    /// At once, whatever she does. After one that is not looped she rests.
    void SetAnimation(const std::string& name, bool loop);
    void SetJoyAnimate();
    void SetNopeAnimation();
    /// Something new is hers: she looks at it and hops, whatever she has just shown.
    void SetProudAnimation();
    /// She wears it for the first time: a joy, whatever she has just shown.
    void SetDelightedAnimation();
    /// She is dressed, and goes out: she leaps for joy in a shower of stars.
    void SetFarewellAnimation();

private:
    void Hop();
    bool Begin(const std::vector<std::string>& reactions);
    void SetIdle();

    std::string idle;
    std::vector<std::string> joys, nope; ///< movements to choose from
    std::string proud, farewell;
    Ref<Engine::Particles> sparks; ///< around her when she goes
    float praisePause = 0;         ///< s without a word after each praise, and after she has come
    double praisedAt = 0;
    bool inAnimate = false;
    Engine::Tween hop;
    FIELDS(idle, joys, nope, proud, farewell, sparks, praisePause)
};

} // namespace FittingScene
