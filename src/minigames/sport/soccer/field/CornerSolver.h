#pragma once

#include "minigames/sport/soccer/field/Ball.h"

namespace Game::SportClub::Soccer::Scripts {

/// Frees a ball that the player's doll holds fast against the cushion of her gate, on whose object it is: a
/// child who wants to get it pushes it in ever deeper, and her kicks would end at the doll's own body. When
/// she kicks it there, or after a while, it hops over her head towards the middle.
class CornerSolver : public Component {
public:
    void Initialize(Ref<Ball> ball, Ref<Component> player);
    void OnPhysicsStep() override;

private:
    bool IsBallHeld() const;
    Steps HopOut();

    Ref<Ball> ball;
    Ref<Component> player;
    float heldFor = 0; ///< s
    Running hopping;
};

} // namespace Game::SportClub::Soccer::Scripts
