#pragma once

#include "engine/draw/SpriteRenderer.h"

/// As long as it lives, nothing is drawn beyond the sheet's edge. Without a sheet it cuts nothing.
class SheetCut {
public:
    SheetCut(Engine::DrawList& list, const Ref<Engine::SpriteRenderer>& sheet);
    ~SheetCut();
    SheetCut(const SheetCut&) = delete;

private:
    Engine::DrawList* cutList = nullptr;
};

/// A picture that lies on another one, its sheet: what hangs over the edge isn't seen. Without a sheet it is
/// whole.
class SheetSprite : public Engine::SpriteRenderer {
public:
    Ref<Engine::SpriteRenderer> sheet;

    void Draw(Engine::DrawList& list) final;

    FIELDS(sheet)

protected:
    virtual void DrawWhole(Engine::DrawList& list) { SpriteRenderer::Draw(list); }
};
