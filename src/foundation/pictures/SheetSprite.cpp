#include "foundation/pictures/SheetSprite.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"

COMPONENT(SheetSprite, Engine::SpriteRenderer)

SheetCut::SheetCut(Engine::DrawList& list, const Ref<Engine::SpriteRenderer>& sheet) {
    if (!sheet) return;
    list.Clip(Engine::DrawnPlace(*sheet->transform), sheet->LocalBounds());
    cutList = &list;
}

SheetCut::~SheetCut() {
    if (cutList) cutList->Unclip();
}

void SheetSprite::Draw(Engine::DrawList& list) {
    const SheetCut cut(list, sheet);
    DrawWhole(list);
}
