#include "minigames/drawing_art/free_painting/strokes/SheetLine.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"

namespace FreePainting {

COMPONENT(SheetLine, Engine::Line)

void SheetLine::Draw(Engine::DrawList& list) {
    if (!sheet) return Line::Draw(list);
    list.Clip(Engine::DrawnPlace(*sheet->transform), sheet->LocalBounds());
    Line::Draw(list);
    list.Unclip();
}

} // namespace FreePainting
