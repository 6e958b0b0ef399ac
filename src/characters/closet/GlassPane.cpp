#include "characters/closet/GlassPane.h"

#include "engine/ui/Graphic.h"

namespace FittingScene {

COMPONENT(GlassPane, Component)

constexpr float untilOpen = 0.8f; // s; a second tap comes sooner

void GlassPane::OnShown() {
    Close();
    CallAfter(untilOpen, &GlassPane::Open);
}

void GlassPane::Open() { Get<Engine::Graphic>()->isTouched = false; }

void GlassPane::Close() {
    CancelCalls();
    Get<Engine::Graphic>()->isTouched = true;
}

} // namespace FittingScene
