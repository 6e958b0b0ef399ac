#include "foundation/spare/widgets/RendererExtensions.h"

#include "engine/device/Screen.h"
#include "engine/draw/Camera.h"

namespace Extensions {

int RendererExtensions::CountCornersVisibleFromCamera(const Rectangle& it, const Camera& camera) {
    const Rect screen{0, 0, float(Engine::Screen::width), float(Engine::Screen::height)};
    const auto isSeen = [&](Vec3 corner) { return screen.Contains(camera.WorldToScreen(corner)); };
    return int(std::ranges::count_if(it.WorldCorners(), isSeen));
}

int RendererExtensions::CountCornersVisibleFromRect(const Rectangle& it, const Rectangle& shape) {
    const std::array<Vec3, 4> frame = shape.WorldCorners();
    const Vec2 low = frame[0], high = frame[2];
    const auto isInside = [&](Vec2 at) {
        return at.x > low.x && at.x < high.x && at.y > low.y && at.y < high.y;
    };
    return int(std::ranges::count_if(it.WorldCorners(), isInside));
}

} // namespace Extensions
