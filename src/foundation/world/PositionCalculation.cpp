#include "foundation/world/PositionCalculation.h"

#include "engine/ui/Canvas.h"

namespace Game::Scripts::Common {

static const Engine::Canvas* CanvasOf(const Transform& thing) {
    const Engine::Rectangle* rectangle = Engine::Rectangle::Of(*thing.object);
    return rectangle ? rectangle->GetCanvas() : nullptr;
}

Vec3 BetweenCamerasPositionCalculation::CalculatePosition(Vec3 position) const {
    const Vec3 screen = (From ? From : Engine::Camera::Main())->WorldToScreen(position);
    Ref<Engine::Camera> to = To;
    if (const Engine::Canvas* canvas = to ? nullptr : CanvasOf(*transform)) to = canvas->ShownBy();
    return to ? to->ScreenToWorld(screen) : Vec3(screen.x, screen.y, 0);
}

Vec3 PlaceInWorld(const Transform& thing) {
    const Engine::Canvas* canvas = CanvasOf(thing);
    if (!canvas || !canvas->IsOverlay()) return thing.Position();
    const Ref<Engine::Camera> camera = Engine::Camera::Main();
    return camera ? camera->ScreenToWorld(thing.Position()) : thing.Position();
}

COMPONENT(PositionCalculation, Component)
COMPONENT(NoPositionCalculation, PositionCalculation)
COMPONENT(BetweenCamerasPositionCalculation, PositionCalculation)

} // namespace Game::Scripts::Common
