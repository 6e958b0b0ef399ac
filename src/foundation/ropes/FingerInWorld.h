#pragma once

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"

/// Where the first finger is, or was last, as the main camera shows the world.
inline Vec2 FingerInWorld() { return Engine::Camera::Main()->ScreenToWorld(Engine::FirstFinger::Position()); }
