#pragma once

#include "engine/draw/Camera.h"

namespace Game::DrawClub::NumbersPainting {

/// Keeps a camera's view between two corners; a view that is larger stands in their middle. The middle of the
/// view stays within the picture, so that there is always something to paint.
class CameraBoundsFitter : public Component {
public:
    void OnLateFrame() override;

private:
    Ref<Engine::Camera> camera;
    Ref<Transform> minXY, maxXY;
    Rect picture;
    FIELDS(camera, minXY, maxXY, picture)
};

} // namespace Game::DrawClub::NumbersPainting
