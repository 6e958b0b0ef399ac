#pragma once

#include "engine/Engine.h"

namespace Game::SportClub::Soccer::Scripts {

/// The net of a gate. It bulges when it catches the ball.
class Net : public Component {
public:
    /// The match hides a ball that counts. One that looks the same lies in the net until it is back.
    void Catch(Object& ball);
    void OnFrame() override;

private:
    Steps Drop();

    std::vector<Ref<Transform>> sides; ///< with the gate's line at their origin
    Ref<Object> caught;                ///< the ball in the net, hidden
    Vec3 deepest, lying;               ///< where it goes, in the gate
    FIELDS(sides, caught, deepest, lying)

    Ref<Object> ballInPlay;
};

} // namespace Game::SportClub::Soccer::Scripts
