#pragma once

#include "engine/Engine.h"

namespace Game::SportClub::Hoops::Scripts {

/// A piece of the background that leaps ahead once it has been left behind.
class EndlessObject : public Component {
public:
    Ref<Transform> TrackingTarget; ///< may be none

protected:
    void OnFrame() override;

private:
    Vec3 step;
    float triggeredDistance = 10;
    FIELDS(step, triggeredDistance)
};

/// One depth of the background: it goes part of the way with the camera, and so seems far off.
class Parallax : public Component {
protected:
    void OnLateFrame() override { transform->SetX(camera->Position().x * share); }

private:
    Ref<Transform> camera;
    float share = 0; ///< 0 is the ground under the dolls, 1 the sky; below 0 it is nearer than they are
    FIELDS(camera, share)
};

} // namespace Game::SportClub::Hoops::Scripts
