#pragma once

#include "engine/draw/Camera.h"

namespace KOZ {

/// What the main camera shows of the world.
class GetScreen {
public:
    /// The main camera, else the one named "Main Camera", else any. None when there is no camera at all.
    static Ref<Engine::Camera> FindCamera();

    static float Left() { return View().x; }
    static float Right() { return View().Max().x; }
    static float Bottom() { return View().y; }
    static float Top() { return View().Max().y; }
    static float Width() { return View().width; }
    static float Height() { return View().height; }

    static Vec3 ScreenToWorldPoint(Vec3 point) { return FindCamera()->ScreenToWorld(point); }
    static Vec2 WorldToScreenPoint(Vec3 point) { return FindCamera()->WorldToScreen(point); }

    /// The lower left and the upper right corner of what any camera shows, at its own depth.
    static Vec3 MinWorld(const Engine::Camera& camera);
    static Vec3 MaxWorld(const Engine::Camera& camera);

private:
    static Rect View() { return FindCamera()->View(); }
};

} // namespace KOZ
