/*
 * Leaves it to the object's canvas whether the particles are an overlay and which camera draws
 * them; without a canvas they are no overlay, and each camera may draw them.
 */
#include "engine/ui/UiParticles.h"

#include "engine/ui/Canvas.h"

namespace Engine {

COMPONENT(UiParticles, Particles)

bool UiParticles::IsOverlay() const {
    const Canvas* canvas = Rectangle::Of(*object)->GetCanvas();
    return canvas && canvas->IsOverlay();
}

bool UiParticles::IsDrawnBy(const Camera& camera) const {
    const Canvas* canvas = Rectangle::Of(*object)->GetCanvas();
    return !canvas || canvas->IsDrawnBy(camera);
}

} // namespace Engine
