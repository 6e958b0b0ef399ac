/*
 * Holds what strokes and stickers share: touch events handed on to virtual handlers, the drawing
 * order, undo, and the drying of a finished stroke. A stroke calls MarkAt before each mark, and
 * Dry at its end relies on the flag set there.
 */
#include "minigames/drawing_art/free_painting/strokes/PaintingInstrumentBase.h"

#include "engine/draw/Imprint.h"
#include "minigames/drawing_art/free_painting/canvas/DrawArea.h"

namespace FreePainting {

using Engine::Renderer;

COMPONENT(PaintingInstrumentBase, Component)

void PaintingInstrumentBase::SetTouchHolder(Ref<TouchHolder> holder) {
    holder->OnTapped.Add(&touchHolder, [this](Vec2 point) { TouchHolder_OnTapped(point); });
    holder->OnEnded.Add(&touchHolder, [this](Vec2 point) { TouchHolder_OnEnded(point); });
    holder->OnMoved.Add(&touchHolder, [this](Vec2 point) { TouchHolder_OnMoved(point); });
}

void PaintingInstrumentBase::SetSortingOrder(int order) {
    sortingOrder = order;
    // Adds to what is there, so a second call would add again: 2 with order 10 becomes 12, then
    // 22.
    for (const auto& renderer : object->GetAllBelow<Renderer>(true))
        renderer->SetOrder(renderer->Order() + order);
}

void PaintingInstrumentBase::SetUndo() {
    isUndoed = true;
    object->SetActive(false);
}

bool PaintingInstrumentBase::MarkAt(Vec2 point) {
    if (!DrawArea::CheckIsInArea(point.x, point.y)) return false;
    if (!std::exchange(hasAppeared, true)) OnAppeared.Raise();
    return true;
}

void PaintingInstrumentBase::Dry() {
    if (!hasAppeared) return Destroy(object);
    // Gathered before the imprint is added; the children go last, when it has taken from each
    // renderer.
    const auto wet = object->GetAllBelow<Renderer>();
    const auto imprint = object->Add<Engine::Imprint>();
    imprint->SetOrder(sortingOrder);
    for (const auto& renderer : wet) imprint->Take(*renderer);
    DestroyChildren(*object);
}

} // namespace FreePainting
