#pragma once

#include "minigames/sport/soccer/Roles.h"
#include "minigames/sport/soccer/dolls/AnimationStateMachine.h"

namespace Game::SportClub::Soccer::Scripts {

/// After a goal she cheers or sulks until the next kick-off, as soon as she stands, and so she does at the
/// end of the match. A draw pleases both.
class Mood : public Component {
public:
    void Initialize(IGameStatusProvider& gameStatusProvider, Ref<IScore> score);
    void OnFrame() override;

private:
    void Follow(GameStatus status);

    Ref<Engine::SkeletonPlayer> skeletonAnimation;
    Ref<Animations::AnimationStateMachine> animationStateMachine;
    Entities side = Entities::Player;
    std::string joy, sorrow; ///< moves
    FIELDS(skeletonAnimation, animationStateMachine, side, joy, sorrow)

    Ref<IScore> score;
    int lead = 0;     ///< of the player, in goals
    std::string move; ///< what she is in the mood for; may be none
    bool isShown = false;
};

} // namespace Game::SportClub::Soccer::Scripts
