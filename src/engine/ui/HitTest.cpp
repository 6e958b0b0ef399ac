#include "engine/ui/HitTest.h"

#include "engine/draw/Camera.h"
#include "engine/draw/DrawOrder.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Veil.h"

namespace Engine {

namespace {

/// `camera` is none for the overlays, whose world is the screen.
bool IsHit(const Graphic& graphic, const Camera* camera, Vec2 screen) {
    if (!graphic.isTouched || graphic.IsOverlay() == bool(camera)) return false;
    if (camera && !(camera->sees.Has(graphic.object->layer) && graphic.IsDrawnBy(*camera))) return false;
    const Rectangle& rectangle = graphic.GetRectangle();
    const Canvas* canvas = rectangle.GetCanvas();
    if (canvas && !(canvas->isTouched && canvas->IsShown())) return false;
    const Vec2 world = camera ? Vec2(camera->ScreenToPlane(screen, graphic.transform->World())) : screen;
    return graphic.IsHit(world) && !Veils(rectangle).LetRaysThrough();
}

/// Calls `visit` with what was drawn last, then with what came before; it returns true to end the search.
template <class F> void EachView(Vec2 screenPoint, F&& visit) {
    if (visit(nullptr)) return;
    const std::vector<Camera*>& cameras = Camera::All();
    for (size_t i = cameras.size(); i-- > 0;)
        if (cameras[i]->Covers(screenPoint) && visit(cameras[i])) return;
}

} // namespace

UiHit HitTest(Vec2 screenPoint) {
    UiHit hit;
    EachView(screenPoint, [&](Camera* camera) {
        int frontPlace = -1;
        for (Graphic* graphic : Graphic::AllShown()) {
            const int place = DrawOrder::PlaceOf(*graphic);
            if (place <= frontPlace || !IsHit(*graphic, camera, screenPoint)) continue;
            hit = {graphic->object, graphic, camera};
            frontPlace = place;
        }
        return bool(hit);
    });
    return hit;
}

std::vector<UiHit> AllHits(Vec2 screenPoint) {
    std::vector<UiHit> hits;
    EachView(screenPoint, [&](Camera* camera) {
        const auto first = ptrdiff_t(hits.size());
        for (Graphic* graphic : Graphic::AllShown())
            if (IsHit(*graphic, camera, screenPoint)) hits.push_back({graphic->object, graphic, camera});
        std::sort(hits.begin() + first, hits.end(), [](const UiHit& a, const UiHit& b) {
            return DrawOrder::PlaceOf(*a.element) > DrawOrder::PlaceOf(*b.element);
        });
        return false;
    });
    return hits;
}

} // namespace Engine
