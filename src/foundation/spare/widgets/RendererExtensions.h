#pragma once

#include "engine/ui/Rectangle.h"

namespace Extensions {

/// Whether a rectangle of the UI can be seen, judged by its four corners alone: one that sticks out on both
/// sides counts as not visible.
class RendererExtensions {
public:
    using Rectangle = Engine::Rectangle;
    using Camera = Engine::Camera;

    /// Those that the camera shows on the screen.
    static int CountCornersVisibleFromCamera(const Rectangle& it, const Camera& camera);
    static bool IsVisibleFromCamera(const Rectangle& it, const Camera& camera) {
        return CountCornersVisibleFromCamera(it, camera) > 0;
    }
    static bool IsFullyVisibleFromCamera(const Rectangle& it, const Camera& camera) {
        return CountCornersVisibleFromCamera(it, camera) == 4;
    }

    /// Those inside `shape`; its edges are outside.
    static int CountCornersVisibleFromRect(const Rectangle& it, const Rectangle& shape);
    static bool IsVisibleFromRect(const Rectangle& it, const Rectangle& shape) {
        return CountCornersVisibleFromRect(it, shape) > 0;
    }
    static bool IsFullyVisibleFromRect(const Rectangle& it, const Rectangle& shape) {
        return CountCornersVisibleFromRect(it, shape) == 4;
    }
};

} // namespace Extensions
