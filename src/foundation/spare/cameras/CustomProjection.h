#pragma once

#include "engine/draw/Camera.h"

/// Lets its flat camera show depth as height: what comes nearer by one unit is seen one `up` higher, while it
/// is shown. It logs where in the world each finger is lifted.
class CustomProjection : public Component {
public:
    using Needs = Engine::Companions<Engine::Camera>;

    Vec3 up{0, 1, 0};

    /// From pixels to the ground, the world at z = 0.
    static Engine::Matrix4 ScreenToWorldMatrix(const Engine::Camera& camera);
    Vec2 ScreenToWorldPoint(Vec2 point) const { return ScreenToWorldMatrix(*cam) * Vec3(point); }

    FIELDS(up)

protected:
    void OnCreated() override { cam = Get<Engine::Camera>(); }
    void OnShown() override;
    void OnHidden() override;
    void OnFrame() override;

private:
    void Slant();

    Ref<Engine::Camera> cam;
};
