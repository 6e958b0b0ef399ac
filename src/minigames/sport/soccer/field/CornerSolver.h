#pragma once

#include "minigames/sport/soccer/field/Ball.h"

namespace Game::SportClub::Soccer::Scripts {

/// Frees a ball that the player's doll holds fast against the cushion of her gate, on whose object it is: a
/// child who wants to get it pushes it in ever deeper. When she kicks it there, or after a while, it hops
/// over her head towards the middle.
///
/// While the opponent stands close behind the ball, no shot gets past her. If that lasts, the next one hops
/// over her head. Once she plays better and comes for the ball, she is left alone.
class CornerSolver : public Component {
public:
    void Initialize(Ref<Ball> ball, Ref<Component> player, Ref<Component> opponent,
                    std::shared_ptr<IDifficultyProvider> difficulty);
    void OnPhysicsStep() override;

private:
    bool IsBallHeld() const;
    bool IsWayBlocked() const;
    Steps HopOver(Ref<Component> doll, Vec2 over);

    Ref<Ball> ball;
    Ref<Component> player, opponent;
    float heldFor = 0, blockedFor = 0; ///< s
    std::shared_ptr<IDifficultyProvider> difficultyProvider;
    Running hopping;
};

} // namespace Game::SportClub::Soccer::Scripts
