#pragma once

#include "engine/draw/Camera.h"
#include "foundation/world/Stroke.h"

namespace Game::DrawClub::NumbersPainting {

/// While it is shown it follows the finger, and colours every region on its way.
class BrushPainter : public Component {
public:
    void OnShown() override;
    void OnFrame() override;
    void OnHidden() override;

private:
    Ref<Engine::Camera> camera;
    FIELDS(camera)

    Stroke stroke;
};

/// Puts a thing under the finger, if one is down and not over the UI: a second tap on its button would lead
/// it away. It stays on the paper, where it can colour something. False: none is.
bool FollowFinger(Transform& thing, const Engine::Camera& camera);

} // namespace Game::DrawClub::NumbersPainting
