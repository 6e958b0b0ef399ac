/*
 * Keeps a `SheetCut` for the sheet alive just as long as the base class draws.
 */
#include "minigames/drawing_art/free_painting/strokes/SheetLine.h"

#include "foundation/pictures/SheetSprite.h"

namespace FreePainting {

COMPONENT(SheetLine, Engine::Line)

void SheetLine::Draw(Engine::DrawList& list) {
    const SheetCut cut(list, sheet);
    Line::Draw(list);
}

} // namespace FreePainting
