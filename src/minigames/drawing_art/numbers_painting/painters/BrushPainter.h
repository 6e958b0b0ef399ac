#pragma once

#include "engine/draw/Camera.h"
#include "foundation/world/ContactRelays.h"

namespace Game::DrawClub::NumbersPainting {

/// While it is shown it follows the finger, and colours every region that it touches.
class BrushPainter : public Component {
public:
    void OnCreated() override;
    void OnShown() override;
    void OnFrame() override;
    void OnHidden() override;

private:
    Ref<Engine::Camera> camera;
    Ref<::Game::Scripts::Common::TriggerEnterRelay> triggerEnterRelay;
    FIELDS(camera, triggerEnterRelay)
};

/// Puts a thing under the finger, if one is down and not over the UI: a second tap on its button would lead
/// it away. It stays on the paper, where it can colour something.
void FollowFinger(Transform& thing, const Engine::Camera& camera);

} // namespace Game::DrawClub::NumbersPainting
