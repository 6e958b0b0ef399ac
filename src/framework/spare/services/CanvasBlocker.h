#pragma once

#include "engine/input/Pointer.h"

namespace KOZ {

/// Stands on a cover over the UI, and tells everybody when that comes, goes and is tapped.
class CanvasBlocker : public Component, public Engine::IPointerClick {
public:
    static inline Event<bool> OnCanvasLocked;
    static inline Event<> OnClick;

protected:
    void OnShown() override { OnCanvasLocked.Raise(true); }
    void OnHidden() override { OnCanvasLocked.Raise(false); }
    void OnPointerClick(Engine::PointerEvent&) override { OnClick.Raise(); }
};

} // namespace KOZ
