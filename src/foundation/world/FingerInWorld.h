#pragma once

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"

/// Where the first finger is, or was last, in the world as a flat camera shows it.
inline Vec2 FingerInWorld(const Engine::Camera& camera = *Engine::Camera::Main()) {
    return camera.ScreenToWorld(Engine::FirstFinger::Position());
}
