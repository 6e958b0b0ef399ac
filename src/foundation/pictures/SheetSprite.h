#pragma once

#include "engine/draw/SpriteRenderer.h"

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
