#pragma once

#include "engine/input/Pointer.h"

namespace Game::Scripts::DragDropUIElementsInScroll {

/// Tells when an element of a list is tapped, so that others make a thing of it that can be dragged.
class DragListener : public Component, public Engine::IPointerClick {
public:
    Event<> OnBeginDrag;

    void OnPointerClick(Engine::PointerEvent& event) override { OnBeginDrag.Raise(); }
    FIELDS(OnBeginDrag)
};

} // namespace Game::Scripts::DragDropUIElementsInScroll
