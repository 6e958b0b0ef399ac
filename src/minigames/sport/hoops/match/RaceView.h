#pragma once

#include "foundation/world/Following.h"
#include "minigames/sport/hoops/field/Scenery.h"

namespace Game::SportClub::Hoops::Scripts {

/// What is seen of the race. The scenery comes along wherever the view goes.
class RaceView : public Component {
public:
    void Follow(const Ref<Transform>& target);
    /// Puts the winner into the middle. The loser may be a long way behind her.
    void GoTo(const Transform& winner);

private:
    Ref<::Game::Scripts::Common::CameraFollow> cameraFollow;
    std::vector<Ref<EndlessObject>> endlessObjects;
    FIELDS(cameraFollow, endlessObjects)
};

} // namespace Game::SportClub::Hoops::Scripts
