#pragma once

#include "metagame/tutorials/IdleHint.h"
#include "minigames/sport/soccer/dolls/SoccerPlayer.h"
#include "minigames/sport/soccer/match/UI.h"

namespace Game::SportClub::Soccer::Scripts {

/// While the ball is in play, a hand shows a child what brings her doll to it, and then the kick: when she
/// does nothing, and also when she has long been running and kicking where the ball isn't. Then the arrow
/// that leads there flashes, and the ball beckons, until she turns to it.
class BallGuide : public Component {
public:
    void Initialize(Ref<SoccerPlayer> doll, Ref<Ball> ball, IGameStatusProvider& match);
    void OnFrame() override;

private:
    /// That leads to the ball.
    ButtonHighlight& Arrow() const;

    Ref<Tutorial::IdleHint> hint;
    Ref<ButtonHighlight> left, right;
    Ref<Transform> kick;
    FIELDS(hint, left, right, kick)

    Ref<SoccerPlayer> doll;
    Ref<Ball> ball;
    float apart = 0;  ///< s since the ball was at her foot
    float astray = 0; ///< s since she was on her way to it
    double nextFlash = 0;
};

} // namespace Game::SportClub::Soccer::Scripts
