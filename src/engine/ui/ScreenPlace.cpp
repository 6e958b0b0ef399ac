#include "engine/ui/ScreenPlace.h"

#include "engine/draw/Camera.h"
#include "engine/ui/Canvas.h"

namespace Engine {

std::optional<Vec2> ScreenPlaceOf(const Object& object) {
    const Rectangle* rectangle = Rectangle::Of(object);
    const Canvas* canvas = rectangle ? rectangle->GetCanvas() : nullptr;
    const Vec3 middle = object.transform->ToWorld(rectangle ? rectangle->Area().Center() : Vec2());
    if (canvas && canvas->IsOverlay()) return Vec2(middle);
    const Ref<Camera> camera = canvas ? canvas->ShownBy() : Camera::Main();
    if (!camera) return std::nullopt;
    return Vec2(camera->WorldToScreen(middle));
}

} // namespace Engine
