#include "engine/ui/HitTest.h"

#include "engine/draw/Camera.h"
#include "engine/draw/DrawOrder.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Veil.h"

namespace Engine {

UiHit HitTest(Vec2 screenPoint) {
    struct View {
        const Camera* camera;
        Vec2 world;
    };
    // From the last drawn to the first; no camera: the overlays.
    std::vector<View> views{{nullptr, screenPoint}};
    const std::vector<Camera*>& cameras = Camera::All();
    for (size_t i = cameras.size(); i-- > 0;) {
        const Camera* camera = cameras[i];
        const Vec2 part = camera->ScreenToViewport(screenPoint);
        if (!camera->target && part.x >= 0 && part.y >= 0 && part.x <= 1 && part.y <= 1)
            views.push_back({camera, camera->ScreenToWorld(screenPoint)});
    }
    for (const View& view : views) {
        Graphic* front = nullptr;
        int frontPlace = -1;
        for (Graphic* graphic : Graphic::AllShown()) {
            if (!graphic->isTouched || graphic->IsOverlay() == bool(view.camera)) continue;
            if (view.camera &&
                !(view.camera->sees.Has(graphic->object->layer) && graphic->IsDrawnBy(*view.camera)))
                continue;
            const Rectangle& rectangle = graphic->GetRectangle();
            const Canvas* canvas = rectangle.GetCanvas();
            if (canvas && !(canvas->isTouched && canvas->IsShown())) continue;
            const int place = DrawOrder::PlaceOf(*graphic);
            if (place <= frontPlace || !graphic->IsHit(view.world) || Veils(rectangle).LetRaysThrough())
                continue;
            front = graphic;
            frontPlace = place;
        }
        if (front) return {front->object, front, const_cast<Camera*>(view.camera)};
    }
    return {};
}

} // namespace Engine
