#include "minigames/sport/soccer/dolls/PlayerPositionReset.h"

namespace Game::SportClub::Soccer::Scripts {

COMPONENT(PlayerPositionReset, Component)

void PlayerPositionReset::Initialize(Vec3 target, SoccerPlayer& soccerPlayer) {
    targetPosition = target;
    soccerPlayer.AddInputSystem(this);
}

void PlayerPositionReset::OnShown() { direction = transform->Position().x < targetPosition.x ? 1 : -1; }

void PlayerPositionReset::OnFrame() {
    const float wayLeft = (targetPosition.x - transform->Position().x) * direction;
    if (wayLeft > 0) {
        horizontalInput = direction;
        return;
    }
    // A long frame has carried her past it, and from there the opponent leaves the kick-off to the player.
    transform->SetX(targetPosition.x);
    SetEnabled(false);
    OnPositionReached.Raise();
}

void PlayerPositionReset::OnHidden() {
    direction = horizontalInput = 0;
    if (!IsEnabled()) directionFlipper->SetDirection(initialDirection); // else the doll is on her way out
}

} // namespace Game::SportClub::Soccer::Scripts
