/*
 * Collects the shapes that other renderers draw and adds them all again whenever the draw list
 * sees their common bounds.
 */
#include "engine/draw/Imprint.h"

#include "engine/draw/Camera.h"

namespace Engine {

COMPONENT(Imprint, Renderer)

void Imprint::Take(Renderer& from) {
    // Without shapes, the old box must not count.
    bounds = shapes.empty() ? from.Bounds() : bounds.With(from.Bounds());
    const Ref<Camera> camera = Camera::Main();
    DrawList::Keep(from, camera ? camera->PixelsPerUnit() : 1, shapes);
    from.SetEnabled(false);
}

void Imprint::Draw(DrawList& list) {
    if (!list.Sees(bounds)) return;
    for (DrawList::Kept& kept : shapes) list.AddKept(kept);
}

} // namespace Engine
