#pragma once

#include "engine/draw/Camera.h"
#include "engine/ui/Image.h"

namespace ZudoZizo::Snake {

/// Glides after a snake, within its limits.
class ObserverCamera : public Component {
public:
    void Init(Ref<Transform> followed) { target = std::move(followed); }
    void Stop() { target = nullptr; }
    /// Zooms slowly to the size for playing.
    void ChangeMinY();
    void MoveToStartPosition() { transform->SetPosition(startPosition->Position()); }
    /// One frame's part of the way there.
    void SetPosition(Vec3 position);

private:
    void OnFrame() override;

    Ref<Engine::Camera> camera;
    float offsetInPlay = 6.5f; ///< half the height of the view
    float minX = 0, maxX = 0, minY = 0, maxY = 0;
    float offset = 0.1f; ///< a target nearer than this is not followed
    float smoothing = 0.85f;
    Ref<Transform> startPosition, target;
    FIELDS(camera, offsetInPlay, minX, maxX, minY, maxY, offset, smoothing, startPosition)
};

/// Stays over its target, as far as the map reaches.
class MiniMap : public Component {
    void OnLateFrame() override;

    float borderX = 0, borderY = 0;
    Ref<Transform> target;
    FIELDS(borderX, borderY, target)
};

/// Shows what the map's camera sees in the `RawImage` beside it. That camera is off until then.
class MiniMapView : public Component {
    void OnCreated() override;

    Ref<Engine::Camera> camera;
    Vec2 pixels{384, 240};
    FIELDS(camera, pixels)
};

} // namespace ZudoZizo::Snake
