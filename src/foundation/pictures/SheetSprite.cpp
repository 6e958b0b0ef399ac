#include "foundation/pictures/SheetSprite.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"

COMPONENT(SheetSprite, Engine::SpriteRenderer)

void SheetSprite::Draw(Engine::DrawList& list) {
    if (!sheet) return DrawWhole(list);
    list.Clip(Engine::DrawnPlace(*sheet->transform), sheet->LocalBounds());
    DrawWhole(list);
    list.Unclip();
}
