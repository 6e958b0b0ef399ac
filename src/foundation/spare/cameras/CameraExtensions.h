#pragma once

#include "engine/draw/Camera.h"
#include "engine/physics/Physics.h"

namespace Game::Scripts::Extensions {

/// What a camera sees.
class CameraExtensions {
public:
    static Vec2 GetCameraSize(const Engine::Camera& camera) { return camera.Size(); }
    /// The edges of its picture count too.
    static bool IsVector2InCameraView(const Engine::Camera& camera, Vec2 point);
    /// In spite of the name, any part of the rectangle is enough.
    static bool IsRectFullyInCameraView(const Engine::Camera& camera, const Rect& rect) {
        return camera.View().Overlaps(rect);
    }
    /// Every collider under the pointer, the front-most first.
    static std::vector<Engine::RayHit> GetRaycastHits2DMousePosition(const Engine::Camera& camera);

    /// Lets it draw only into a part of the screen (0 to 1), and there just what it would on the whole
    /// screen: the picture is cut, not squeezed. Call it again after a zoom, or when the screen has changed.
    static void SetScissorRect(Engine::Camera& camera, Rect part);
};

} // namespace Game::Scripts::Extensions
