#include "minigames/sport/soccer/dolls/DirectionFlipper.h"

namespace Game::SportClub::Soccer::Scripts {

COMPONENT(DirectionFlipper, Component)

void DirectionFlipper::SetDirection(Direction to) {
    if (to != direction) Flip();
}

void DirectionFlipper::Flip() {
    direction = direction == Direction::Left ? Direction::Right : Direction::Left;
    const Vec3 scale = transform->Scale();
    transform->SetScale({-scale.x, scale.y, scale.z});
    if (direction == Direction::Left)
        fliper->ResetFlip();
    else
        fliper->Flip(*characterSkin);
}

} // namespace Game::SportClub::Soccer::Scripts
