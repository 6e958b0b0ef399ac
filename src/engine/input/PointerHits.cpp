#include "engine/input/PointerHits.h"

#include "engine/draw/Camera.h"
#include "engine/draw/DrawOrder.h"
#include "engine/physics/Physics.h"
#include "engine/ui/HitTest.h"

namespace Engine {

COMPONENT(PointerRaycaster, Component)

namespace {

struct PlacedHit {
    int camera; ///< later ones draw over the others, overlays over all
    int place;
    PointerHit hit;
};

/// Which layers the pointer reaches through a camera.
LayerMask ReachOf(const Camera& camera, Reach reach) {
    if (reach == Reach::All) return camera.sees;
    const Ref<PointerRaycaster> caster = camera.Get<PointerRaycaster>();
    return {caster && caster->IsShown() ? camera.sees.bits & caster->reaches.bits : 0};
}

} // namespace

std::vector<PointerHit> HitsAt(Vec2 screen, Reach reach) {
    std::vector<PlacedHit> placed;
    const std::vector<Camera*>& cameras = Camera::All();
    for (const UiHit& hit : AllHits(screen)) {
        const auto camera = std::find(cameras.begin(), cameras.end(), hit.camera.Get());
        placed.push_back({int(camera - cameras.begin()),
                          DrawOrder::PlaceOf(*hit.element),
                          {hit.object, hit.camera, true}});
    }
    for (size_t i = 0; i < cameras.size(); ++i) {
        Camera& camera = *cameras[i];
        const LayerMask mask = ReachOf(camera, reach);
        if (!mask.bits || !camera.Covers(screen)) continue;
        for (const Ref<Collider>& collider : Physics::At(camera.ScreenToPlane(screen), mask))
            placed.push_back(
                {int(i), DrawOrder::PlaceOf(*collider->object), {collider->object, &camera, false}});
    }
    std::stable_sort(placed.begin(), placed.end(), [](const PlacedHit& a, const PlacedHit& b) {
        return a.camera != b.camera ? a.camera > b.camera : a.place > b.place;
    });
    std::vector<PointerHit> hits;
    for (PlacedHit& one : placed) hits.push_back(std::move(one.hit));
    return hits;
}

} // namespace Engine
