/*
 * Switches one flag of its graphic: each showing clears it, and `Close` sets it until the next
 * showing.
 */
#include "characters/closet/GlassPane.h"

#include "engine/ui/Graphic.h"

namespace FittingScene {

COMPONENT(GlassPane, Component)

void GlassPane::OnShown() { Get<Engine::Graphic>()->isTouched = false; }
void GlassPane::Close() { Get<Engine::Graphic>()->isTouched = true; }

} // namespace FittingScene
