#pragma once

#include "engine/draw/Camera.h"

namespace Game::DrawClub::NumbersPainting {

/// Keeps a camera's view between two corners; a view that is larger stands in their middle.
class CameraBoundsFitter : public Component {
public:
    void OnLateFrame() override;

private:
    Ref<Engine::Camera> camera;
    Ref<Transform> minXY, maxXY;
    FIELDS(camera, minXY, maxXY)
};

} // namespace Game::DrawClub::NumbersPainting
