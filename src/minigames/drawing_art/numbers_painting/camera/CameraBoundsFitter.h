#pragma once

#include "engine/draw/Camera.h"

namespace Game::DrawClub::NumbersPainting {

/// Keeps a camera's view between two corners; a view that is larger stands in their middle.
class CameraBoundsFitter : public Component {
public:
    void OnLateFrame() override;

private:
    Ref<Engine::Camera> _camera;
    Ref<Transform> _minXY, _maxXY;
    FIELDS(_camera, _minXY, _maxXY)
};

} // namespace Game::DrawClub::NumbersPainting
