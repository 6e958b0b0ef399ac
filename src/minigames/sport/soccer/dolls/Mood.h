#pragma once

#include "minigames/sport/soccer/Roles.h"
#include "minigames/sport/soccer/dolls/AnimationStateMachine.h"

namespace Game::SportClub::Soccer::Scripts {

/// After a goal she cheers or sulks until the next kick-off, on her way back as well as there, and so she
/// does at the end of the match. A draw pleases both.
class Mood : public Component {
public:
    void Initialize(IGameStatusProvider& gameStatusProvider, Ref<IScore> score);
    void OnFrame() override;

private:
    /// How she shows it: two moves.
    struct Feeling {
        std::string standing, running;
        FIELDS(standing, running)
    };

    void Follow(GameStatus status);

    Ref<Engine::SkeletonPlayer> skeletonAnimation;
    Ref<Animations::AnimationStateMachine> animationStateMachine;
    Entities side = Entities::Player;
    Feeling joy, sorrow;
    FIELDS(skeletonAnimation, animationStateMachine, side, joy, sorrow)

    Ref<IScore> score;
    int lead = 0;      ///< of the player, in goals
    Feeling feeling;   ///< none while the ball is in play
    std::string shown; ///< a move; may be none
};

} // namespace Game::SportClub::Soccer::Scripts
