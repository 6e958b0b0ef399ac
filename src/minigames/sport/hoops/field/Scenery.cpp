#include "minigames/sport/hoops/field/Scenery.h"

namespace Game::SportClub::Hoops::Scripts {

COMPONENT(EndlessObject, Component)
COMPONENT(Parallax, Component)

void EndlessObject::OnFrame() {
    if (TrackingTarget && TrackingTarget->Position().x - transform->Position().x >= triggeredDistance)
        transform->Move(step);
}

} // namespace Game::SportClub::Hoops::Scripts
