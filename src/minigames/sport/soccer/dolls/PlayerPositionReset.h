#pragma once

#include "minigames/sport/soccer/dolls/SoccerPlayer.h"

namespace Game::SportClub::Soccer::Scripts {

/// While it is enabled it walks a doll back to her start; there it disables itself and turns her to the
/// middle.
class PlayerPositionReset : public Component, public InputSystems::IInputSystem {
public:
    Event<> OnPositionReached;

    void Initialize(Vec3 target, SoccerPlayer& soccerPlayer);
    float HorizontalInput() const override { return horizontalInput; }

    void OnShown() override;
    void OnFrame() override;
    void OnHidden() override;

private:
    Direction initialDirection = Direction::Right;
    Ref<DirectionFlipper> directionFlipper;
    FIELDS(initialDirection, directionFlipper)

    Vec3 targetPosition;
    float direction = 0, horizontalInput = 0;
};

} // namespace Game::SportClub::Soccer::Scripts
